import type { Vector3 } from "../../engine/space/Vector3.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import { NavMgr } from "../../framework/navigation/NavMgr.ts";

/** Share of a step that has to be left of the way round somebody: else there is no room, and the player squeezes through. */
const ROOM = 0.3;

/** The way round the first character that blocks it, to the right of who stands straight ahead. */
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

/** What the floor, walls and furniture leave of a step. */
function onFloor(place: Vector3, step: Vector3): Vector3 | undefined {
  const way = NavMgr.instance.step(place, place.clone().add(step))?.sub(place);
  // Stairs take longer, and who was pushed off the floor comes back step by step.
  return way && way.length() > step.length() ? way.setLength(step.length()) : way;
}

/**
 * Moves the player's character by a step on the ground: along walls and furniture that it runs into, round others, up
 * and down stairs, and never off the floor.
 */
export function steer(entity: GameEntity, wanted: Vector3): void {
  const place = entity.transform.position;
  const around = wayAround(entity, place, wanted);
  const way = onFloor(place, around);
  const isStuck = around !== wanted && way && way.length() < around.length() * ROOM;
  const free = isStuck ? onFloor(place, wanted) : way;
  if (free) entity.transform.translate(free, false);
}
