import type { SceneRow } from "../../core/tables/scene.ts";
import { Collider3D } from "../../engine/space/Collider3D.ts";
import type { Scene3D } from "../../engine/space/Scene3D.ts";
import { GeometryUtils } from "../../framework/geometry/GeometryUtils.ts";
import { CollisionGroups } from "../../framework/rays/CollisionGroups.ts";

/** Colliders of curtains and of hide points' roofs. */
const LEAF_COLLIDERS = "4_CameraLeaves";
/** Colliders that stop the camera behind a character. */
const STOP_COLLIDERS = "4_CameraStops";
/** Colliders that keep the camera above the stairs. */
const STAIR_COLLIDERS = "4_CameraStairwells";
/** Collider of the closed gate. */
export const GATE_COLLIDER = "4_CameraGate";

/** Sets which rays the colliders of a map stop. */
export function groupColliders(scene: Scene3D, { navMesh, navMeshWall, camerawall }: SceneRow): void {
  const { NavMesh, AllWall, Obstacle, CameraWall1, CameraLeaf, CameraStop } = CollisionGroups;
  GeometryUtils.setColliderMsg(scene.findByName(navMesh), NavMesh, NavMesh);
  GeometryUtils.setColliderMsg(scene.findByName(navMeshWall), AllWall, Obstacle);
  GeometryUtils.setColliderMsg(scene.findByName(camerawall), AllWall, CameraWall1);
  GeometryUtils.setColliderMsg(scene.findByName(LEAF_COLLIDERS), AllWall, CameraLeaf);
  for (const name of [STOP_COLLIDERS, STAIR_COLLIDERS, GATE_COLLIDER])
    GeometryUtils.setColliderMsg(scene.findByName(name), AllWall, CameraStop);
  const bar = scene.findByName(GATE_COLLIDER)?.getComponent(Collider3D);
  if (bar) bar.isApart = true;
}
