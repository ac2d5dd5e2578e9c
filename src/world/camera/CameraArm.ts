import { fixedVector } from "../../engine/space/fixedVector.ts";
import type { Vector3 } from "../../engine/space/Vector3.ts";
import { freeWay } from "./freeWay.ts";

const UP = fixedVector(0, 1, 0);
const RADIANS = Math.PI / 180;
/** Degrees beside the camera at which a wall draws it closer already, a little: it is near then when that comes between. */
const BESIDE = [12, -12, 24, -24, 36, -36];
const WIDEST = 48;
/** Share of the rest that it comes closer in a tick, and goes back. */
const COMES = 0.15;
const GOES = 0.04;

/** Holds the camera behind somebody's neck, as far back as walls let one see that. */
export class CameraArm {
  /** Of its full length, from 0 to 1. */
  private reach = 1;

  /** Called in each tick. `back`: from the neck to where the camera stands in the open. Answers how far it goes now. */
  follow(neck: Vector3, back: Vector3): Vector3 {
    const free = this.freeShare(neck, back);
    const aim = Math.min(free, ...BESIDE.map((degrees) => this.shareBeside(neck, back, degrees)));
    this.reach += (aim - this.reach) * (aim < this.reach ? COMES : GOES);
    this.reach = Math.min(this.reach, free);
    return back.clone().multiplyScalar(this.reach);
  }

  private freeShare(neck: Vector3, back: Vector3): number {
    return freeWay(neck, back) / back.length();
  }

  private shareBeside(neck: Vector3, back: Vector3, degrees: number): number {
    const share = this.freeShare(neck, back.clone().applyAxisAngle(UP, degrees * RADIANS));
    return share + (1 - share) * Math.abs(degrees / WIDEST);
  }
}
