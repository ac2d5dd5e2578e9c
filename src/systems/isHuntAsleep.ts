import type { GameEntity } from "../framework/entity/GameEntity.ts";
import { PatternType } from "../framework/match/PatternType.ts";

/** ms */
const LONG = 140_000;

/** The player hunts, but hasn't come near anybody for long: nothing keeps hiders from their work, and the match comes to its end. */
export const isHuntAsleep = ({ match: { gameMgr } }: GameEntity): boolean =>
  gameMgr.isPattern(PatternType.CatcherIII) && gameMgr.hiderEntities.every(({ memorySystem }) => memorySystem.isUnmetFor(LONG));
