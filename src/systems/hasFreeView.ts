import type { Node3D } from "../engine/space/Node3D.ts";
import type { Vector3 } from "../engine/space/Vector3.ts";
import type { GameEntity } from "../framework/entity/GameEntity.ts";
import { CollisionGroups } from "../framework/rays/CollisionGroups.ts";
import { RayCastQueue } from "../framework/rays/RayCastQueue.ts";

/** Above a character's feet, as high as a part of its body: heads swing at each step, and would vanish behind every door frame. */
function above({ transform }: GameEntity, part: Node3D | undefined): Vector3 {
  const place = transform.position;
  return part ? place.setY(part.transform.position.y) : place;
}

/** Where a character looks from. */
export function eyesOf(entity: GameEntity): Vector3 {
  return above(entity, entity.headNode);
}

/** Whether no wall stands between a place and a character's chest. */
export function hasFreeView(from: Vector3, target: GameEntity): boolean {
  const to = above(target, target.chestPoint);
  return !RayCastQueue.instance.rayCastFromTo(from, to, CollisionGroups.AllWall, CollisionGroups.Wall1_3).succeeded;
}
