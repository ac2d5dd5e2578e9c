import type { Match } from "../world/Match.ts";
import { hunterOf } from "./hunterOf.ts";

/** Metres from which the player's heart is heard, and at which it can't beat harder. */
const FIRST = 20;
const FULL = 2.5;
/** Metres of way that each metre of height stands for. */
const CLIMB = 2;
/** How loud it is where it is first heard, and at least in who is hunted. */
const FAINT = 0.25;
const HUNTED = 0.55;
/** The ear hears half the distance as half as loud only so. */
const CURVE = 1.6;

/**
 * How loud the player's heart beats, 0 to 1: the nearer a hunter, the louder. Neither walls matter nor whether it knows of
 * the player. Who stands and listens is near, too.
 */
export function dreadOf({ roleEntity, monsterCampEntities, mapMgr }: Match): number {
  if (!mapMgr.curMap.bossIsShow || roleEntity.stateSystem.isOut) return 0;
  const { x, y, z } = roleEntity.transform.position;
  let dread = hunterOf(roleEntity) ? HUNTED : 0;
  for (const { inScene, model, transform } of monsterCampEntities) {
    if (!inScene || !model.active) continue;
    const foe = transform.position;
    const metres = Math.hypot(foe.x - x, foe.z - z) + Math.abs(foe.y - y) * CLIMB;
    const near = Math.min(1, (FIRST - metres) / (FIRST - FULL));
    if (near > 0) dread = Math.max(dread, FAINT + (1 - FAINT) * near ** CURVE);
  }
  return dread;
}
