import type { Vector3 } from "../engine/space/Vector3.ts";
import type { GameEntity } from "../framework/entity/GameEntity.ts";
import { CollisionGroups } from "../framework/rays/CollisionGroups.ts";
import { RayCastQueue } from "../framework/rays/RayCastQueue.ts";

/**
 * Height of a character's eyes above its feet, in metres. It is constant, since an animated head would go behind door
 * frames.
 */
const EYE_HEIGHT = 1.4;
/** Height of the chest above the feet, in metres. */
const CHEST_HEIGHT = 1.1;

function above({ transform }: GameEntity, height: number): Vector3 {
  const feet = transform.position;
  return feet.setY(feet.y + height);
}

/** Position from which a character looks. */
export function eyesOf(entity: GameEntity): Vector3 {
  return above(entity, EYE_HEIGHT);
}

/** Whether there is no wall between two positions. */
export function seesPlace(from: Vector3, place: Vector3): boolean {
  return !RayCastQueue.instance.rayCastFromTo(from, place, CollisionGroups.AllWall, CollisionGroups.Wall1_3).succeeded;
}

/** Whether there is no wall between a position and a character's chest. */
export function hasFreeView(from: Vector3, target: GameEntity): boolean {
  return seesPlace(from, above(target, CHEST_HEIGHT));
}
