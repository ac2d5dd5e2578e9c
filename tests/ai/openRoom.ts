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

/** Metres from the middle to the walls. */
const HALF = 21;

/** A level floor around the origin, in place of the map of the test before. */
export async function openRoom(): Promise<Scene3D> {
  await openTablesFromDisk();
  const scene = new Scene3D();
  const floor = scene.addChild(new Node3D("floor"));
  GeometryUtils.addBoxCollider(floor);
  GeometryUtils.setColliderMsg(floor, CollisionGroups.NavMesh, CollisionGroups.NavMesh);
  // The box is 0.85 by 0.8 by 0.6 metres.
  floor.transform.localScale = { x: (HALF * 2) / 0.85, y: 0.0001, z: (HALF * 2) / 0.6 };
  RayCastQueue.instance.setPhysicsSimulation(scene.physics);

  const corners = [
    [-1, -1],
    [-1, 1],
    [1, 1],
    [1, -1],
  ].map(([x, z]) => new Vector3(x * HALF, 0, z * HALF));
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
