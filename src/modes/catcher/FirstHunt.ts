import { matchTimer } from "../../engine/time/matchTimer.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import { isInReach } from "../../framework/geometry/isInReach.ts";
import { foesInView } from "../../world/camera/foesInView.ts";
import type { Match } from "../../world/Match.ts";
import type { PreyWatch } from "./PreyWatch.ts";

/** Interval between two checks, in ms. */
const CHECK_INTERVAL = 500;
/** Time for which each hint is shown, in ms. */
const READING_TIME = 3500;
/** Distance from which a hider can be chased, in metres. */
const CHASE_DISTANCE = 8;
/** Distance from which a fallen hider can be converted, in metres. */
const CONVERSION_DISTANCE = 5;

/** Explains the catcher's buttons to new players. Each hint is shown once, when its button is useful. */
export class FirstHunt {
  private lines = [
    {
      text: "猎物倒下了，在旁边展开法阵，把它变成木偶",
      isOfUse: () => this.near(CONVERSION_DISTANCE, ({ isFall }) => isFall),
    },
    {
      text: "用锁链把倒下的人拖进法阵",
      isOfUse: () => this.match.hiderEntities.some((hider) => this.watch.canTow(hider) && !hider.stateSystem.isAbsorb),
    },
    { text: "靠近猎物，按攻击键挥砍", isOfUse: () => this.seesPrey() },
    { text: "猎物就在眼前，施展你的技能", isOfUse: () => this.seesPrey() },
    { text: "摇响铃铛，召来帮手替你搜查古堡", isOfUse: () => !this.near(CHASE_DISTANCE, ({ isUp }) => isUp) },
  ];
  private freeAt = 0;

  constructor(
    private readonly match: Match,
    private readonly watch: PreyWatch,
  ) {}

  start(): void {
    if (!this.match.player.totalHitDownNum) matchTimer.loop(CHECK_INTERVAL, this, this.look);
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

  /** Whether the player sees a hider ahead. */
  private seesPrey(): boolean {
    const { mapMgr, roleEntity } = this.match;
    const here = roleEntity.transform.position;
    return foesInView(this.match).some(
      ({ stateSystem, transform: { position } }) =>
        stateSystem.canBeAttack() &&
        isInReach(position, here, CHASE_DISTANCE) &&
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
