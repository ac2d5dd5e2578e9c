import { Matrix4, Ray } from "three";
import { Vector3 } from "../../src/engine/space/Vector3.ts";
import type { Match } from "../../src/world/Match.ts";

/** Width by height, of a phone. */
const ASPECT = 844 / 390;
/** Metres from the middle of a body to its outline. */
const OUTLINE = 0.2;

/** Shares of half the picture's width and height. */
const COLUMNS = [-0.95, -0.75, -0.55, -0.35, -0.15, 0.15, 0.35, 0.55, 0.75, 0.95];
const ROWS = [-0.6, 0, 0.6];

const ray = new Ray();
const passed = new Vector3();

/** Where things are in the player's picture at this moment. */
export class Picture {
  readonly eye: Vector3;
  private readonly intoCamera: Matrix4;
  private readonly outOfCamera: Matrix4;
  private readonly height: number;

  constructor({ mapMgr: { camera } }: Match) {
    this.eye = camera.transform.position;
    this.outOfCamera = new Matrix4().copy(camera.transform.worldMatrix);
    this.intoCamera = this.outOfCamera.clone().invert();
    this.height = Math.tan((camera.fieldOfView * Math.PI) / 360);
  }

  /** From -1 to 1 across the picture, and up; undefined for what is behind it. */
  placeOf(point: Vector3): [x: number, y: number] | undefined {
    const { x, y, z } = point.clone().applyMatrix4(this.intoCamera);
    return z < 0 ? [-x / z / this.height / ASPECT, -y / z / this.height] : undefined;
  }

  /** All over the picture, so many metres from the camera. */
  places(metres: number): Vector3[] {
    return COLUMNS.flatMap((x) =>
      ROWS.map((y) =>
        new Vector3(x * this.height * ASPECT, y * this.height, -1).setLength(metres).applyMatrix4(this.outOfCamera),
      ),
    );
  }

  holds(point: Vector3): boolean {
    return this.placeOf(point)?.every((place) => Math.abs(place) < 1) ?? false;
  }

  /** Whether the player's own body is before a place. `spine`: from its head down. */
  isBehind(spine: readonly Vector3[], point: Vector3): boolean {
    ray.origin.copy(this.eye);
    const length = ray.direction.copy(point).sub(this.eye).length();
    ray.direction.divideScalar(length || 1);
    return spine.slice(1).some((low, i) => {
      const isNear = ray.distanceSqToSegment(low, spine[i], passed) < OUTLINE ** 2;
      return isNear && passed.distanceTo(this.eye) < length;
    });
  }
}
