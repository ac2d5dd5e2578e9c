/*
 * Checks how far the heads and chests of others pull down the foot of see-through furniture.
 */
import { expect, test } from "vitest";
import { Vector3 } from "../../engine/space/Vector3.ts";
import { glassFootFor } from "./glassFootFor.ts";

test("furniture keeps its foot before who stands, not before who lies there", () => {
  const [eye, feet] = [new Vector3(0, 2.9, 0), new Vector3(4, 0, 0)];
  expect(glassFootFor(eye, feet, [new Vector3(4, 1.7, 0), new Vector3(4, 1.2, 0)])).toBe(0);
  // 0.2 - 1 = -0.8, below the feet at 0.
  expect(glassFootFor(eye, feet, [new Vector3(4, 0.2, 0)])).toBeLessThan(-0.6);
});
