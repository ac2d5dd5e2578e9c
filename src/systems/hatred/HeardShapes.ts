import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import { CollisionGroups } from "../../framework/rays/CollisionGroups.ts";
import { RayCastQueue } from "../../framework/rays/RayCastQueue.ts";
import { isPointedOut, isShownTo } from "./isPointedOut.ts";

/** Metres above somebody's feet. */
const CHEST = 1.1;

/** Whether stone that never thins out stands before the camera. */
function isHiddenFromCamera({ transform, match }: GameEntity): boolean {
  const chest = transform.position;
  chest.y += CHEST;
  const { position } = match.mapMgr.camera.transform;
  return RayCastQueue.instance.rayCastFromTo(position, chest, CollisionGroups.AllWall, CollisionGroups.CameraStop).succeeded;
}

/**
 * Shows the player's catcher whom it hears: an arrow for its prey while that is near, and the shape of who moves behind a wall, or
 * stands before its eyes where a corner hides it from the player alone.
 */
export class HeardShapes {
  constructor(private readonly entity: GameEntity) {}

  show(i: number, target: GameEntity, isNear: boolean, isHeard: boolean, isBeforeEyes: boolean): void {
    const { entity } = this;
    entity.match.gameViewMgr.updateIndicationPos(i, entity, target, isNear && isPointedOut(entity, target));
    const isHidden = isBeforeEyes ? isNear && isHiddenFromCamera(target) : isHeard;
    target.showThroughWalls(this, isHidden && isShownTo(entity, target));
  }
}
