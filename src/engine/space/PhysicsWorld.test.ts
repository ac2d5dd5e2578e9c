import { beforeEach, expect, test } from "vitest";
import { Collider3D } from "./Collider3D.ts";
import type { ColliderShape } from "./ColliderShape.ts";
import { Node3D } from "./Node3D.ts";
import { RayHit } from "./RayHit.ts";
import { Scene3D } from "./Scene3D.ts";

const CUBE: ColliderShape = { kind: "box", size: [1, 1, 1] };

let scene: Scene3D;
const hit = new RayHit();

beforeEach(() => {
  scene = new Scene3D();
});

function place(z: number, group = ~0, mask = ~0, shape: ColliderShape = CUBE): Node3D {
  const node = scene.addChild(new Node3D(`at ${z}`));
  const collider = node.addComponent(Collider3D);
  Object.assign(collider, { shape, group, mask });
  node.transform.position = { x: 0, y: 0, z };
  return node;
}

/** Distance along -z from the origin to the first hit; undefined for none. */
function cast(group = ~0, mask = ~0, length = 100): number | undefined {
  scene.physics.rayCast({ x: 0, y: 0.1, z: 0 }, { x: 0, y: 0, z: -10 }, length, group, mask, hit);
  return hit.succeeded ? -hit.point.z : undefined;
}

test("nothing is hit in an empty world", () => {
  expect(cast()).toBeUndefined();
});

test("a ray finds the nearest collider, its node and the side it came from", () => {
  place(-9);
  const nearest = place(-5);
  place(-7, 2, 2);
  expect(cast()).toBeCloseTo(4.5);
  expect(hit.node).toBe(nearest);
  expect(hit.normal.toArray()).toEqual([0, 0, 1]);
  expect(cast(~0, ~0, 4.4)).toBeUndefined();
  expect(scene.physics.rayCastFromTo({ x: 0, y: 0, z: -20 }, { x: 0, y: 0, z: 20 }, ~0, ~0, hit)).toBe(true);
  expect(hit.point.z).toBeCloseTo(-9.5);
});

test.each([
  { group: 8, mask: 4, meets: true },
  { group: 8, mask: 4 | 64, meets: true },
  { group: 8 | 1, mask: 1, meets: false },
  { group: 4, mask: 4, meets: false },
  { group: 8, mask: 8, meets: false },
  { group: 0, mask: ~0, meets: false },
])("a wall (group 4, mask 8) and a ray (group $group, mask $mask): $meets", ({ group, mask, meets }) => {
  place(-5, 4, 8);
  expect(cast(group, mask)).toBe(meets ? 4.5 : undefined);
});

test("rays follow colliders that move, change their bits, are disabled or destroyed", () => {
  const [first, second] = [place(-5), place(-9)];
  expect(cast()).toBeCloseTo(4.5);
  first.transform.translate({ x: 0, y: 0, z: 2 });
  expect(cast()).toBeCloseTo(2.5);
  first.transform.translate({ x: 0, y: 0, z: 1 });
  expect(cast()).toBeCloseTo(1.5);
  first.getComponent(Collider3D)!.group = 2;
  expect(cast(~0, 4)).toBeCloseTo(8.5);
  first.active = false;
  expect(cast()).toBeCloseTo(8.5);
  second.destroy();
  expect(cast()).toBeUndefined();
  first.active = true;
  expect(cast()).toBeCloseTo(1.5);
});

test("a collider moves with the nodes above it", () => {
  const group = scene.addChild(new Node3D());
  group.addChild(place(-5));
  expect(cast()).toBeCloseTo(4.5);
  group.transform.localPosition = { x: 0, y: 0, z: -1 };
  expect(cast()).toBeCloseTo(5.5);
});

test("a ray that starts inside a box leaves it; a mesh is hit from both sides, or only from its front", () => {
  place(0);
  expect(cast()).toBeUndefined();
  const wall = { kind: "mesh", positions: [-1, -1, 0, 1, -1, 0, 0, 1, 0], indices: [0, 1, 2] } as const;
  place(-3, ~0, ~0, wall);
  place(-2, ~0, ~0, { ...wall, indices: [0, 2, 1] });
  expect(cast()).toBeCloseTo(2);
  expect(scene.physics.rayCast({ x: 0, y: 0, z: -5 }, { x: 0, y: 0, z: 1 }, 9, ~0, ~0, hit)).toBe(true);
  expect(hit.point.z).toBeCloseTo(-3);
  place(-1, ~0, ~0, { ...wall, kind: "front", indices: [0, 2, 1] });
  expect(cast()).toBeCloseTo(2);
  place(-1, ~0, ~0, { ...wall, kind: "front" });
  expect(cast()).toBeCloseTo(1);
});
