import type { Vector3 } from "../../engine/space/Vector3.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import { eyesOf, hasFreeView } from "../../systems/hasFreeView.ts";
import type { Match } from "../Match.ts";

/** Metres from the player within which others can stand before it, and within which it wants to see a foe. */
const CROWD = 4;
const FOE = 10;

/** Somebody who must neither be hidden by the player's own body nor hide it. */
export interface Other {
  place: Vector3;
  /** Who is hunted by the player, or hunts it. */
  isFoe: boolean;
}

/** Others near the player, and further off foes that it could see. */
export function othersInView({ roleEntity: me, allEntities, monsterCampEntities }: Match): Other[] {
  const isHunter = monsterCampEntities.includes(me);
  const here = me.transform.position;
  const isFoe = (other: GameEntity) => monsterCampEntities.includes(other) !== isHunter && other.stateSystem.isUp;
  return allEntities.flatMap((other) => {
    if (other === me || !other.inScene || !other.sp?.scene || other.stateSystem.isHide) return [];
    const place = other.transform.position;
    const distance = place.distanceTo(here);
    const foe = distance < FOE && isFoe(other) && hasFreeView(eyesOf(me), other);
    return foe || distance < CROWD ? [{ place, isFoe: foe }] : [];
  });
}
