import { Mesh } from "three";
import { expect, test } from "vitest";
import { Material3D } from "../Material3D.ts";
import { MeshRenderer } from "../MeshRenderer.ts";
import type { Space } from "../NodeExtras.ts";
import { dressMesh } from "./dressMesh.ts";
import { hideUnseen } from "./hideUnseen.ts";

test("rooms are drawn only from where they can be seen", () => {
  const room = (...seenFrom: Space[]) => Object.assign(new MeshRenderer([new Mesh()]), { seenFrom });
  const [west, east, thing] = [room([0, 0, 0, 4, 3, 4]), room([0, 0, 0, 4, 3, 4], [4, 0, 0, 8, 3, 4]), room()];
  const drawnFrom = (x: number, y: number) => {
    hideUnseen([west, east, thing], { x, y, z: 2 });
    return [west, east, thing].map(({ parts }) => parts[0].layers.isEnabled(0));
  };
  expect(drawnFrom(2, 1)).toEqual([true, true, true]);
  expect(drawnFrom(6, 1)).toEqual([false, true, true]);
  expect(drawnFrom(2, 50)).toEqual([true, true, true]);
});

test("further passes of a body come and go with it", () => {
  const twice = new Material3D("none", [{}, {}]);
  const [west, east] = [0, 4].map((x) => {
    const room = new MeshRenderer([new Mesh()], [twice]);
    return Object.assign(room, { seenFrom: [[x, 0, 0, x + 4, 3, 4]] satisfies Space[] });
  });
  const passesFrom = (x: number) => {
    hideUnseen([west, east], { x, y: 1, z: 2 });
    dressMesh(west, x);
    return [...west.parts, ...west.parts[0].children].map(({ layers }) => layers.isEnabled(0));
  };
  expect(passesFrom(6)).toEqual([false, false]);
  expect(passesFrom(2)).toEqual([true, true]);
  expect(passesFrom(7)).toEqual([false, false]);
});
