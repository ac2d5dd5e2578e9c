import { matchTimer } from "../../engine/time/matchTimer.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import { isInReach } from "../../framework/geometry/isInReach.ts";
import { foesInView } from "../../world/camera/foesInView.ts";
import type { Match } from "../../world/Match.ts";

/** ms between two looks round, and for which each line is read. */
const LOOK = 500;
const READING_TIME = 3500;
/** Metres from the hunter to hiders who can be struck, turned into puppets, and towed. */
const CHASE = 8;
const CIRCLE = 5;
const HOOK = 3;

/** Tells somebody who has never felled anybody what the catcher's five buttons are for: each once, when it is first of use. */
export class FirstHunt {
  private lines = [
    { text: "猎物倒下了，在旁边展开法阵，把它变成木偶", isOfUse: () => this.near(CIRCLE, ({ isDown }) => isDown) },
    {
      text: "用锁链把倒下的人拖进法阵",
      isOfUse: () => this.near(HOOK, ({ isDown, isAbsorb, isBeTreat }) => isDown && !isAbsorb && !isBeTreat),
    },
    { text: "靠近猎物，按攻击键挥砍", isOfUse: () => this.seesPrey() },
    { text: "猎物就在眼前，施展你的技能", isOfUse: () => this.seesPrey() },
    { text: "摇响铃铛，召来帮手替你搜查古堡", isOfUse: () => !this.near(CHASE, ({ isUp }) => isUp) },
  ];
  private freeAt = 0;

  constructor(private readonly match: Match) {}

  start(): void {
    if (!this.match.player.totalHitDownNum) matchTimer.loop(LOOK, this, this.look);
  }

  stop(): void {
    matchTimer.clearAll(this);
  }

  private look(): void {
    if (matchTimer.now < this.freeAt) return;
    const line = this.lines.find(({ isOfUse }) => isOfUse());
    if (!line) return;
    this.lines = this.lines.filter((other) => other !== line);
    this.freeAt = matchTimer.now + READING_TIME;
    this.match.gameViewMgr.setTipsLimitTime(true, line.text, READING_TIME);
  }

  /** Whether a hider stands before the hunter, with no wall between. */
  private seesPrey(): boolean {
    const { mapMgr, roleEntity } = this.match;
    const here = roleEntity.transform.position;
    return foesInView(this.match).some(
      ({ stateSystem, transform: { position } }) =>
        stateSystem.canBeAttack() &&
        isInReach(position, here, CHASE) &&
        position.clone().sub(here).dot(mapMgr.cameraScript.lookWay) > 0,
    );
  }

  private near(metres: number, fits: (state: GameEntity["stateSystem"]) => boolean): boolean {
    const { hiderEntities, roleEntity } = this.match;
    const here = roleEntity.transform.position;
    return hiderEntities.some(
      ({ stateSystem, transform }) => fits(stateSystem) && isInReach(transform.position, here, metres),
    );
  }
}
