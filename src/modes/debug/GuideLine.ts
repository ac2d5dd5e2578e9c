import { Vector4 } from "../../engine/space/Vector4.ts";
import { stage } from "../../engine/stage/stage.ts";
import { matchTimer } from "../../engine/time/matchTimer.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import { GeometryUtils } from "../../framework/geometry/GeometryUtils.ts";
import type { Match } from "../../world/Match.ts";

const RED = "#ff0400";
const WIDTH = 2;
/** The match screen has lines for as many hiders. */
const HIDERS = 4;

/** Lines over the match screen: for a hider to the catcher, for the catcher to each hider. */
export class GuideLine {
  private isOn = false;
  private readonly at = new Vector4();

  constructor(private readonly match: Match) {}

  toggle(): void {
    this.isOn = !this.isOn;
    if (this.isOn) return matchTimer.frameLoop(1, this, this.draw);
    matchTimer.clear(this, this.draw);
    this.match.gameViewMgr.showLine3(false);
    for (let i = 1; i <= HIDERS; i++) this.match.gameViewMgr.showLine2(false, i);
  }

  private draw(): void {
    const { roleEntity, bossMonsterEntities, hiderEntities } = this.match;
    const [catcher] = bossMonsterEntities;
    if (roleEntity !== catcher) return this.pointAtCatcher(catcher);
    for (const [i, hider] of hiderEntities.slice(0, HIDERS).entries()) this.pointAtHider(hider, i + 1);
  }

  private pointAtCatcher(catcher: GameEntity): void {
    const hud = this.match.gameViewMgr;
    const isAhead = this.find(catcher);
    hud.showLine3(isAhead);
    if (isAhead) hud.drawLine3(stage.width / 2, 0, this.at.x, this.at.y, WIDTH);
  }

  private pointAtHider(hider: GameEntity, line: number): void {
    const hud = this.match.gameViewMgr;
    const isAhead = !hider.stateSystem.isOut && this.find(hider);
    hud.showLine2(isAhead, line);
    if (isAhead) hud.drawLine2(stage.width / 2, 0, this.at.x, this.at.y, RED, WIDTH, line);
  }

  /** Answers whether it is in front of the camera; `at` is where, on the stage. */
  private find({ transform }: GameEntity): boolean {
    GeometryUtils.worldToScreen(transform.position, this.match.mapMgr.camera, this.at);
    return this.at.w > 0;
  }
}
