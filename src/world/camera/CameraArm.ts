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
/** It goes over the shoulder by at most this part of the way to a wall: in a narrow passage it stays in the middle. */
const ROOM = 3;

/** Holds the camera over somebody's shoulder, as far back as walls allow. */
export class CameraArm {
  /** Share of its full length, from 0 to 1. */
  reach = 1;

  /** Called in each tick. `head`: what the arm begins beside; `aside`: from there over the shoulder; `back`: on to the camera, in the open. Answers where the camera stands. */
  follow(head: Vector3, aside: Vector3, back: Vector3): Vector3 {
    const shoulder = head.clone().addScaledVector(aside, this.freeShare(head, aside.clone().multiplyScalar(ROOM)));
    const free = this.freeShare(shoulder, back);
    const aim = Math.min(free, ...BESIDE.map((degrees) => this.shareBeside(shoulder, back, degrees)));
    this.reach += (aim - this.reach) * (aim < this.reach ? COMES : GOES);
    this.reach = Math.min(this.reach, free);
    return shoulder.clone().addScaledVector(back, this.reach);
  }

  private freeShare(from: Vector3, way: Vector3): number {
    return freeWay(from, way) / (way.length() || 1);
  }

  private shareBeside(from: Vector3, back: Vector3, degrees: number): number {
    const share = this.freeShare(from, back.clone().applyAxisAngle(UP, degrees * RADIANS));
    return share + (1 - share) * Math.abs(degrees / WIDEST);
  }
}
