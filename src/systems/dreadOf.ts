import type { Match } from "../world/Match.ts";
import { hunterOf } from "./hunterOf.ts";

/** Distance from which the heartbeat is heard, in metres. */
const HEARING_DISTANCE = 20;
/** Distance at which it is loudest, in metres. */
const FULL_DISTANCE = 2.5;
/** Metres of distance for each metre of height. */
const HEIGHT_FACTOR = 2;
/** Volume at the hearing distance. */
const MIN_VOLUME = 0.25;
/** Smallest volume while the player is hunted. */
const HUNTED_VOLUME = 0.55;
/** Exponent of the volume's curve. */
const VOLUME_EXPONENT = 1.6;

/**
 * Volume of the player's heartbeat, from 0 to 1. It only depends on the distance to the nearest hunter and on being
 * hunted.
 */
export function dreadOf({ roleEntity, monsterCampEntities, mapMgr }: Match): number {
  if (!mapMgr.curMap.bossIsShow || roleEntity.stateSystem.isOut) return 0;
  const { x, y, z } = roleEntity.transform.position;
  let dread = hunterOf(roleEntity) ? HUNTED_VOLUME : 0;
  for (const { inScene, model, transform } of monsterCampEntities) {
    if (!inScene || !model.active) continue;
    const foe = transform.position;
    const metres = Math.hypot(foe.x - x, foe.z - z) + Math.abs(foe.y - y) * HEIGHT_FACTOR;
    const near = Math.min(1, (HEARING_DISTANCE - metres) / (HEARING_DISTANCE - FULL_DISTANCE));
    if (near > 0) dread = Math.max(dread, MIN_VOLUME + (1 - MIN_VOLUME) * near ** VOLUME_EXPONENT);
  }
  return dread;
}
