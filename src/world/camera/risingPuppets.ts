import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import type { Match } from "../Match.ts";

/** Metres from which a hunter sees how its puppet gets up. */
const NEAR = 9;

/** The player's puppets that are being pulled up, near it. */
export function risingPuppets({ roleEntity: me, monsterCampEntities }: Match): GameEntity[] {
  const here = me.transform.position;
  return monsterCampEntities.includes(me) ? monsterCampEntities.filter(({ sp, stateSystem, transform }) => stateSystem.isPulledUp && sp?.active && transform.position.distanceTo(here) < NEAR) : [];
}
