import type { Vector3 } from "../engine/space/Vector3.ts";
import type { GameEntity } from "../framework/entity/GameEntity.ts";
import { CollisionGroups } from "../framework/rays/CollisionGroups.ts";
import { RayCastQueue } from "../framework/rays/RayCastQueue.ts";

/**
 * Metres above a character's feet, whoever it is and whatever it does: heads that swing with each step would vanish behind
 * every door frame.
 */
const EYES = 1.4;
const CHEST = 1.1;

function above({ transform }: GameEntity, height: number): Vector3 {
  const feet = transform.position;
  return feet.setY(feet.y + height);
}

/** Where a character looks from. */
export function eyesOf(entity: GameEntity): Vector3 {
  return above(entity, EYES);
}

/** Whether no wall stands between the two places. */
export function seesPlace(from: Vector3, place: Vector3): boolean {
  return !RayCastQueue.instance.rayCastFromTo(from, place, CollisionGroups.AllWall, CollisionGroups.Wall1_3).succeeded;
}

/** Whether no wall stands between a place and a character's chest. */
export function hasFreeView(from: Vector3, target: GameEntity): boolean {
  return seesPlace(from, above(target, CHEST));
}
