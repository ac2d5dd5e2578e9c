import { Animator3D } from "../../engine/space/Animator3D.ts";
import type { Node3D } from "../../engine/space/Node3D.ts";
import { GeometryUtils } from "../../framework/geometry/GeometryUtils.ts";
import { Vector3 } from "../../engine/space/Vector3.ts";
import { wallHit } from "./wallHit.ts";

/** Ticks from one look at the bones to the next, and the share of the way that is gone in each tick. */
const PAUSE = 3;
const SHARE = 0.12;

/** Metres that it keeps off walls. */
const BODY = 0.25;

const way = new Vector3();

/** Where somebody's neck is, from the feet: hunters stoop, runners lean, who sneaks crouches. It follows softly. */
export class Neck {
  readonly at = new Vector3();
  private readonly aim = new Vector3();
  private readonly bone: Node3D | undefined;
  private readonly animator: Animator3D | undefined;
  private count = 0;

  /** `height`: metres, for a model without a neck. */
  constructor(
    private readonly model: Node3D,
    height: number,
  ) {
    this.bone = model.findByName("Bip001 Neck");
    this.animator = GeometryUtils.getComponet(model, Animator3D) ?? undefined;
    this.aim.set(0, height, 0);
    this.look();
    this.at.copy(this.aim);
  }

  /** Called in each tick. */
  follow(): Vector3 {
    if (this.count++ % PAUSE === 0) this.look();
    return this.at.lerp(this.aim, SHARE);
  }

  private look(): void {
    if (!this.bone) return;
    this.animator?.show();
    const feet = this.model.transform.position;
    const { aim } = this;
    aim.copy(this.bone.transform.position).sub(feet);
    feet.y += aim.y;
    way.set(aim.x, 0, aim.z);
    const length = way.length();
    const { succeeded, point } = wallHit(feet, way, length + BODY);
    if (succeeded) way.setLength(Math.max(0.001, point.distanceTo(feet) - BODY));
    aim.set(way.x, aim.y, way.z);
  }
}
