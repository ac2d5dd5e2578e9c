import { Animator3D } from "../../engine/space/Animator3D.ts";
import type { Node3D } from "../../engine/space/Node3D.ts";
import { Vector3 } from "../../engine/space/Vector3.ts";
import { drawnAside } from "../../framework/entity/drawnAside.ts";
import { GeometryUtils } from "../../framework/geometry/GeometryUtils.ts";

/** Ticks from one look at the bones to the next, and the share of the way that is gone in each tick. */
const PAUSE = 10;
const SHARE = 0.06;

/** Share by which it goes along when somebody leans, or reels from a blow. */
const LEAN = 0.3;

/** Where somebody's neck is, from the feet: hunters stoop, runners lean, who sneaks crouches. It follows softly. */
export class Neck {
  readonly at = new Vector3();
  /** Without what keeps the body off walls. */
  private readonly pose = new Vector3();
  private readonly aim = new Vector3();
  private readonly bone: Node3D | undefined;
  private readonly animator: Animator3D | undefined;
  private count = 0;

  /** `height`: metres, for a model without a neck. */
  constructor(
    private readonly model: Node3D,
    public height: number,
  ) {
    this.bone = model.findByName("Bip001 Neck");
    this.animator = GeometryUtils.getComponet(model, Animator3D) ?? undefined;
  }

  /** Called in each tick. At first the model may still have the pose of the match before. */
  follow(): Vector3 {
    const isFirst = this.count === 0;
    if (this.count++ % PAUSE === 0) this.look();
    this.pose.lerp(this.aim, isFirst ? 1 : SHARE);
    return this.at.copy(this.pose).add(drawnAside(this.animator));
  }

  private look(): void {
    this.animator?.show();
    if (!this.bone) return void this.aim.set(0, this.height, 0);
    const { x, y, z } = this.bone.transform.position.sub(this.model.transform.position).sub(drawnAside(this.animator));
    this.aim.set(x * LEAN, y, z * LEAN);
  }
}
