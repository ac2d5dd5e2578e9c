import type { Vector3 } from "../../engine/space/Vector3.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";

/** Metres from which steps tell of a hunter, whomever it is after, and up to which who has heard it goes on keeping clear of it: with one distance for both, hiders turned to and fro there. */
const NEAR = 12;
const STILL_NEAR = 20;

/** Where those are whom a hider keeps clear of on all its ways, the one that it runs from first. */
export function nearHunters({ match, memorySystem, transform }: GameEntity): Vector3[] {
  const { beHatredOriginMonster: hunter, heard } = memorySystem;
  const place = transform.position;
  const isNear = (other: GameEntity) =>
    !other.isPause && other.transform.position.distanceTo(place) < (heard.has(other) ? STILL_NEAR : NEAR);
  memorySystem.heard = new Set(match.gameMgr.monsterCampEntities.filter(isNear));
  const others = [...memorySystem.heard].filter((other) => other !== hunter);
  return (hunter ? [hunter, ...others] : others).map((other) => other.transform.position);
}
