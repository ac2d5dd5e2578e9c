import { assign } from "../../engine/base/assign.ts";
import { fixedVector } from "../../engine/space/fixedVector.ts";
import { Matrix4 } from "../../engine/space/Matrix4.ts";
import { Node3D } from "../../engine/space/Node3D.ts";
import { Quaternion } from "../../engine/space/Quaternion.ts";
import { Vector3 } from "../../engine/space/Vector3.ts";
import { Ease, type EaseCurve } from "../../engine/time/Ease.ts";
import { matchTweens } from "../../engine/time/matchTweens.ts";
import { shortTurn } from "../../framework/geometry/shortTurn.ts";
import type { View } from "./arriveFrom.ts";

/** Most ms that a turn takes, however long the way is, and those that each of its degrees may take: nobody likes to be spun round. */
const TURN_TIME = 600;
const PACE = 10;
const UP = fixedVector(0, 1, 0);

/** Leads the camera to fixed places. A later move takes it away from an earlier one. */
export class ScriptedMoves {
  /** Where the camera comes back to. */
  readonly markedPosition = new Vector3();
  readonly markedRotation = new Quaternion();
  /** What moves have come to; the newest last. */
  private views: (View & { aim?: Vector3 })[] = [];
  private readonly probe = new Node3D("probe");

  constructor(private readonly owner: { readonly camera: Node3D }) {}

  /** `angles`: degrees. */
  mark(position: Vector3, angles: Vector3): void {
    const { transform } = this.probe;
    transform.rotationEuler = angles;
    this.markedPosition.copy(position);
    this.markedRotation.copy(transform.rotation);
  }

  /** The view turns evenly, and keeps its horizon level. Never ends when it is stopped. */
  async move({ x, y, z }: Vector3, rotation: Quaternion, time: number, ease: EaseCurve): Promise<void> {
    const { transform } = this.owner.camera;
    const view = { position: transform.position, rotationEuler: transform.rotationEuler };
    this.views.push(view);
    const turned = this.turnFrom(view.rotationEuler, rotation);
    const turnTime = Math.max(TURN_TIME, Math.abs(turned.y - view.rotationEuler.y) * PACE);
    matchTweens.to(view.rotationEuler, turned, Math.min(time, turnTime), { ease: Ease.sineInOut });
    const onStep = () => view === this.views.at(-1) && assign(transform, view);
    await new Promise<void>((onDone) => matchTweens.to(view.position, { x, y, z }, time, { ease, onStep, onDone }));
  }

  /** The same, with the eyes on a place all the way: it would leave the picture else, where the camera goes round it. */
  async moveRound(lookAt: Vector3, position: Vector3, time: number, ease: EaseCurve): Promise<void> {
    const { transform } = this.owner.camera;
    const aim = transform.forward.multiplyScalar(transform.position.distanceTo(lookAt)).add(transform.position);
    const view = { position: transform.position, rotationEuler: transform.rotationEuler, aim };
    this.views.push(view);
    matchTweens.to(aim, { x: lookAt.x, y: lookAt.y, z: lookAt.z }, Math.min(time, TURN_TIME), { ease: Ease.sineInOut });
    const onStep = () => {
      if (view !== this.views.at(-1)) return;
      transform.position = view.position;
      transform.rotation = new Quaternion().setFromRotationMatrix(new Matrix4().lookAt(view.position, aim, UP));
    };
    const { x, y, z } = position;
    await new Promise<void>((onDone) => matchTweens.to(view.position, { x, y, z }, time, { ease, onStep, onDone }));
  }

  stop(): void {
    for (const { position, rotationEuler, aim } of this.views.splice(0)) {
      matchTweens.stopAll(position);
      matchTweens.stopAll(rotationEuler);
      if (aim) matchTweens.stopAll(aim);
    }
  }

  /** The angles of a rotation, the short way round. */
  private turnFrom(from: Vector3, rotation: Quaternion): { x: number; y: number; z: number } {
    const { transform } = this.probe;
    transform.rotation = rotation;
    const { x, y, z } = transform.rotationEuler;
    return { x, y: from.y + shortTurn(y - from.y), z };
  }
}
