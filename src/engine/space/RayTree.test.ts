import { Ray, Vector3 } from "three";
import { expect, test } from "vitest";
import { random } from "../time/random.ts";
import { RayTree } from "./RayTree.ts";
import { shapeTriangles } from "./ColliderBatch.ts";

const randomInteger = (from: number, to: number) => Math.floor(from + random.next() * (to - from + 1));
/** Keeps rays off the sides of boxes, where rounding may differ. */
const offset = new Vector3(0.37, 0.21, 0.13);
const randomPoint = () => new Vector3(randomInteger(-9, 9), randomInteger(-9, 9), randomInteger(-9, 9));

test.each([false, true])("finds the same triangle as a search through all of them (solid: %s)", (solid) => {
  random.seed(5);
  const positions: number[] = [];
  const indices: number[] = [];
  for (let i = 0; i < 60; i++) {
    const box = shapeTriangles({
      kind: "box",
      size: [randomInteger(1, 4), randomInteger(1, 3), randomInteger(1, 4)],
      centre: randomPoint().toArray(),
    });
    indices.push(...Array.from(box.indices, (index) => index + positions.length / 3));
    positions.push(...Array.from(box.positions));
  }
  const tree = new RayTree(positions, indices);
  const corner = (index: number) => new Vector3().fromArray(positions, index * 3);

  const nearest = (ray: Ray, length: number): number => {
    let best = length;
    const point = new Vector3();
    for (let i = 0; i < indices.length; i += 3) {
      const [a, b, c] = indices.slice(i, i + 3).map(corner) as [Vector3, Vector3, Vector3];
      if (ray.intersectTriangle(a, b, c, solid, point)) best = Math.min(best, point.distanceTo(ray.origin));
    }
    return best;
  };

  let clear = 0;
  for (let i = 0; i < 500; i++) {
    const level = i % 2 ? new Vector3(randomInteger(-1, 1), 0, randomInteger(-1, 1)) : randomPoint();
    const ray = new Ray(randomPoint().add(offset), level.normalize());
    if (level.lengthSq() === 0) continue;
    const found = tree.cast(ray, 12, solid);
    expect(tree.distance).toBeCloseTo(nearest(ray, 12), 4);
    expect(found >= 0).toBe(tree.distance < 12);
    if (ray.direction.y || !tree.isClear(ray.origin, 2)) continue;
    clear += 1;
    expect(tree.cast(ray, 2, solid)).toBe(-1);
  }
  expect(clear).toBeGreaterThan(20);
});
