/*
 * Checks `sideOf` for somebody who looks along negative z, so that positive x is to his right.
 */
import { expect, test } from "vitest";
import { Vector3 } from "../../engine/space/Vector3.ts";
import { sideOf } from "./sideOf.ts";

// For (1, -0.5) the cosine is 0.5 / 1.118 = 0.45: partly ahead, yet below 0.7 and so outside.
test.each([
  ["ahead", 0.5, -1, undefined],
  ["to the right", 1, 0.2, "右边"],
  ["beyond the right edge", 1, -0.5, "右边"],
  ["to the left", -1, 0.2, "左边"],
  ["behind", 0.2, 1, "身后"],
])("light %s of who looks north is said to be there", (_, x, z, side) => {
  expect(sideOf(new Vector3(x, 0, z), new Vector3(0, 0, -1))).toBe(side);
});
