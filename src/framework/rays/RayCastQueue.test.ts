import { beforeAll, expect, test } from "vitest";
import { Node3D } from "../../engine/space/Node3D.ts";
import { Scene3D } from "../../engine/space/Scene3D.ts";
import { Vector3 } from "../../engine/space/Vector3.ts";
import { ticks } from "../../engine/time/ticks.ts";
import { GeometryUtils } from "../geometry/GeometryUtils.ts";
import { CollisionGroups } from "./CollisionGroups.ts";
import { RayCastQueue } from "./RayCastQueue.ts";

const { NavMesh, AllWall, Obstacle, CameraWall1, Wall1_3 } = CollisionGroups;
const queue = new RayCastQueue();

/** Boxes of 0.85 by 0.8 by 0.6, in a row away from the origin. */
const things = { floor: [NavMesh, NavMesh], wall: [AllWall, Obstacle], cameraWall: [AllWall, CameraWall1] } as const;

beforeAll(() => {
  const scene = new Scene3D();
  Object.entries(things).forEach(([name, [mask, group]], i) => {
    const node = scene.addChild(new Node3D(name));
    node.transform.position = new Vector3(2 + i * 2, 0, 0);
    GeometryUtils.addBoxCollider(node);
    GeometryUtils.setColliderMsg(node, mask, group);
  });
  queue.setPhysicsSimulation(scene.physics);
});

test.each([
  ["the floor", NavMesh, NavMesh, "floor"],
  ["a wall", AllWall, Wall1_3, "wall"],
  ["what blocks the view", AllWall, Obstacle, "wall"],
  ["what stops the camera", AllWall, CameraWall1, "cameraWall"],
  ["steps behind a wall", AllWall | NavMesh, CameraWall1 | NavMesh, "floor"],
  ["anything", undefined, undefined, "floor"],
])("a ray that looks for %s", (_, group, mask, found) => {
  queue.ray.origin.set(0, 0, 0);
  queue.ray.direction.set(10, 0, 0);
  expect(queue.rayCastSync(group, mask, 10).node?.name).toBe(found);
  expect(queue.rayCastSync(group, mask, 1).succeeded).toBe(false);
});

test("without a map nothing is hit, even after a hit", () => {
  const lost = new RayCastQueue();
  lost.hitResult.succeeded = true;
  expect(lost.rayCastFromTo(new Vector3(), new Vector3(9, 0, 0)).succeeded).toBe(false);
});

test("twelve casts that can wait are answered five, five and two, in order", async () => {
  const answers: number[] = [];
  for (let i = 0; i < 12; i++) {
    queue.ray.origin.set(-i, 0, 0);
    queue.ray.direction.set(1, 0, 0);
    void queue.rayCastAsync().then(({ point }) => answers.push(Math.round(point.x * 10), i));
  }
  queue.startCheckOrder();
  const counts: number[] = [];
  for (let i = 0; i < 4; i++) {
    await ticks.step();
    counts.push(answers.length / 2);
  }
  queue.stopCheckOrder();
  expect(counts).toEqual([5, 10, 12, 12]);
  expect(answers).toEqual(Array.from({ length: 12 }, (_, i) => [16, i]).flat());
});
