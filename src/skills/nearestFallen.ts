import type { GameEntity } from "../framework/entity/GameEntity.ts";
import { isInReach } from "../framework/geometry/isInReach.ts";

/** Metres from which a catcher's circle is meant for somebody. */
const REACH = 7;

/** The nearest hider who lies within these metres of a catcher, on its floor. */
export function nearestFallen(catcher: GameEntity, reach = REACH): GameEntity | undefined {
  const { position } = catcher.transform;
  const metres = ({ transform }: GameEntity) => transform.position.distanceTo(position);
  return catcher.match.gameMgr.playerCampEntities
    .filter((hider) => hider.stateSystem.isDown && isInReach(hider.transform.position, position, reach))
    .sort((a, b) => metres(a) - metres(b))[0];
}
