/*
 * Checks foot and top on the first step of a fresh instance, which takes its aim at once instead
 * of easing towards it.
 */
import { expect, test } from "vitest";
import { Vector3 } from "../../engine/space/Vector3.ts";
import { GapToSee } from "./GapToSee.ts";

const eye = new Vector3(0, 2.9, 0);
const feet = new Vector3(4, 0, 0);
const head = new Vector3(4, 1.7, 0);

test("furniture keeps its foot before who stands, not before who lies, and its top above all heads", () => {
  const [foot, top] = new GapToSee().step(eye, feet, [head, new Vector3(4, 1.2, 0)]);
  expect(foot).toBe(0);
  expect(eye.y + top * 4).toBeCloseTo(2);
  // Whose head is seen higher in the picture.
  expect(new GapToSee().step(eye, feet, [head, new Vector3(9, 1.5, 0)])[1]).toBeGreaterThan(top);
  // The place at 0.2 less 1 metre gives -0.8, lower than the feet at 0.
  expect(new GapToSee().step(eye, feet, [new Vector3(4, 0.2, 0)])[0]).toBeLessThan(-0.6);
});
