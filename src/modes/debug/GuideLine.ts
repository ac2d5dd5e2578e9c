import { Vector4 } from "../../engine/space/Vector4.ts";
import { stage } from "../../engine/stage/stage.ts";
import { matchTimer } from "../../engine/time/matchTimer.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import { GeometryUtils } from "../../framework/geometry/GeometryUtils.ts";
import type { Match } from "../../world/Match.ts";

const RED = "#ff0400";
const WIDTH = 2;
/** Number of lines on the match screen. */
const LINE_COUNT = 4;

/** Lines on the screen for developers: to the catcher, or from the catcher to all hiders. */
export class GuideLine {
  private isOn = false;
  private readonly at = new Vector4();

  constructor(private readonly match: Match) {}

  toggle(): void {
    this.isOn = !this.isOn;
    if (this.isOn) return matchTimer.frameLoop(1, this, this.draw);
    matchTimer.clear(this, this.draw);
    this.match.gameViewMgr.showLine3(false);
    for (let i = 1; i <= LINE_COUNT; i++) this.match.gameViewMgr.showLine2(false, i);
  }

  private draw(): void {
    const { roleEntity, bossMonsterEntities, hiderEntities } = this.match;
    const [catcher] = bossMonsterEntities;
    if (roleEntity !== catcher) return this.pointAtCatcher(catcher);
    for (const [i, hider] of hiderEntities.slice(0, LINE_COUNT).entries()) this.pointAtHider(hider, i + 1);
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

  /** Whether a character is in front of the camera. `at` is its position on the stage. */
  private find({ transform }: GameEntity): boolean {
    GeometryUtils.worldToScreen(transform.position, this.match.mapMgr.camera, this.at);
    return this.at.w > 0;
  }
}
