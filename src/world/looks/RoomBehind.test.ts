import { afterEach, beforeEach, expect, test } from "vitest";
import { Collider3D } from "../../engine/space/Collider3D.ts";
import { Node3D } from "../../engine/space/Node3D.ts";
import { Scene3D } from "../../engine/space/Scene3D.ts";
import { Vector3 } from "../../engine/space/Vector3.ts";
import { CollisionGroups } from "../../framework/rays/CollisionGroups.ts";
import { RayCastQueue } from "../../framework/rays/RayCastQueue.ts";
import { RoomBehind } from "./RoomBehind.ts";

/** Metres from a wall, and in a tick. */
const ROOM = 1;
const STRIDE = 0.07;

let scene: Scene3D;

beforeEach(() => {
  scene = new Scene3D();
  RayCastQueue.instance.setPhysicsSimulation(scene.physics);
  // Its face is at x = 0.
  stand([1, 8, 20], -0.5, 0, CollisionGroups.CameraStop);
});

afterEach(() => scene.destroy());

function stand(size: [number, number, number], x: number, z: number, group: number): void {
  const thing = scene.addChild(new Node3D("thing"));
  Object.assign(thing.addComponent(Collider3D), { shape: { kind: "box", size }, group, mask: CollisionGroups.AllWall });
  thing.transform.position = new Vector3(x, 0, z);
}

/** Where somebody is drawn in each tick on the way from one place to the other, and for a while after it. */
function walk(from: Vector3, to: Vector3): Vector3[] {
  const behind = new RoomBehind();
  const steps = Math.round(from.distanceTo(to) / STRIDE);
  return Array.from({ length: steps + 60 }, (_, i) => {
    const place = from.clone().lerp(to, Math.min(1, i / steps));
    return behind.step(place, ROOM, 1000 / 60).clone().add(place);
  });
}

const longestStep = (way: Vector3[]): number => Math.max(...way.slice(1).map((place, i) => place.distanceTo(way[i])));

test("who walks up to a wall seems to stop before it, and who passes one gives way calmly", () => {
  const up = walk(new Vector3(3, 0, 0), new Vector3(0.4, 0, 0));
  expect(Math.min(...up.map(({ x }) => x))).toBeCloseTo(ROOM, 1);
  const along = walk(new Vector3(0.5, 0, 14), new Vector3(0.5, 0, 0));
  expect(along.at(-1)!.x).toBeCloseTo(ROOM, 1);
  for (const way of [up, along]) expect(longestStep(way)).toBeLessThan(STRIDE * 1.3);
});

test("between a wall and a table nobody is drawn in the table", () => {
  stand([1, 1, 4], 1.7, 0, CollisionGroups.Obstacle);
  const place = walk(new Vector3(0.5, 0, 8), new Vector3(0.5, 0, 0)).at(-1)!;
  expect(place.x).toBeLessThan(0.85);
  expect(place.x).toBeGreaterThan(0.7);
});

test("who runs down stairs isn't drawn further down for the steps behind", () => {
  const [rise, tread] = [0.55, 0.5];
  for (let z = 0; z < 10; z += tread) stand([2, 2 * z * rise, tread], 5, z, CollisionGroups.CameraStop);
  const way = walk(new Vector3(5, 8 * rise, 8), new Vector3(5, 2 * rise, 2));
  expect(way.at(-60)!.z).toBeCloseTo(2, 1);
});
