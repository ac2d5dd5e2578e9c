import { matchTimer } from "../../engine/time/matchTimer.ts";
import { hunterOf } from "../../systems/hunterOf.ts";
import type { Match } from "../../world/Match.ts";

/** Matches in which somebody is a beginner. */
const BEGINNER = 5;
/** ms */
const LOOK = 250;
const READING_TIME = 3500;
/** ms for which one reads how to find a crystal, and after which it is said again to who hasn't found one. */
const WAY_TIME = 6000;
const LOST = 25_000;
const WAY = "跟着地上的紫光，找到水晶";

const isAny = (catchers: Readonly<Record<string, boolean>>): boolean => Object.values(catchers).includes(true);

/** Tells beginners what the light in the floor means, and the signs that warn of hunters, once each, when they first come. */
export class SignHints {
  private readonly hints: { text: string; ms?: number; isShown: () => boolean }[] = [
    { text: WAY, ms: WAY_TIME, isShown: () => this.age >= 0 },
    { text: "它在追你！圆圈指着它在哪边", isShown: () => hunterOf(this.match.roleEntity) !== undefined },
    { text: "耳朵亮起：它听见你了，点“步行”改成潜行", isShown: () => isAny(this.match.roleEntity.stateSystem.beheard) },
    { text: "眼睛亮起：它看见你了，快离开它的视线", isShown: () => isAny(this.match.roleEntity.stateSystem.beseen) },
    { text: WAY, ms: WAY_TIME, isShown: () => this.age >= LOST && !this.hasFound },
  ];
  /** When the crystals appeared. */
  private begin: number | undefined;
  /** The player has worked at a crystal. */
  private hasFound = false;
  private nextAt = 0;
  /** Until when one reads what. */
  private end = 0;
  private shown = "";

  constructor(private readonly match: Match) {
    if (match.player.gameTimes <= BEGINNER) matchTimer.loop(LOOK, this, this.look);
  }

  /** ms */
  private get age(): number {
    return this.begin === undefined ? -1 : matchTimer.now - this.begin;
  }

  private look(): void {
    const { match, hints } = this;
    if (match.mapMgr.curMap.bossIsShow) this.begin ??= matchTimer.now;
    if (match.roleEntity.stateSystem.isControlMachine) this.find();
    const next = hints.findIndex(({ isShown }) => isShown());
    if (next < 0 || matchTimer.now < this.nextAt || !match.roleEntity.stateSystem.isUp || match.roleEntity.stateSystem.isHide) return;
    this.nextAt = matchTimer.now + READING_TIME;
    const [{ text, ms = READING_TIME }] = hints.splice(next, 1);
    [this.shown, this.end] = [text, matchTimer.now + ms];
    match.gameViewMgr.setTipsLimitTime(true, text, ms);
  }

  private find(): void {
    if (!this.hasFound && this.shown === WAY && matchTimer.now < this.end) this.match.gameViewMgr.setTipsLimitTime(false);
    this.hasFound = true;
  }
}
