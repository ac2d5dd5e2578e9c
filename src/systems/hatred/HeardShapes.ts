import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import { isPointedOut, isShownTo } from "./isPointedOut.ts";

/** Shows the player's catcher whom it hears: an arrow for its prey while that is near, and the shape of who moves behind a wall. */
export class HeardShapes {
  constructor(private readonly entity: GameEntity) {}

  show(i: number, target: GameEntity, isNear: boolean, isBehindWall: boolean): void {
    const { entity } = this;
    entity.match.gameViewMgr.updateIndicationPos(i, entity, target, isNear && isPointedOut(entity, target));
    target.showThroughWalls(this, isBehindWall && isShownTo(entity, target));
  }
}
