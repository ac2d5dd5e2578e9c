/*
 * Checks that somebody before the player is pushed sideways, and somebody beyond only as close
 * prey.
 */
import { expect, test } from "vitest";
import { Vector3 } from "../../engine/space/Vector3.ts";
import { keepInView } from "./keepInView.ts";

test.each([
  ["prey straight behind the player's hunter", true, [0.1, 1.5], true],
  ["prey beside it", true, [1.4, 1.5], false],
  ["prey far ahead", true, [0.1, 4], false],
  ["a hunter or friend right before the player", false, [0.1, -1.5], true],
  ["one beyond the player", false, [0.1, 1.5], false],
] as const)("does %s step aside?", (_, isPrey, [x, z], steps) => {
  const way = new Vector3();
  // Prey behind: (0.3 + 0.9 - 0.1) * 0.6 = 0.66 m. The one before, at half the camera's distance:
  // (0.3 + 0.3 - 0.1) * 0.6 = 0.3 m.
  keepInView(new Vector3(0, 2, -3), { feet: new Vector3(), radius: 0.6 }, { feet: new Vector3(x, 0, z), radius: 0.3 }, isPrey, way);
  // To the nearer side.
  if (steps) expect(way.x).toBeGreaterThan(0.2);
  else expect(way.length()).toBe(0);
});
