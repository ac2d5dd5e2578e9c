/*
 * Looks from 3 m behind a hunter at the origin and checks when prey is pushed sideways.
 */
import { expect, test } from "vitest";
import { Vector3 } from "../../engine/space/Vector3.ts";
import { besideBack } from "./besideBack.ts";

test.each([
  ["straight behind the hunter's back", [0.1, 1.5], true],
  ["beside it", [1.4, 1.5], false],
  ["far ahead", [0.1, 4], false],
  ["between the hunter and the camera", [0.1, -1], false],
] as const)("does prey %s step aside? %s %s", (_, [x, z], steps) => {
  const way = new Vector3();
  // First row: 0.6 * 4.5 / 3 + 0.25 - 0.1 = 1.05 m towards +x.
  besideBack(new Vector3(0, 2, -3), new Vector3(), new Vector3(x, 0, z), way);
  // To the nearer side.
  if (steps) expect(way.x).toBeGreaterThan(0.6);
  else expect(way.length()).toBe(0);
});
