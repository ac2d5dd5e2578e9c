import { Quaternion } from "three";
import { fixedVector } from "./fixedVector.ts";
import { movedNodes } from "./movedNodes.ts";
import type { Node3D } from "./Node3D.ts";

const UP = fixedVector(0, 1, 0);
/** How much of the turn the neck and the head take over. */
const SHARES = [0.4, 0.6] as const;
const turn = new Quaternion();

/** Turns a head aside from the pose that its clip gives it. Only for the eye: the match sees the clip's own pose. */
export class HeadTurn {
  private readonly poses = [new Quaternion(), new Quaternion()] as const;
  private isTurned = false;

  /** `angle` is asked before each picture: degrees to the left. */
  constructor(
    private readonly bones: readonly [neck: Node3D, head: Node3D],
    private readonly angle: () => number,
  ) {}

  apply(): void {
    const angle = (this.angle() * Math.PI) / 180;
    if (angle === 0) return;
    this.bones.forEach(({ object }, i) => {
      this.poses[i].copy(object.quaternion);
      object.quaternion.multiply(turn.setFromAxisAngle(UP, angle * SHARES[i]));
      movedNodes.add(object);
    });
    this.isTurned = true;
  }

  undo(): void {
    if (!this.isTurned) return;
    this.bones.forEach(({ object }, i) => {
      object.quaternion.copy(this.poses[i]);
      movedNodes.add(object);
    });
    this.isTurned = false;
  }
}
