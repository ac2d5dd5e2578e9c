import { Vector3 } from "../../engine/space/Vector3.ts";
import { wallHit } from "./wallHit.ts";

const RADIANS = Math.PI / 180;
/** Degrees between the ways, and metres on each that are worth looking at. */
const STEP = 30;
const DEEP = 7;
/** Metres of a way that one degree of turning costs. */
const COST = 0.015;
/** Metres to a wall before which one sees no room. */
const NARROW = 2.5;

const way = new Vector3();

/** Where to look from a corner, in degrees, to see how one gets out of it; undefined for who sees enough. `yaw`: where the view looks now. */
export function wayOut(neck: Vector3, yaw: number): number | undefined {
  const room = (turn: number): number => {
    const round = (yaw + turn) * RADIANS;
    const { succeeded, point } = wallHit(neck, way.set(-Math.sin(round), 0, -Math.cos(round)), DEEP);
    return succeeded ? point.distanceTo(neck) : DEEP;
  };
  if (room(0) > NARROW) return undefined;
  const turns = Array.from({ length: 360 / STEP }, (_, i) => i * STEP - 180);
  const worth = turns.map((turn) => room(turn) - Math.abs(turn) * COST);
  return yaw + turns[worth.indexOf(Math.max(...worth))];
}
