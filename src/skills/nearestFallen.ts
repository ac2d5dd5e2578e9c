import type { GameEntity } from "../framework/entity/GameEntity.ts";

/** Metres */
const REACH = 7;

/** Whom a catcher's circle is meant for: the nearest one who lies within its reach. */
export function nearestFallen(catcher: GameEntity): GameEntity | undefined {
  const { position } = catcher.transform;
  const metres = ({ transform }: GameEntity) => transform.position.distanceTo(position);
  return catcher.match.gameMgr.playerCampEntities
    .filter((hider) => hider.stateSystem.isDown && metres(hider) < REACH)
    .sort((a, b) => metres(a) - metres(b))[0];
}
