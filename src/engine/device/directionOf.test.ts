import { expect, test } from "vitest";
import { Node3D } from "../space/Node3D.ts";
import { Vector3 } from "../space/Vector3.ts";
import { directionOf } from "./directionOf.ts";

/** Looks along the x axis. */
const camera = new Node3D("camera");
camera.transform.position = new Vector3(10, 2, 0);
camera.transform.rotationEuler = new Vector3(0, -90, 0);

test.each([
  ["ahead", [20, 2, 0], 0, 0],
  ["to the right", [10, 2, 5], 1, 0],
  ["to the left, a little behind", [6, 2, -4], -0.7, 0.7],
  ["right behind", [0, 2, 0], 0, 1],
  ["one step to the right", [10, 2, 1], 0.5, 0],
  ["above", [10, 8, 0], 0, 0],
] as const)("a sound is heard %s", (_, place, side, behind) => {
  const heard = directionOf(new Vector3(...place), camera.transform);
  expect([heard.side, heard.behind]).toEqual([expect.closeTo(side, 1), expect.closeTo(behind, 1)]);
});
