import type { Vector3 } from "../../engine/space/Vector3.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import { stepOnFloor } from "../walking/stepOnFloor.ts";

/** Share of a step that has to be free on the way around a character. Otherwise the player squeezes through. */
const MIN_FREE_SHARE = 0.3;
/** Share of a step by which this way may lead backwards. */
const MAX_BACKWARD_SHARE = 0.1;

/** The step around the first character in the way. It leads to the right of a character straight ahead. */
function wayAround(entity: GameEntity, place: Vector3, step: Vector3): Vector3 {
  for (const index of entity.overlapGroup) {
    const away = entity.match.gameMgr.allEntities[index].transform.position.sub(place).setY(0).normalize().negate();
    const blocked = -step.dot(away);
    if (blocked <= 0) continue;
    const length = step.length();
    const past = step.clone().addScaledVector(away, blocked);
    return (past.lengthSq() < 1e-9 ? past.set(away.z, 0, -away.x) : past).setLength(length);
  }
  return step;
}

/**
 * Moves the player's character by a step on the floor, along walls and around others. Returns the share of the step
 * that was free.
 */
export function steer(entity: GameEntity, wanted: Vector3): number {
  const place = entity.transform.position;
  const around = stepOnFloor(place, wayAround(entity, place, wanted));
  const hasRoom =
    around &&
    around.length() > wanted.length() * MIN_FREE_SHARE &&
    around.dot(wanted) >= -MAX_BACKWARD_SHARE * wanted.lengthSq();
  const way = hasRoom ? around : stepOnFloor(place, wanted);
  if (!way) return 0;
  entity.transform.translate(way, false);
  return way.length() / (wanted.length() || 1);
}
