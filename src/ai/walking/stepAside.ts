import type { Vector3 } from "../../engine/space/Vector3.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import { floorUnder } from "./floorUnder.ts";

/** Squared distance to the next point at which another character isn't passed, but pushed away, in square metres. */
const POINT_DISTANCE_SQUARED = 0.5;
/** Factor on the speed meanwhile. */
const PASSING_SPEED = 0.95;

/** Direction of the way past another character; undefined if it isn't in the way. */
function wayPast(place: Vector3, point: Vector3, other: Vector3): Vector3 | undefined {
  const way = point.clone().sub(place).setY(0);
  const away = place.clone().sub(other).setY(0);
  // A character behind the point isn't in the way.
  if (way.lengthSq() < away.lengthSq()) return undefined;
  way.normalize();
  away.normalize();
  const blocked = -way.dot(away);
  if (blocked <= 0) return undefined;
  const past = way.addScaledVector(away, blocked);
  // Of two that meet head-on, both turn to the right.
  return past.lengthSq() < 1e-9 ? past.set(away.z, 0, -away.x) : past;
}

/**
 * The step around the first character in the way. Undefined if there is none, or no floor: then it squeezes through.
 */
export function stepAside(entity: GameEntity, place: Vector3, point: Vector3, length: number): Vector3 | undefined {
  for (const index of entity.overlapGroup) {
    const other = entity.match.gameMgr.allEntities[index].transform.position;
    const past = other.distanceToSquared(point) > POINT_DISTANCE_SQUARED ? wayPast(place, point, other) : undefined;
    if (!past) continue;
    past.setLength(length * PASSING_SPEED);
    const floor = floorUnder(past.clone().add(place));
    if (floor !== undefined) return past.setY(floor - place.y);
  }
  return undefined;
}
