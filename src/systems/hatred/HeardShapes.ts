import type { GameEntity } from "../../framework/entity/GameEntity.ts";

/** Shows the player's catcher the hiders that it hears: arrows for near ones, and outlines behind walls. */
export class HeardShapes {
  constructor(private readonly entity: GameEntity) {}

  show(i: number, target: GameEntity, isNear: boolean, isBehindWall: boolean): void {
    this.entity.match.gameViewMgr.updateIndicationPos(i, this.entity, target, isNear);
    target.showThroughWalls(this, isBehindWall);
  }
}
