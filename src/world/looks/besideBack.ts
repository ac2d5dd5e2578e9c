import { Vector3 } from "../../engine/space/Vector3.ts";

/** Metres from the middle of a hunter to the edge of what it hides, and of its prey. */
const BACK = 0.6;
const PREY = 0.25;
/** Metres between both up to which prey steps aside wholly, and from which on it doesn't. */
const CLOSE = 2;
const APART = 3;

const toHunter = new Vector3();
const toPrey = new Vector3();

/** Adds to `out` how far prey has to go aside, level, so that it is seen beside the hunter's back and not behind it. */
export function besideBack(eye: Vector3, hunter: Vector3, prey: Vector3, out: Vector3): void {
  const share = Math.min(1, (APART - hunter.distanceTo(prey)) / (APART - CLOSE));
  toHunter.copy(hunter).sub(eye).setY(0);
  toPrey.copy(prey).sub(eye).setY(0);
  const metres = toHunter.length();
  const ahead = toPrey.dot(toHunter) / metres;
  if (share <= 0 || ahead <= metres) return;
  // To the right of the line from the camera through the hunter.
  const right = toHunter.set(-toHunter.z, 0, toHunter.x).divideScalar(metres);
  const beside = toPrey.dot(right);
  const lack = (BACK * ahead) / metres + PREY - Math.abs(beside);
  if (lack > 0) out.addScaledVector(right, (beside < 0 ? -1 : 1) * lack * share);
}
