import { Mesh } from "three";
import { expect, test } from "vitest";
import { MeshRenderer } from "../MeshRenderer.ts";
import type { Space } from "../NodeExtras.ts";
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
