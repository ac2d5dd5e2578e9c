import { fixedVector } from "../../engine/space/fixedVector.ts";
import type { Vector3 } from "../../engine/space/Vector3.ts";
import { freeWay } from "./freeWay.ts";

const UP = fixedVector(0, 1, 0);
const RADIANS = Math.PI / 180;
/** Angles beside the arm at which walls shorten it a little, in degrees: it is short already when a wall comes between. */
const FEELERS = [12, -12, 24, -24, 36, -36];
/** Angle at which a wall no longer counts, in degrees. */
const FEELER_RANGE = 48;
/** Share of the rest by which the arm gets shorter in a tick. */
const SHORTENING = 0.15;
/** Share of the rest by which the arm gets longer in a tick. */
const LENGTHENING = 0.04;
/** Share of the rest by which the arm moves to one side in a tick. */
const SIDESTEP = 0.1;
/** Distance to a wall that the way over the shoulder needs in full, as a multiple of that way. In a narrow passage the camera stays in the middle. */
const ELBOW_ROOM = 3;

/** Holds the camera over somebody's shoulder, as far back as walls allow. */
export class CameraArm {
  /** Share of its full length, from 0 to 1. */
  reach = 1;
  /** Share of its way over the shoulder, from 0 to 1. */
  private side = 1;

  /** Called in each tick. `aside`: from the head to over the shoulder; `back`: from there to the camera, in the open. Answers where the camera stands. */
  follow(head: Vector3, aside: Vector3, back: Vector3): Vector3 {
    const room = this.freeShare(head, aside.clone().multiplyScalar(ELBOW_ROOM));
    this.side += (room - this.side) * SIDESTEP;
    const shoulder = head.clone().addScaledVector(aside, this.side);
    const free = this.freeShare(shoulder, back);
    const aim = Math.min(free, ...FEELERS.map((degrees) => this.shareBeside(shoulder, back, degrees)));
    this.reach += (aim - this.reach) * (aim < this.reach ? SHORTENING : LENGTHENING);
    this.reach = Math.min(this.reach, free);
    return shoulder.clone().addScaledVector(back, this.reach);
  }

  private freeShare(from: Vector3, way: Vector3): number {
    return freeWay(from, way) / (way.length() || 1);
  }

  private shareBeside(from: Vector3, back: Vector3, degrees: number): number {
    const share = this.freeShare(from, back.clone().applyAxisAngle(UP, degrees * RADIANS));
    return share + (1 - share) * Math.abs(degrees / FEELER_RANGE);
  }
}
