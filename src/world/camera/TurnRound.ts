import { fixedVector } from "../../engine/space/fixedVector.ts";
import type { Node3D } from "../../engine/space/Node3D.ts";
import type { Vector3 } from "../../engine/space/Vector3.ts";
import type { Node2D } from "../../engine/stage/Node2D.ts";
import { fingerPixels } from "./cameraPresets.ts";
import { FingerDrag } from "./FingerDrag.ts";
import { freeWay } from "./freeWay.ts";

const UP = fixedVector(0, 1, 0);
/** Metres from the middle that walls have to leave: nobody wants to look from nearer. */
const LEAST = 1.6;

/** Lets a finger that drags on an area lead a camera round a place, as far as there is room: who works there wants to see who comes. */
export class TurnRound {
  private readonly drag: FingerDrag;
  /** A finger has. */
  hasTurned = false;
  /** From the middle to the camera, in the open. */
  private readonly arm: Vector3;

  constructor(
    private readonly camera: Node3D,
    private readonly middle: Vector3,
    area: Node2D,
  ) {
    this.arm = camera.transform.position.sub(middle);
    this.drag = new FingerDrag(area, { onMove: (dx) => this.turn(-dx / fingerPixels.yaw) });
  }

  end(): void {
    this.drag.end();
  }

  /** Degrees to the left. */
  private turn(degrees: number): void {
    const { camera, middle, arm } = this;
    const turned = arm.clone().applyAxisAngle(UP, (degrees * Math.PI) / 180);
    const free = freeWay(middle, turned);
    if (free < LEAST) return;
    this.hasTurned = true;
    arm.copy(turned);
    const { x, y, z } = camera.transform.rotationEuler;
    camera.transform.position = turned.setLength(free).add(middle);
    camera.transform.rotationEuler = { x, y: y + degrees, z };
  }
}
