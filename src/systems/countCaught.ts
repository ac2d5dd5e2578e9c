import type { GameEntity } from "../framework/entity/GameEntity.ts";
import { PatternType } from "../framework/match/PatternType.ts";

/** How many hiders the player has turned into puppets; none while he hides himself. */
export function countCaught({ match: { gameMgr } }: GameEntity): number {
  return gameMgr.isPattern(PatternType.CatcherIII) ? gameMgr.hiderEntities.filter(({ stateSystem }) => stateSystem.isDead).length : 0;
}
