/*
 * Lines up figures before and behind an eye at the origin and counts how many places of one
 * another hides.
 */
import { expect, test } from "vitest";
import { Node3D } from "../../engine/space/Node3D.ts";
import { Vector3 } from "../../engine/space/Vector3.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import { Figure } from "./Figure.ts";

/** Somebody of a single point, so far ahead of the camera. */
function stand(metres: number): Figure {
  const sp = new Node3D();
  sp.transform.position = { x: 0, y: 0, z: -metres };
  // One node serves as feet, head, chest and shoulders, so all places coincide.
  return new Figure({ transform: sp.transform, headNode: sp, chestPoint: sp, roleBone: { getBone: () => sp } } as unknown as GameEntity);
}

test("only who stands between the camera and somebody hides that one, not who stands behind the camera in the same line", () => {
  const eye = new Vector3();
  const { places } = stand(4);
  // A part hides from above 0 to below 4 - 0.25 metres along the way: 2 does, 6 and -6 don't.
  expect([2, 6, -6].map((metres) => stand(metres).countHidden(eye, places))).toEqual([places.length, 0, 0]);
});
