import type { GameEntity } from "../framework/entity/GameEntity.ts";
import { isInReach } from "../framework/geometry/isInReach.ts";

/** Whether the player hunts, and is no farther off than so many metres. */
export function isNearPlayersCatcher({ match, transform }: GameEntity, metres: number): boolean {
  const place = transform.position;
  return match.gameMgr.bossMonsterEntities.some((catcher) => catcher.isMainRole && isInReach(catcher.transform.position, place, metres));
}
