import type { SceneRow } from "../../core/tables/scene.ts";
import { Collider3D } from "../../engine/space/Collider3D.ts";
import type { Scene3D } from "../../engine/space/Scene3D.ts";
import { GeometryUtils } from "../../framework/geometry/GeometryUtils.ts";
import { CollisionGroups } from "../../framework/rays/CollisionGroups.ts";

/** Curtains and roofs of places to hide. */
const LEAVES = "4_CameraLeaves";
/** What the camera that follows somebody never gets past. */
const STOPS = "4_CameraStops";
/** The same for who is on stairs: else it would stand over the floor beside them. */
const STAIRWELLS = "4_CameraStairwells";
/** The great gate while it is shut. */
export const GATE_BAR = "4_CameraGate";

/** Says of a map's colliders which rays they stop. */
export function groupColliders(scene: Scene3D, { navMesh, navMeshWall, camerawall }: SceneRow): void {
  const { NavMesh, AllWall, Obstacle, CameraWall1, CameraLeaf, CameraStop } = CollisionGroups;
  GeometryUtils.setColliderMsg(scene.findByName(navMesh), NavMesh, NavMesh);
  GeometryUtils.setColliderMsg(scene.findByName(navMeshWall), AllWall, Obstacle);
  GeometryUtils.setColliderMsg(scene.findByName(camerawall), AllWall, CameraWall1);
  GeometryUtils.setColliderMsg(scene.findByName(LEAVES), AllWall, CameraLeaf);
  for (const name of [STOPS, STAIRWELLS, GATE_BAR])
    GeometryUtils.setColliderMsg(scene.findByName(name), AllWall, CameraStop);
  const bar = scene.findByName(GATE_BAR)?.getComponent(Collider3D);
  if (bar) bar.isApart = true;
}
