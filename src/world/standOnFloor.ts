import type { Node3D } from "../engine/space/Node3D.ts";
import { GeometryUtils } from "../framework/geometry/GeometryUtils.ts";
import { NavMgr } from "../framework/navigation/NavMgr.ts";
import { CollisionGroups } from "../framework/rays/CollisionGroups.ts";

/**
 * Makes walls of a match's machines and its grail: nobody walks through one or finds a floor on its top, and ways lead
 * round it. Called once they all stand in the map; lasts until the map changes.
 */
export function standOnFloor(models: readonly Node3D[]): void {
  for (const model of models) GeometryUtils.setColliderMsg(model, CollisionGroups.AllWall, CollisionGroups.Obstacle);
  NavMgr.instance.setObstacles(models.map(({ transform }) => transform.position));
}
