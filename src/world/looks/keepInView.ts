import { Vector3 } from "../../engine/space/Vector3.ts";

/** Metres from the middle of a hunter to the edge of what it hides, and of a hider. */
const HUNTER = 0.6;
const HIDER = 0.25;
/** Metres between both up to which one of them steps aside wholly, and from which on nobody does. */
const CLOSE = 2;
const APART = 3;
/** Share of the haste with which bodies leave each other: nobody is to slide. */
const CALM = 0.6;

const line = new Vector3();
const way = new Vector3();

/**
 * Adds to `out` how far prey has to go aside, level, so that it is seen beside the player's hunter and not behind its back; or a hunter, so
 * that it doesn't stand before the player (`hunterMoves`).
 */
export function keepInView(eye: Vector3, hunter: Vector3, hider: Vector3, hunterMoves: boolean, out: Vector3): void {
  const [stays, moves] = hunterMoves ? [hider, hunter] : [hunter, hider];
  const share = Math.min(1, (APART - hunter.distanceTo(hider)) / (APART - CLOSE));
  line.copy(stays).sub(eye).setY(0);
  way.copy(moves).sub(eye).setY(0);
  const metres = line.length();
  const ahead = way.dot(line) / metres;
  if (share <= 0 || ahead <= 0 || ahead < metres !== hunterMoves) return;
  // To the right of the line from the camera through who stays.
  const right = line.set(-line.z, 0, line.x).divideScalar(metres);
  const beside = way.dot(right);
  const [own, other] = hunterMoves ? [HUNTER, HIDER] : [HIDER, HUNTER];
  const lack = own + (other * ahead) / metres - Math.abs(beside);
  if (lack > 0) out.addScaledVector(right, (beside < 0 ? -1 : 1) * lack * share * CALM);
}
