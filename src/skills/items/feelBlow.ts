import type { GameEntity } from "../../framework/entity/GameEntity.ts";

/** ms for which both stop short. */
const STOP = 75;

/** Whoever strikes and whoever is hit stop short for a moment, and the player's camera jolts. Only for the eye. */
export function feelBlow(victim: GameEntity, striker: GameEntity): void {
  victim.animator?.hold(STOP);
  striker.animator?.hold(STOP);
  if (victim.isMainRole || striker.isMainRole) victim.match.mapMgr.cameraScript.jolt(victim.isMainRole ? 1 : 0.5);
}
