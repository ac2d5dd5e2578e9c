import { Vector3 } from "../../engine/space/Vector3.ts";
import { shortTurn } from "../../framework/geometry/shortTurn.ts";
import { leastTurn } from "./leastTurn.ts";
import { yawOf } from "./yawOf.ts";

/** Degrees beside the middle of the picture up to which nothing lies under a thumb. */
export const MIDDLE = 16;

const way = new Vector3();

/** Degrees to the left by which a picture seen from there has to turn until it shows both in its free middle. */
export function turnToBoth(eye: Vector3, yaw: number, both: readonly Vector3[]): number {
  return leastTurn(both.map((one) => shortTurn(yawOf(way.copy(one).sub(eye)) - yaw)), -MIDDLE, MIDDLE);
}
