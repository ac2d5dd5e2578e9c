import { Vector3 } from "../../engine/space/Vector3.ts";

/** Metres between both up to which somebody steps aside wholly, and from which on nobody does. */
const CLOSE = 2;
const APART = 3;
/** Share of the haste with which bodies leave each other: nobody is to slide. */
const CALM = 0.6;

const line = new Vector3();
const way = new Vector3();

/** `radius`: metres from its middle to the edge of what it hides. */
interface Body {
  feet: Vector3;
  radius: number;
}

/** Adds to `out` how far somebody has to go aside, level, so that it doesn't stand before the player; nor behind its back, if the player hunts it. */
export function keepInView(eye: Vector3, player: Body, other: Body, isPrey: boolean, out: Vector3): void {
  const share = Math.min(1, (APART - player.feet.distanceTo(other.feet)) / (APART - CLOSE));
  line.copy(player.feet).sub(eye).setY(0);
  way.copy(other.feet).sub(eye).setY(0);
  const metres = line.length();
  const ahead = way.dot(line) / metres;
  if (share <= 0 || ahead <= 0 || (ahead >= metres && !isPrey)) return;
  // To the right of the line from the camera through the player.
  const right = line.set(-line.z, 0, line.x).divideScalar(metres);
  const beside = way.dot(right);
  const lack = other.radius + (player.radius * ahead) / metres - Math.abs(beside);
  if (lack > 0) out.addScaledVector(right, (beside < 0 ? -1 : 1) * lack * share * CALM);
}
