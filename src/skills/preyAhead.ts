import type { GameEntity } from "../framework/entity/GameEntity.ts";
import { VectorMath } from "../framework/geometry/VectorMath.ts";
import { isOpenToBlade } from "./isOpenToBlade.ts";
import { touches } from "./touches.ts";

/** Degrees to either side within which the player's arm finds who is in reach. */
const AIDED = 75;

/** Whom the player strikes at: the nearest of those in reach, for thumbs are too slow for who runs past. `reach`: metres. */
export function preyAhead(catcher: GameEntity, reach: number): GameEntity | undefined {
  const { position, forward } = catcher.transform;
  const metres = ({ transform }: GameEntity) => transform.position.distanceTo(position);
  const isAhead = ({ transform: { position: place } }: GameEntity) =>
    touches(catcher, place) || VectorMath.getFacingAngle(forward, position, place) < AIDED;
  return catcher.match.gameMgr.playerCampEntities
    .filter((hider) => hider.stateSystem.canBeAttack() && metres(hider) < reach && isAhead(hider) && isOpenToBlade(catcher, hider))
    .sort((a, b) => metres(a) - metres(b))[0];
}
