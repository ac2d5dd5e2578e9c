import { standingMind } from "../../dev/duels/standingMind.ts";
import type { StartedMatch } from "../../dev/startMatch.ts";
import { ticks } from "../../src/engine/time/ticks.ts";
import { think } from "../../src/modes/build/think.ts";
import type { CastlePattern } from "../../src/modes/CastlePattern.ts";

/** Runs a match until play begins. Computer characters stand still, and only react to hits. */
export async function beginAlone({ match, game }: StartedMatch): Promise<CastlePattern> {
  const mode = game.mode as CastlePattern;
  for (const entity of [...match.hiderEntities, ...match.monsterCampEntities]) {
    if (entity !== match.roleEntity) think(entity, standingMind(entity));
  }
  while (!mode.isGameStarted) await ticks.step();
  return mode;
}
