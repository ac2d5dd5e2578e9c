import { standingMind } from "../../dev/duels/standingMind.ts";
import type { StartedMatch } from "../../dev/startMatch.ts";
import { ticks } from "../../src/engine/time/ticks.ts";
import { think } from "../../src/modes/build/think.ts";
import type { CastlePattern } from "../../src/modes/CastlePattern.ts";

/** Goes on to the first moment of play. Everybody but the player just stands there, and feels what others do to it. */
export async function beginAlone({ match, game }: StartedMatch): Promise<CastlePattern> {
  const mode = game.mode as CastlePattern;
  for (const entity of [...match.hiderEntities, ...match.monsterCampEntities]) {
    if (entity !== match.roleEntity) think(entity, standingMind(entity));
  }
  while (!mode.isGameStarted) await ticks.step();
  return mode;
}
