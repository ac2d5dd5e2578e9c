import { Vector3 } from "../../engine/space/Vector3.ts";
import { CollisionGroups } from "../../framework/rays/CollisionGroups.ts";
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

/** Whether no wall stands between the goal and a place. */
function seesGoal(from: Vector3): boolean {
  way.copy(from).sub(goal);
  return !wallHit(goal, way, way.length(), CollisionGroups.CameraWall1).succeeded;
}

/** Metres from which it sees the goal, at most `length`. */
function lengthToSeeGoal(length: number, place: (metres: number) => Vector3): number {
  if (seesGoal(place(length))) return length;
  let far = length;
  let near = Math.min(far, CLOSEST);
  for (let i = 0; i < HALVINGS; i++) {
    const middle = (near + far) / 2;
    if (seesGoal(place(middle))) near = middle;
    else far = middle;
  }
  return near;
}

/**
 * Metres behind a neck, at most `length`, from which a camera sees what that one sees ahead, to both sides: else the frame of a door,
 * or a corner, would fill half of the picture. `yaw`: where the view looks, in degrees; `place`: where the camera is at so many metres;
 * `sides`: degrees from the view.
 */
export function lengthToSeeAhead(neck: Vector3, yaw: number, length: number, place: (metres: number) => Vector3, sides: readonly number[] = SIDES): number {
  let far = length;
  for (const side of sides) {
    const round = (yaw + side) * RADIANS;
    way.set(-Math.sin(round), 0, -Math.cos(round));
    const { succeeded, point } = wallHit(neck, way, SIGHT, CollisionGroups.CameraWall1);
    const free = succeeded ? point.distanceTo(neck) : SIGHT;
    goal.copy(neck).addScaledVector(way, free * SHORT);
    if (free >= WORTH) far = lengthToSeeGoal(far, place);
  }
  return far;
}
