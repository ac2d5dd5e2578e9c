import type { Vector3 } from "../../engine/space/Vector3.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";

/** Metres from which steps tell of a hunter, whomever it is after. */
const NEAR = 12;

/** Where those are whom a hider keeps clear of on all its ways, the one that it runs from first. */
export function nearHunters({ match, memorySystem, transform }: GameEntity): Vector3[] {
  const hunter = memorySystem.beHatredOriginMonster;
  const place = transform.position;
  const isNear = (other: GameEntity) => other !== hunter && !other.isPause && other.transform.position.distanceTo(place) < NEAR;
  const others = match.gameMgr.monsterCampEntities.filter(isNear);
  return (hunter ? [hunter, ...others] : others).map((other) => other.transform.position);
}
