import type { GameEntity } from "../framework/entity/GameEntity.ts";
import { VectorMath } from "../framework/geometry/VectorMath.ts";
import { isOpenToBlade } from "./isOpenToBlade.ts";

/** Degrees to either side of where it looks: who is there comes before all others. */
const AHEAD = 75;

/**
 * Whom the player strikes at: the nearest ahead, else the nearest on any side, for thumbs are too slow to turn first.
 * `reach`: metres. `goesThrough`: no wall stops what it strikes with.
 */
export function preyAtHand(catcher: GameEntity, reach: number, goesThrough = false): GameEntity | undefined {
  const { position, forward } = catcher.transform;
  const rankOf = ({ transform: { position: place } }: GameEntity) =>
    place.distanceTo(position) + (VectorMath.getFacingAngle(forward, position, place) < AHEAD ? 0 : reach);
  return catcher.match.gameMgr.playerCampEntities
    .filter((hider) => hider.stateSystem.canBeAttack() && hider.transform.position.distanceTo(position) < reach && (goesThrough || isOpenToBlade(catcher, hider)))
    .sort((a, b) => rankOf(a) - rankOf(b))[0];
}
