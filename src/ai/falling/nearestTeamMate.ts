import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import { GeometryUtils } from "../../framework/geometry/GeometryUtils.ts";

/** The nearest hider who is up and could help; undefined without one. */
export function nearestTeamMate(entity: GameEntity): GameEntity | undefined {
  const place = entity.transform.position;
  let nearest: GameEntity | undefined;
  let least = Infinity;
  for (const mate of entity.match.gameMgr.playerCampEntities as readonly (GameEntity | undefined)[]) {
    if (!mate || mate === entity) continue;
    const distance = mate.stateSystem.isUp ? GeometryUtils.distancePointXZ(place, mate.transform.position) : Infinity;
    if (distance >= least) continue;
    least = distance;
    nearest = mate;
  }
  return nearest;
}
