import { Vector3 } from "../../engine/space/Vector3.ts";
import { wallHit } from "./wallHit.ts";

const RADIANS = Math.PI / 180;
/** Metres of room that count for a camera, and above the feet at which they are measured. */
const ROOM = 3;
const EYES = 1.3;

const way = new Vector3();

/** By which side a view turns back: 1 by the left, since there is more room to the right, where the camera comes round; else -1. */
export function freerSide(feet: Vector3, yaw: number): number {
  const eyes = feet.clone().setY(feet.y + EYES);
  const [left, right] = [90, -90].map((aside) => {
    const heading = (yaw + aside) * RADIANS;
    const { succeeded, point } = wallHit(eyes, way.set(-Math.sin(heading), 0, -Math.cos(heading)), ROOM);
    return succeeded ? point.distanceTo(eyes) : ROOM;
  });
  return left > right ? -1 : 1;
}
