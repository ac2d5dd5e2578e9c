import { Node3D } from "../../src/engine/space/Node3D.ts";
import type { Scene3D } from "../../src/engine/space/Scene3D.ts";
import { Vector3 } from "../../src/engine/space/Vector3.ts";
import { GeometryUtils } from "../../src/framework/geometry/GeometryUtils.ts";
import { CollisionGroups } from "../../src/framework/rays/CollisionGroups.ts";

type Triple = readonly [x: number, y: number, z: number];

/** Adds a wall that blocks sight, movement and blows. `scale`: factors of a box of 0.85 by 0.8 by 0.6 metres. */
export function addWall(room: Scene3D, place: Triple, scale: Triple = [1, 1, 1]): Node3D {
  const wall = room.addChild(new Node3D("wall"));
  GeometryUtils.addBoxCollider(wall);
  GeometryUtils.setColliderMsg(wall, CollisionGroups.AllWall, CollisionGroups.Obstacle);
  wall.transform.position = new Vector3(...place);
  wall.transform.localScale = new Vector3(...scale);
  return wall;
}
