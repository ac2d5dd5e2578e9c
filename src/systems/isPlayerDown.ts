import type { GameService } from "../framework/match/GameService.ts";

/** The player is a hider, lies on the floor, and waits for a friend. */
export function isPlayerDown({ hiderEntities }: Pick<GameService, "hiderEntities">): boolean {
  return hiderEntities.some(({ isMainRole, stateSystem }) => isMainRole && stateSystem.isDown);
}
