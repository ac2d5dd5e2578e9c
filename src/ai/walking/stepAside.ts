import type { Vector3 } from "../../engine/space/Vector3.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import { floorUnder } from "./floorUnder.ts";

/** Squared metres: who stands on the point that is walked to is pushed away, not passed. */
const ON_POINT = 0.5;
const SLOWER = 0.95;

/** The part of the way that leads past the other; undefined when the other isn't in the way. */
function wayPast(place: Vector3, point: Vector3, other: Vector3): Vector3 | undefined {
  const way = point.clone().sub(place).setY(0);
  const away = place.clone().sub(other).setY(0);
  // Who stands behind the point must not keep anybody from reaching it.
  if (way.lengthSq() < away.lengthSq()) return undefined;
  way.normalize();
  away.normalize();
  const blocked = -way.dot(away);
  if (blocked <= 0) return undefined;
  const past = way.addScaledVector(away, blocked);
  // Two who meet head-on both go to their right.
  return past.lengthSq() < 1e-9 ? past.set(away.z, 0, -away.x) : past;
}

/** The step that takes a character round the first one in its way. Where there is no room it squeezes through instead. */
export function stepAside(entity: GameEntity, place: Vector3, point: Vector3, length: number): Vector3 | undefined {
  for (const index of entity.overlapGroup) {
    const other = entity.match.gameMgr.allEntities[index].transform.position;
    const past = other.distanceToSquared(point) > ON_POINT ? wayPast(place, point, other) : undefined;
    if (!past) continue;
    past.setLength(length * SLOWER);
    const floor = floorUnder(past.clone().add(place));
    if (floor !== undefined) return past.setY(floor - place.y);
  }
  return undefined;
}
