import { Ray, Vector3 } from "three";
import { expect, test } from "vitest";
import { random } from "../time/random.ts";
import { RayTree } from "./RayTree.ts";
import { shapeTriangles } from "./shapeTriangles.ts";

const whole = (from: number, to: number) => Math.floor(from + random.next() * (to - from + 1));
/** Off the boxes' sides: there the two searches may round differently. */
const between = new Vector3(0.37, 0.21, 0.13);
const somewhere = () => new Vector3(whole(-9, 9), whole(-9, 9), whole(-9, 9));

test.each([false, true])("finds what a search through all triangles finds (solid: %s)", (solid) => {
  random.seed(5);
  const positions: number[] = [];
  const indices: number[] = [];
  for (let i = 0; i < 60; i++) {
    const box = shapeTriangles({
      kind: "box",
      size: [whole(1, 4), whole(1, 3), whole(1, 4)],
      centre: somewhere().toArray(),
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
    const level = i % 2 ? new Vector3(whole(-1, 1), 0, whole(-1, 1)) : somewhere();
    const ray = new Ray(somewhere().add(between), level.normalize());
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
