import { Vector3 } from "../../engine/space/Vector3.ts";
import { shortTurn } from "../../framework/geometry/shortTurn.ts";
import type { View } from "./arriveFrom.ts";
import { yawOf } from "./yawOf.ts";

const RADIANS = Math.PI / 180;
/** Metres before somebody at which it meets the middle of the picture. */
const AHEAD = 4;

const way = new Vector3();

/** Degrees to the left by which somebody who stands beside the middle of a picture has to turn to run at what is there: a door, most of all. */
export function towardsMiddle({ position, rotationEuler }: View, feet: Vector3): number {
  way.copy(feet).sub(position);
  const aside = Math.sin(shortTurn(yawOf(way) - rotationEuler.y) * RADIANS) * Math.hypot(way.x, way.z);
  return -Math.atan2(aside, AHEAD) / RADIANS;
}
