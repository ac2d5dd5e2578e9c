import type { Vector3 } from "../../engine/space/Vector3.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import { NavMgr } from "../../framework/navigation/NavMgr.ts";

/** The way round the first character that blocks it. */
function wayAround(entity: GameEntity, place: Vector3, step: Vector3): Vector3 {
  for (const index of entity.overlapGroup) {
    const away = entity.match.gameMgr.allEntities[index].transform.position.sub(place).setY(0).normalize().negate();
    const blocked = -step.dot(away);
    if (blocked <= 0) continue;
    const length = step.length();
    const past = step.clone().addScaledVector(away, blocked);
    return past.lengthSq() < 1e-9 ? past.set(0, 0, 0) : past.setLength(length);
  }
  return step;
}

/**
 * Moves the player's character by a step on the ground: along walls and furniture that it runs into, round others, up
 * and down stairs, and never off the floor.
 */
export function steer(entity: GameEntity, wanted: Vector3): void {
  const place = entity.transform.position;
  const step = wayAround(entity, place, wanted);
  const way = NavMgr.instance.step(place, place.clone().add(step))?.sub(place);
  if (!way) return;
  // Stairs take longer, and who was pushed off the floor comes back step by step.
  if (way.length() > step.length()) way.setLength(step.length());
  entity.transform.translate(way, false);
}
