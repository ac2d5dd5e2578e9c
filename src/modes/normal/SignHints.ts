import { matchTimer } from "../../engine/time/matchTimer.ts";
import { hunterOf } from "../../systems/hunterOf.ts";
import type { Match } from "../../world/Match.ts";

/** Matches in which somebody is a beginner. */
const BEGINNER = 5;
/** ms */
const LOOK = 250;
const READING_TIME = 3500;

const isAny = (catchers: Readonly<Record<string, boolean>>): boolean => Object.values(catchers).includes(true);

/** Tells beginners what the light in the floor means, and the signs that warn of hunters, once each, when they first come. */
export class SignHints {
  private readonly hints = [
    { text: "它在追你！圆圈指着它在哪边", isShown: () => hunterOf(this.match.roleEntity) !== undefined },
    { text: "耳朵亮起：它听见你了，潜行就没有声音", isShown: () => isAny(this.match.roleEntity.stateSystem.beheard) },
    { text: "眼睛亮起：它看见你了，快离开它的视线", isShown: () => isAny(this.match.roleEntity.stateSystem.beseen) },
    { text: "跟着地上的紫光，找到水晶", isShown: () => this.match.mapMgr.curMap.bossIsShow },
  ];
  private nextAt = 0;

  constructor(private readonly match: Match) {
    if (match.player.gameTimes <= BEGINNER) matchTimer.loop(LOOK, this, this.look);
  }

  private look(): void {
    const { match, hints } = this;
    const next = hints.findIndex(({ isShown }) => isShown());
    if (next < 0 || matchTimer.now < this.nextAt || !match.roleEntity.stateSystem.isUp || match.roleEntity.stateSystem.isHide) return;
    this.nextAt = matchTimer.now + READING_TIME;
    const [{ text }] = hints.splice(next, 1);
    match.gameViewMgr.setTipsLimitTime(true, text, READING_TIME);
  }
}
