import { expect, test } from "vitest";
import { Vector3 } from "../../engine/space/Vector3.ts";
import { keepInView } from "./keepInView.ts";

test.each([
  ["prey straight behind the player's hunter", false, [0.1, 1.5], true],
  ["prey beside it", false, [1.4, 1.5], false],
  ["prey far ahead", false, [0.1, 4], false],
  ["prey between it and the camera", false, [0.1, -1], false],
  ["a hunter right before the player", true, [0.1, -1.5], true],
  ["a hunter beyond the player", true, [0.1, 1.5], false],
] as const)("does %s step aside?", (_, hunterMoves, [x, z], steps) => {
  const [still, moves, way] = [new Vector3(), new Vector3(x, 0, z), new Vector3()];
  keepInView(new Vector3(0, 2, -3), hunterMoves ? moves : still, hunterMoves ? still : moves, hunterMoves, way);
  // To the nearer side.
  if (steps) expect(way.x).toBeGreaterThan(0.2);
  else expect(way.length()).toBe(0);
});
