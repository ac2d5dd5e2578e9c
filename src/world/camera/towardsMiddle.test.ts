/*
 * Checks sign and size of the turn for feet on a view's middle line and beside it.
 */
import { expect, test } from "vitest";
import { Vector3 } from "../../engine/space/Vector3.ts";
import { towardsMiddle } from "./towardsMiddle.ts";

test.each([
  { where: "in the middle", x: 0, turned: 0 },
  { where: "a metre to the right", x: 1, turned: 14 },
  { where: "a metre to the left", x: -1, turned: -14 },
])("who stands $where of the picture runs to what is in its middle", ({ x, turned }) => {
  // Pitch and heights don't count: a metre aside gives atan(1 / 4), about 14 degrees.
  const view = { position: new Vector3(5, 2, 3), rotationEuler: new Vector3(-10, 0, 0) };
  expect(towardsMiddle(view, new Vector3(5 + x, 0, 0))).toBeCloseTo(turned, 0);
});
