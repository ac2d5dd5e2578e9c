import { expect, test } from "vitest";
import { Node3D } from "./Node3D.ts";
import { Quaternion } from "./Quaternion.ts";
import { Vector3 } from "./Vector3.ts";

const near = (actual: Vector3, x: number, y: number, z: number) => {
  expect(actual.distanceTo(new Vector3(x, y, z)), actual.toArray().join()).toBeLessThan(1e-5);
};

/** A child below a parent that is moved, turned and scaled. */
function family(): [Node3D, Node3D] {
  const parent = new Node3D("parent");
  const child = parent.addChild(new Node3D("child"));
  parent.transform.localPosition = { x: 10, y: 0, z: 0 };
  parent.transform.localRotationEuler = { x: 0, y: 90, z: 0 };
  parent.transform.localScale = { x: 2, y: 2, z: 2 };
  return [parent, child];
}

test.each([
  [0, [0, 0, -1]],
  [90, [-1, 0, 0]],
  [180, [0, 0, 1]],
  [450, [-1, 0, 0]],
])("a yaw of %i degrees turns the forward axis from -z", (yaw, [x, y, z]) => {
  const { transform } = new Node3D();
  transform.localRotationEuler = { x: 0, y: yaw, z: 0 };
  near(transform.forward, x, y, z);
});

test("angles are applied as yaw, pitch, roll", () => {
  const { transform } = new Node3D();
  transform.localRotationEuler = { x: 30, y: 90, z: 0 };
  near(transform.forward, -Math.cos(Math.PI / 6), 0.5, 0);
});

test("a yaw reads back as written, beyond half and whole turns", () => {
  const [, child] = family();
  for (const yaw of [-725.5, -180, 181, 400, 100000]) {
    child.transform.localRotationEuler = { x: 0, y: yaw, z: 0 };
    near(child.transform.localRotationEuler, 0, yaw, 0);
    child.transform.rotationEuler = { x: 5, y: yaw, z: 0 };
    near(child.transform.rotationEuler, 5, yaw, 0);
  }
});

test("a rotation written otherwise replaces the written angles", () => {
  const { transform } = new Node3D();
  transform.localRotationEuler = { x: 0, y: 400, z: 0 };
  transform.rotate({ x: 0, y: 10, z: 0 });
  near(transform.localRotationEuler, 0, 50, 0);
});

test("world and local positions agree below moved, turned and scaled parents", () => {
  const [parent, child] = family();
  child.transform.localPosition = { x: 0, y: 1, z: -3 };
  near(child.transform.position, 4, 2, 0);
  child.transform.position = { x: 10, y: 4, z: 2 };
  near(child.transform.localPosition, -1, 2, 0);
  near(new Vector3().setFromMatrixPosition(child.transform.worldMatrix), 10, 4, 2);
  child.transform.rotation = new Quaternion();
  near(child.transform.forward, 0, 0, -1);
  parent.transform.localScale = { x: 0, y: 0, z: 0 };
  child.transform.position = { x: 1, y: 1, z: 1 };
  expect(child.transform.position.toArray().every(Number.isFinite)).toBe(true);
});

test("changing a vector that was read doesn't move the node", () => {
  const { transform } = new Node3D();
  const place = transform.position;
  place.y = 3;
  near(transform.position, 0, 0, 0);
  transform.position = place;
  near(transform.position, 0, 3, 0);
});

test("translates and rotates along local or world axes", () => {
  const [, child] = family();
  child.transform.translate({ x: 0, y: 0, z: -1 }, false);
  near(child.transform.position, 10, 0, -1);
  child.transform.localRotationEuler = { x: 0, y: 90, z: 0 };
  child.transform.translate({ x: 0, y: 0, z: -1 });
  near(child.transform.localPosition, -0.5, 0, 0);
  child.transform.rotate({ x: 0, y: -180, z: 0 }, false);
  near(child.transform.forward, 0, 0, -1);
});

test("lookAt turns the forward axis, and does nothing for the node's own position", () => {
  const { transform } = new Node3D();
  transform.position = { x: 1, y: 0, z: 0 };
  transform.lookAt({ x: 1, y: 5, z: 5 });
  near(transform.forward, 0, Math.SQRT1_2, Math.SQRT1_2);
  transform.lookAt(transform.position);
  near(transform.forward, 0, Math.SQRT1_2, Math.SQRT1_2);
});
