import type { GameEntity } from "../framework/entity/GameEntity.ts";

/** Into whose hide point a hunter looks: of a player whom it saw slip in, else of whom it hunts, or frightens already. */
export function soughtInHiding(hunter: GameEntity, frightened: GameEntity | undefined): GameEntity | undefined {
  const watched = hunter.match.gameMgr.hiderEntities.find(({ stateSystem }) => stateSystem.isHide && stateSystem.hidBefore === hunter);
  return watched ?? hunter.hatredSystem.target ?? frightened;
}
