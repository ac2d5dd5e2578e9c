import { ConfigMgr } from "../../core/ConfigMgr.ts";
import type { Vector3 } from "../../engine/space/Vector3.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";

/** Positions of the hunters that a hider avoids on its ways. The one from which it flees comes first. */
export function nearHunters({ match, memorySystem, transform }: GameEntity): Vector3[] {
  const { beHatredOriginMonster: hunter, heard } = memorySystem;
  const place = transform.position;
  const { hiderHearingDistance, hiderAvoidanceDistance } = ConfigMgr.instance.getGlobalCfg();
  const range = (other: GameEntity) => (heard.has(other) ? hiderAvoidanceDistance : hiderHearingDistance).value;
  const isNear = (other: GameEntity) => !other.isPause && other.transform.position.distanceTo(place) < range(other);
  memorySystem.heard = new Set(match.gameMgr.monsterCampEntities.filter(isNear));
  const others = [...memorySystem.heard].filter((other) => other !== hunter);
  return (hunter ? [hunter, ...others] : others).map((other) => other.transform.position);
}
