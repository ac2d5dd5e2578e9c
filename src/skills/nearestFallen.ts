import type { GameEntity } from "../framework/entity/GameEntity.ts";
import { isSameFloor } from "../framework/geometry/isSameFloor.ts";

/** Metres from which a catcher's circle is meant for somebody. */
const REACH = 7;

/** The nearest hider who lies within these metres of a catcher, on its floor. */
export function nearestFallen(catcher: GameEntity, reach = REACH): GameEntity | undefined {
  const { position } = catcher.transform;
  const metres = ({ transform }: GameEntity) => transform.position.distanceTo(position);
  return catcher.match.gameMgr.playerCampEntities
    .filter((hider) => hider.stateSystem.isDown && metres(hider) < reach && isSameFloor(hider.transform.position.y, position.y))
    .sort((a, b) => metres(a) - metres(b))[0];
}
