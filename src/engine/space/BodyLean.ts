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
  /** The part of the model that holds the bones. */
  private body: Node3D;
  /** What goes aside with the body, such as a circle under its feet, and where each stands without that. */
  private readonly company = new Map<Node3D, Vector3>();

  /** `angles` is asked before each picture: radians forwards, to the left, and about the vertical. `model` holds the body, and effects on it. */
  constructor(
    private readonly root: Node3D,
    private readonly model: Node3D,
    private readonly angles: () => readonly [ahead: number, aside: number, turn: number],
  ) {
    this.body = root;
    while (this.body.parent && this.body.parent !== model) this.body = this.body.parent;
  }

  apply(): void {
    const { object, transform } = this.root;
    this.pose.copy(object.quaternion);
    this.place.copy(object.position);
    const [ahead, aside, yaw] = this.angles();
    if (Math.abs(ahead) + Math.abs(aside) + Math.abs(yaw) >= 0.003)
      object.quaternion.multiply(turn.setFromEuler(angles.set(ahead, yaw, -aside, "YXZ")));
    const way = this.aside?.();
    if (way?.lengthSq()) {
      transform.position = transform.position.add(way);
      this.takeAlong(way);
    }
    movedNodes.add(object);
    this.isTilted = true;
  }

  undo(): void {
    if (!this.isTilted) return;
    this.root.object.quaternion.copy(this.pose);
    this.root.object.position.copy(this.place);
    movedNodes.add(this.root.object);
    for (const [node, place] of this.company) if (node.parent === this.model) node.transform.localPosition = place;
    this.company.clear();
    this.isTilted = false;
  }

  private takeAlong(way: Vector3): void {
    for (const node of this.model.children) {
      if (node === this.body) continue;
      const { transform } = node;
      this.company.set(node, transform.localPosition);
      transform.position = transform.position.add(way);
    }
  }
}
