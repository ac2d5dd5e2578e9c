import type { Vector3 } from "../../engine/space/Vector3.ts";
import { isSameFloor } from "../geometry/isSameFloor.ts";
import { DetourCircle } from "./DetourCircle.ts";

/** Distance from the middle at which characters touch the obstacle, in metres. */
const RADIUS = 1;
/** Distance from the middle at which paths pass, in metres. Machines can be reached from 1.5. */
const PATH_DISTANCE = 1.2;
/** A path that ends nearer to the middle than this leads to the obstacle itself. In metres. */
const GOAL_DISTANCE = 0.5;

/** A thing on free floor that characters walk round, such as a machine. */
export class Obstacle {
  private readonly middle: Vector3;

  constructor(middle: Vector3) {
    this.middle = middle.clone();
  }

  contains({ x, y, z }: Vector3): boolean {
    return isSameFloor(y, this.middle.y) && Math.hypot(x - this.middle.x, z - this.middle.z) < RADIUS;
  }

  /** Makes a step into the obstacle slide along its edge. A character inside can still step out. */
  slideStep(from: Vector3, to: Vector3): Vector3 {
    const { middle } = this;
    if (!this.contains(to)) return to;
    const distance = Math.hypot(from.x - middle.x, from.z - middle.z);
    if (Math.hypot(to.x - middle.x, to.z - middle.z) >= distance) return to;
    const [x, z] = [(from.x - middle.x) / distance, (from.z - middle.z) / distance];
    const inwards = (to.x - from.x) * x + (to.z - from.z) * z;
    return to.clone().set(to.x - inwards * x, to.y, to.z - inwards * z);
  }

  /** Leads a path round the obstacle. A path to the obstacle itself ends beside it. */
  bypass(path: readonly Vector3[]): readonly Vector3[] {
    const circle = new DetourCircle(this.middle, PATH_DISTANCE);
    const cut = circle.cut(path);
    if (!cut) return path;
    const { before, enter, leave, after } = cut;
    const goal = path.at(-1)!;
    const isGoal = Math.hypot(goal.x - this.middle.x, goal.z - this.middle.z) < GOAL_DISTANCE;
    if (isGoal && after.length === 1) return [...before, enter];
    return [...before, ...circle.arc(enter, leave), ...after];
  }
}
