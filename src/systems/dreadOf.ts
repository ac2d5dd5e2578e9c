import type { Match } from "../world/Match.ts";

/** Metres from which the player's heart is heard at all, and at which it can't beat harder. */
const FIRST = 20;
const FULL = 2.5;
/** Metres of way that each metre of height stands for: a storey apart nobody is near. */
const CLIMB = 2;
/** How hard it beats at least in who is hunted. */
const HUNTED = 0.55;

/** How near the player's nearest hunter is, from 0 to 1; walls don't matter, and whether it knows of the player hardly does. */
export function dreadOf({ roleEntity, monsterCampEntities }: Match): number {
  const { x, y, z } = roleEntity.transform.position;
  let dread = 0;
  for (const { isPause, inScene, stateSystem, hatredSystem, transform } of monsterCampEntities) {
    if (isPause || !inScene || stateSystem.isDead) continue;
    const foe = transform.position;
    const metres = Math.hypot(foe.x - x, foe.z - z) + Math.abs(foe.y - y) * CLIMB;
    const near = Math.min(1, Math.max(0, (FIRST - metres) / (FIRST - FULL)));
    dread = Math.max(dread, near, hatredSystem.target === roleEntity ? HUNTED : 0);
  }
  return dread;
}
