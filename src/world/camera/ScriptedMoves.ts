import type { Node3D } from "../../engine/space/Node3D.ts";
import { Quaternion } from "../../engine/space/Quaternion.ts";
import { Vector3 } from "../../engine/space/Vector3.ts";
import type { EaseCurve } from "../../engine/time/Ease.ts";
import { matchTweens } from "../../engine/time/matchTweens.ts";

/** Share of the way to its aim that a view turns in each tick. */
const VIEW_SHARE = 0.1;

/** Leads the camera to fixed places. A later move takes it away from an earlier one. */
export class ScriptedMoves {
  /** Where the camera stood when it was marked. */
  readonly markedPosition = new Vector3();
  readonly markedRotation = new Quaternion();
  /** Where moves have come to; the newest last. */
  private places: Vector3[] = [];

  constructor(private readonly owner: { readonly camera: Node3D }) {}

  mark(): void {
    const { position, rotation } = this.owner.camera.transform;
    this.markedPosition.copy(position);
    this.markedRotation.copy(rotation);
  }

  /** Never ends when it is stopped. */
  async move({ x, y, z }: Vector3, rotation: Quaternion, time: number, ease: EaseCurve): Promise<void> {
    const aim = rotation.clone();
    const place = this.owner.camera.transform.position;
    this.places.push(place);
    const onStep = () => place === this.places.at(-1) && this.show(place, aim);
    await new Promise<void>((onDone) => matchTweens.to(place, { x, y, z }, time, { ease, onStep, onDone }));
  }

  stop(): void {
    for (const place of this.places.splice(0)) matchTweens.stopAll(place);
  }

  private show(place: Vector3, aim: Quaternion): void {
    const { transform } = this.owner.camera;
    transform.rotation = transform.rotation.slerp(aim, VIEW_SHARE);
    transform.position = place;
  }
}
