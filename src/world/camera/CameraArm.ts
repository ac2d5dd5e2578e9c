import { fixedVector } from "../../engine/space/fixedVector.ts";
import type { Vector3 } from "../../engine/space/Vector3.ts";
import { freeWay } from "./freeWay.ts";

const UP = fixedVector(0, 1, 0);
/** Share of the rest by which the arm gets longer in a tick. */
const LENGTHENING = 0.04;
/** Share of the rest by which the arm moves to one side in a tick. */
const SIDESTEP = 0.1;
/** Distance to the right of the head when the arm is very short, in metres: one sees past the head. */
const CLOSE_ASIDE = 0.4;
/**
 * Distance to a wall that the step to the right needs in full, as a multiple of that step. In a narrow passage the
 * camera stays in the middle.
 */
const ELBOW_ROOM = 3;

/** Holds the camera over a character's right shoulder, as far back as walls allow. */
export class CameraArm {
  /** Share of its full length, from 0 to 1. */
  reach = 1;
  /** Present distance to the right of the head, in metres. */
  private side = 0;

  /**
   * Called in each tick. `aside`: metres to the right of the head; `back`: from there to the camera in an open room.
   * Returns where the camera stands.
   */
  follow(head: Vector3, aside: number, back: Vector3): Vector3 {
    const shoulder = this.stepAside(head, CLOSE_ASIDE + (aside - CLOSE_ASIDE) * this.reach, back);
    const free = this.freeShare(shoulder, back);
    this.reach = Math.min(free, this.reach + (free - this.reach) * LENGTHENING);
    // The shoulder may look past a corner that stands between head and camera.
    const way = shoulder.addScaledVector(back, this.reach).sub(head);
    return way.multiplyScalar(this.freeShare(head, way)).add(head);
  }

  /** Where the arm begins. It stays nearer to the head where a wall is beside that, or closer behind the shoulder. */
  private stepAside(head: Vector3, metres: number, back: Vector3): Vector3 {
    const right = back
      .clone()
      .setY(0)
      .normalize()
      .applyAxisAngle(UP, Math.PI / 2);
    const room = freeWay(head, right.clone().multiplyScalar(metres * ELBOW_ROOM));
    const step = room / ELBOW_ROOM;
    const loss = this.freeShare(head, back) - this.freeShare(head.clone().addScaledVector(right, step), back);
    this.side += (step * (1 - Math.max(0, loss)) - this.side) * SIDESTEP;
    return head.clone().addScaledVector(right, Math.min(this.side, room));
  }

  private freeShare(from: Vector3, way: Vector3): number {
    return freeWay(from, way) / way.length();
  }
}
