import { Matrix4, Ray } from "three";
import { Vector3 } from "../../src/engine/space/Vector3.ts";
import type { Match } from "../../src/world/Match.ts";

/** Aspect ratio of a phone. */
const ASPECT = 844 / 390;
/** Radius of a body, in metres. */
const OUTLINE = 0.2;

/** Columns of a grid on the picture, as shares of half its width. */
const COLUMNS = [-0.95, -0.75, -0.55, -0.35, -0.15, 0.15, 0.35, 0.55, 0.75, 0.95];
/** Rows of that grid, as shares of half the picture's height. */
const ROWS = [-0.6, 0, 0.6];

const ray = new Ray();
const passed = new Vector3();

/** Tells where things are in the player's present picture. */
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

  /** Place in the picture: from -1 to 1, to the right and up. Undefined for points behind the camera. */
  placeOf(point: Vector3): [x: number, y: number] | undefined {
    const { x, y, z } = point.clone().applyMatrix4(this.intoCamera);
    return z < 0 ? [-x / z / this.height / ASPECT, -y / z / this.height] : undefined;
  }

  /** Points all over the picture, at a distance from the camera in metres. */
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

  /** Whether a body hides a point. `spine`: points from its head down. */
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
