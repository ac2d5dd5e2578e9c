import type { Vector3 } from "../../engine/space/Vector3.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";

/** Distance at which a hider hears any hunter, in metres. */
const HEARING_DISTANCE = 12;
/** Distance up to which it avoids a hunter that it has heard, in metres. */
const AVOIDANCE_DISTANCE = 20;

/** Positions of the hunters that a hider avoids on its ways. The one from which it flees comes first. */
export function nearHunters({ match, memorySystem, transform }: GameEntity): Vector3[] {
  const { beHatredOriginMonster: hunter, heard } = memorySystem;
  const place = transform.position;
  const isNear = (other: GameEntity) =>
    !other.isPause &&
    other.transform.position.distanceTo(place) < (heard.has(other) ? AVOIDANCE_DISTANCE : HEARING_DISTANCE);
  memorySystem.heard = new Set(match.gameMgr.monsterCampEntities.filter(isNear));
  const others = [...memorySystem.heard].filter((other) => other !== hunter);
  return (hunter ? [hunter, ...others] : others).map((other) => other.transform.position);
}
