import { Euler, Quaternion, Vector3 } from "three";
import { movedNodes } from "./movedNodes.ts";
import type { Node3D } from "./Node3D.ts";

const turn = new Quaternion();
const angles = new Euler();

/** Tilts and turns a whole body about the point on the ground where it stands, and moves it aside. Only for the eye, as a head's turn. */
export class BodyLean {
  /** Asked before each picture: metres in the world. */
  aside: (() => Vector3) | undefined;
  private readonly pose = new Quaternion();
  private readonly place = new Vector3();
  private isTilted = false;

  /** `angles` is asked before each picture: radians forwards, to the left, and about the vertical. */
  constructor(
    private readonly root: Node3D,
    private readonly angles: () => readonly [ahead: number, aside: number, turn: number],
  ) {}

  apply(): void {
    const { object, transform } = this.root;
    this.pose.copy(object.quaternion);
    this.place.copy(object.position);
    const [ahead, aside, yaw] = this.angles();
    if (Math.abs(ahead) + Math.abs(aside) + Math.abs(yaw) >= 0.003) object.quaternion.multiply(turn.setFromEuler(angles.set(ahead, yaw, -aside, "YXZ")));
    const way = this.aside?.();
    if (way?.lengthSq()) transform.position = transform.position.add(way);
    movedNodes.add(object);
    this.isTilted = true;
  }

  undo(): void {
    if (!this.isTilted) return;
    this.root.object.quaternion.copy(this.pose);
    this.root.object.position.copy(this.place);
    movedNodes.add(this.root.object);
    this.isTilted = false;
  }
}
