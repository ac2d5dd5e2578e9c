import { Vector3 } from "../../engine/space/Vector3.ts";
import { wallHit } from "./wallHit.ts";

const RADIANS = Math.PI / 180;
/** Degrees to the left and right of the view, and metres on that way that it should see; less room than the last isn't worth coming closer. */
const SIDES = [-28, 28];
const SIGHT = 3;
const WORTH = 1;
/** Share of that way: its end may touch a wall. */
const SHORT = 0.85;
/** Metres to which it comes at most, and how often it halves the rest in search of its place. */
const CLOSEST = 1.9;
const HALVINGS = 4;

const way = new Vector3();
const goal = new Vector3();

/**
 * Metres behind a neck, at most `length`, from which a camera sees what that one sees ahead, to both sides: else the frame of a door,
 * or a corner, would fill half of the picture. `yaw`: where the view looks, in degrees; `place`: where the camera is at so many metres.
 */
export function lengthToSeeAhead(neck: Vector3, yaw: number, length: number, place: (metres: number) => Vector3): number {
  const sees = (metres: number): boolean => {
    way.copy(place(metres)).sub(goal);
    return !wallHit(goal, way, way.length()).succeeded;
  };
  let far = length;
  for (const side of SIDES) {
    const round = (yaw + side) * RADIANS;
    way.set(-Math.sin(round), 0, -Math.cos(round));
    const { succeeded, point } = wallHit(neck, way, SIGHT);
    const free = succeeded ? point.distanceTo(neck) : SIGHT;
    goal.copy(neck).addScaledVector(way, free * SHORT);
    if (free < WORTH || sees(far)) continue;
    let near = Math.min(far, CLOSEST);
    for (let i = 0; i < HALVINGS; i++) {
      const middle = (near + far) / 2;
      if (sees(middle)) near = middle;
      else far = middle;
    }
    far = near;
  }
  return far;
}
