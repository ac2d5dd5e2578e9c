import { openTablesFromDisk } from "../../dev/openTablesFromDisk.ts";
import { Node3D } from "../../src/engine/space/Node3D.ts";
import { Scene3D } from "../../src/engine/space/Scene3D.ts";
import { Vector3 } from "../../src/engine/space/Vector3.ts";
import { GeometryUtils } from "../../src/framework/geometry/GeometryUtils.ts";
import { NavDataBuilder } from "../../src/framework/navigation/NavDataBuilder.ts";
import { NavMgr } from "../../src/framework/navigation/NavMgr.ts";
import { Pathfinding } from "../../src/framework/navigation/Pathfinding.ts";
import { CollisionGroups } from "../../src/framework/rays/CollisionGroups.ts";
import { RayCastQueue } from "../../src/framework/rays/RayCastQueue.ts";

/** Metres from the origin to the edges of the floor. */
const HALF_SIZE = 21;

/** Replaces the map by a level floor around the origin. */
export async function openRoom(): Promise<Scene3D> {
  await openTablesFromDisk();
  const scene = new Scene3D();
  const floor = scene.addChild(new Node3D("floor"));
  GeometryUtils.addBoxCollider(floor);
  GeometryUtils.setColliderMsg(floor, CollisionGroups.NavMesh, CollisionGroups.NavMesh);
  // The box is 0.85 by 0.8 by 0.6 metres.
  floor.transform.localScale = { x: (HALF_SIZE * 2) / 0.85, y: 0.0001, z: (HALF_SIZE * 2) / 0.6 };
  RayCastQueue.instance.setPhysicsSimulation(scene.physics);

  const corners = [
    [-1, -1],
    [-1, 1],
    [1, 1],
    [1, -1],
  ].map(([x, z]) => new Vector3(x * HALF_SIZE, 0, z * HALF_SIZE));
  const nav = NavMgr.instance;
  nav.patrol = new Pathfinding();
  nav.patrol.setZoneData(
    "room",
    Pathfinding.createZone(
      new NavDataBuilder(corners, [
        { a: 0, b: 1, c: 2 },
        { a: 0, b: 2, c: 3 },
      ]),
    ),
  );
  nav.setCurZone("room");
  return scene;
}
