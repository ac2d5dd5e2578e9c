import { Quaternion } from "three";
import { fixedVector } from "./fixedVector.ts";
import { movedNodes } from "./movedNodes.ts";
import type { Node3D } from "./Node3D.ts";

const UP = fixedVector(0, 1, 0);
/** Shares of the angle for neck and head. */
const TURN_SHARES = [0.4, 0.6] as const;
const turn = new Quaternion();

/** Turns a head on top of its clip. Only visible: `undo` restores the pose. */
export class HeadTurn {
  private readonly poses = [new Quaternion(), new Quaternion()] as const;
  private isTurned = false;

  /** `angle`: degrees to the left. Called before each picture. */
  constructor(
    private readonly bones: readonly [neck: Node3D, head: Node3D],
    private readonly angle: () => number,
  ) {}

  apply(): void {
    const angle = (this.angle() * Math.PI) / 180;
    if (angle === 0) return;
    this.bones.forEach(({ object }, i) => {
      this.poses[i].copy(object.quaternion);
      object.quaternion.multiply(turn.setFromAxisAngle(UP, angle * TURN_SHARES[i]));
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
