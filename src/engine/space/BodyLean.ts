import { Euler, Quaternion, Vector3 } from "three";
import { movedNodes } from "./movedNodes.ts";
import type { Node3D } from "./Node3D.ts";

const turn = new Quaternion();
const angles = new Euler();

/** Tilts, turns and shifts a whole body about its point on the ground. Only visible: `undo` restores the pose. */
export class BodyLean {
  /** Shift in metres, in world axes. Called before each picture. */
  aside: (() => Vector3) | undefined;
  private readonly pose = new Quaternion();
  private readonly position = new Vector3();
  private isTilted = false;
  /** Child of the model that holds the bones. */
  private body: Node3D;
  /** Other children of the model, such as a circle under its feet, with their positions before the shift. */
  private readonly attachments = new Map<Node3D, Vector3>();

  /** `angles`: pitch, roll and yaw in radians. Called before each picture. */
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
    this.position.copy(object.position);
    const [ahead, aside, yaw] = this.angles();
    if (Math.abs(ahead) + Math.abs(aside) + Math.abs(yaw) >= 0.003)
      object.quaternion.multiply(turn.setFromEuler(angles.set(ahead, yaw, -aside, "YXZ")));
    const offset = this.aside?.();
    if (offset?.lengthSq()) {
      transform.position = transform.position.add(offset);
      this.moveAttachments(offset);
    }
    movedNodes.add(object);
    this.isTilted = true;
  }

  undo(): void {
    if (!this.isTilted) return;
    this.root.object.quaternion.copy(this.pose);
    this.root.object.position.copy(this.position);
    movedNodes.add(this.root.object);
    for (const [node, position] of this.attachments)
      if (node.parent === this.model) node.transform.localPosition = position;
    this.attachments.clear();
    this.isTilted = false;
  }

  private moveAttachments(offset: Vector3): void {
    for (const node of this.model.children) {
      if (node === this.body) continue;
      const { transform } = node;
      this.attachments.set(node, transform.localPosition);
      transform.position = transform.position.add(offset);
    }
  }
}
