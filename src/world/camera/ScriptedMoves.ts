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
import { Glide } from "./Glide.ts";

/** Most ms that a turn takes, however long the way is, and those that each of its degrees may take: nobody likes to be spun round. */
const TURN_TIME = 600;
const PACE = 10;
/** How quickly it gives way to walls, which it would see from behind, and goes back from them, as a share of a tick. */
const YIELDS = 0.45;
const GOES = 0.06;
/** Degrees of its way round on which it knows walls ahead. */
const AHEAD = 12;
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
    const arm = armTo(transform.position.sub(lookAt));
    /** Share of the arm that walls leave. */
    const room = new Glide(1, YIELDS);
    const end = armTo(position.clone().sub(lookAt));
    const last = arm.yaw + shortTurn(end.yaw - arm.yaw);
    const view = [aim, arm];
    this.views.push(view);
    matchTweens.to(aim, { x: lookAt.x, y: lookAt.y, z: lookAt.z }, Math.min(time, TURN_TIME), { ease: Ease.sineInOut });
    const onStep = () => {
      if (view !== this.views.at(-1)) return;
      const { yaw, length, height } = arm;
      const [place, soon] = [0, AHEAD].map((ahead) => {
        const angle = (yaw + Math.max(-ahead, Math.min(ahead, last - yaw))) / DEGREES;
        return new Vector3(Math.sin(angle) * length, height, Math.cos(angle) * length);
      });
      const free = Math.min(freeWay(lookAt, place), freeWay(lookAt, soon)) / place.length();
      transform.position = lookAt.clone().addScaledVector(place, room.to(free, free < room.value ? YIELDS : GOES));
      transform.rotation = new Quaternion().setFromRotationMatrix(new Matrix4().lookAt(transform.position, aim, UP));
    };
    await new Promise<void>((onDone) => matchTweens.to(arm, { ...end, yaw: last }, time, { ease, onStep, onDone }));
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
