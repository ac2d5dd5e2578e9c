import { assign } from "../../engine/base/assign.ts";
import { fixedVector } from "../../engine/space/fixedVector.ts";
import { Matrix4 } from "../../engine/space/Matrix4.ts";
import { Node3D } from "../../engine/space/Node3D.ts";
import { Quaternion } from "../../engine/space/Quaternion.ts";
import { Vector3 } from "../../engine/space/Vector3.ts";
import { Ease, type EaseCurve } from "../../engine/time/Ease.ts";
import { matchTweens } from "../../engine/time/matchTweens.ts";
import { shortTurn } from "../../framework/geometry/shortTurn.ts";
import { freeWay } from "./freeWay.ts";

/** Most ms that a turn takes, however long the way is, and those that each of its degrees may take: nobody likes to be spun round. */
const TURN_TIME = 600;
const PACE = 10;
const UP = fixedVector(0, 1, 0);
const DEGREES = 180 / Math.PI;

/** Its heading in degrees, and metres along the floor and up. */
const armTo = ({ x, y, z }: Vector3) => ({ yaw: Math.atan2(x, z) * DEGREES, length: Math.hypot(x, z), height: y });

/** Leads the camera to fixed places. A later move takes it away from an earlier one. */
export class ScriptedMoves {
  /** Where the camera comes back to. */
  readonly markedPosition = new Vector3();
  readonly markedRotation = new Quaternion();
  /** What moves have come to, each in parts; the newest last. */
  private readonly views: (readonly object[])[] = [];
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
    const parts = [view.position, view.rotationEuler];
    this.views.push(parts);
    const turned = this.turnFrom(view.rotationEuler, rotation);
    const turnTime = Math.max(TURN_TIME, Math.abs(turned.y - view.rotationEuler.y) * PACE);
    matchTweens.to(view.rotationEuler, turned, Math.min(time, turnTime), { ease: Ease.sineInOut });
    const onStep = () => parts === this.views.at(-1) && assign(transform, view);
    await new Promise<void>((onDone) => matchTweens.to(view.position, { x, y, z }, time, { ease, onStep, onDone }));
  }

  /** Goes round a place, with the eyes on it: the straight way may lead through whom it followed. */
  async moveRound(lookAt: Vector3, position: Vector3, time: number, ease: EaseCurve): Promise<void> {
    const { transform } = this.owner.camera;
    const aim = transform.forward.multiplyScalar(transform.position.distanceTo(lookAt)).add(transform.position);
    /** `seen`: from 0 to 1 while it comes to where no wall stands between. */
    const arm = { ...armTo(transform.position.sub(lookAt)), seen: 0 };
    const end = armTo(position.clone().sub(lookAt));
    const view = [aim, arm];
    this.views.push(view);
    matchTweens.to(aim, { x: lookAt.x, y: lookAt.y, z: lookAt.z }, Math.min(time, TURN_TIME), { ease: Ease.sineInOut });
    const onStep = () => {
      if (view !== this.views.at(-1)) return;
      const { yaw, length, height, seen } = arm;
      const place = new Vector3(Math.sin(yaw / DEGREES) * length, height, Math.cos(yaw / DEGREES) * length);
      const free = freeWay(lookAt, place) / place.length();
      transform.position = lookAt.clone().addScaledVector(place, 1 + (free - 1) * seen);
      transform.rotation = new Quaternion().setFromRotationMatrix(new Matrix4().lookAt(transform.position, aim, UP));
    };
    await new Promise<void>((onDone) => matchTweens.to(arm, { ...end, seen: 1, yaw: arm.yaw + shortTurn(end.yaw - arm.yaw) }, time, { ease, onStep, onDone }));
  }

  stop(): void {
    for (const part of this.views.splice(0).flat()) matchTweens.stopAll(part);
  }

  /** The angles of a rotation, the short way round. */
  private turnFrom(from: Vector3, rotation: Quaternion): { x: number; y: number; z: number } {
    const { transform } = this.probe;
    transform.rotation = rotation;
    const { x, y, z } = transform.rotationEuler;
    return { x, y: from.y + shortTurn(y - from.y), z };
  }
}
