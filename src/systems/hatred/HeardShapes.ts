import type { GameEntity } from "../../framework/entity/GameEntity.ts";

/** Shows the player's catcher whom it hears: an arrow for each who is near, and the shape of who moves behind a wall. */
export class HeardShapes {
  constructor(private readonly entity: GameEntity) {}

  show(i: number, target: GameEntity, isNear: boolean, isBehindWall: boolean): void {
    this.entity.match.gameViewMgr.updateIndicationPos(i, this.entity, target, isNear);
    target.showThroughWalls(this, isBehindWall);
  }
}
