import type { Vector3 } from "../../engine/space/Vector3.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";

/** Metres from which hunters count that are after somebody else. */
const NEAR = 12;

/** Where those are whom a fleeing hider has to keep clear of, the one that it runs from first. Empty for who doesn't flee. */
export function nearHunters({ match, memorySystem, transform }: GameEntity): Vector3[] {
  const hunter = memorySystem.beHatredOriginMonster;
  if (!hunter) return [];
  const place = transform.position;
  const isNear = (other: GameEntity) => other !== hunter && !other.isPause && other.transform.position.distanceTo(place) < NEAR;
  return [hunter, ...match.gameMgr.monsterCampEntities.filter(isNear)].map((other) => other.transform.position);
}
