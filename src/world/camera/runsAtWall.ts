import { fixedVector } from "../../engine/space/fixedVector.ts";
import { Vector3 } from "../../engine/space/Vector3.ts";
import { wallHit } from "./wallHit.ts";

/** Metres above the feet at which a wall is looked for, and degrees beside the way at which a door may be meant: else that one wants to run straight on. */
const EYES = 1.3;
const DOORS = [0, -9, 9];
const UP = fixedVector(0, 1, 0);

/** Whether a wall ends somebody's way within so many metres. */
export function runsAtWall(feet: Vector3, { x, z }: Vector3, metres: number): boolean {
  const eyes = feet.clone().setY(feet.y + EYES);
  const ahead = new Vector3(x, 0, z).normalize();
  return DOORS.every((degrees) => wallHit(eyes, ahead.clone().applyAxisAngle(UP, (degrees * Math.PI) / 180), metres).succeeded);
}
