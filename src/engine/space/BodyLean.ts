import { Euler, Quaternion } from "three";
import { movedNodes } from "./movedNodes.ts";
import type { Node3D } from "./Node3D.ts";

const turn = new Quaternion();
const angles = new Euler();

/** Tilts a whole body about the point on the ground where it stands. Only for the eye, as a head's turn. */
export class BodyLean {
  private readonly pose = new Quaternion();
  private isTilted = false;

  /** `angles` is asked before each picture: radians forwards, and to the left. */
  constructor(
    private readonly root: Node3D,
    private readonly angles: () => readonly [ahead: number, aside: number],
  ) {}

  apply(): void {
    const [ahead, aside] = this.angles();
    if (Math.abs(ahead) + Math.abs(aside) < 0.003) return;
    const { object } = this.root;
    this.pose.copy(object.quaternion);
    object.quaternion.multiply(turn.setFromEuler(angles.set(ahead, 0, -aside)));
    movedNodes.add(object);
    this.isTilted = true;
  }

  undo(): void {
    if (!this.isTilted) return;
    this.root.object.quaternion.copy(this.pose);
    movedNodes.add(this.root.object);
    this.isTilted = false;
  }
}
