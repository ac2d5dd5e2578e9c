import { PerspectiveCamera, Vector3, type Vector4, type Vector3Like } from "three";
import { stage } from "../stage/stage.ts";
import { Node3D } from "./Node3D.ts";
import type { Scene3D } from "./Scene3D.ts";
import type { ScreenEffect3D } from "./ScreenEffect3D.ts";

/** "depth" keeps the 2D picture behind the scene; "colour" covers it. */
export type ClearFlag = "depth" | "colour";

/** Looks along `forward`. The camera that was enabled last draws the scene. */
export class Camera3D extends Node3D {
  declare readonly object: PerspectiveCamera;
  clearFlag: ClearFlag = "depth";
  /** RGB from 0 to 1, as on a screen. */
  clearColor = new Vector3();
  /** Feet and head of up to two figures; bodies in front of them become transparent. The first figure is the player. */
  shown: readonly Vector3[] = [];
  /** Applied to the finished picture in this order. */
  effects: ScreenEffect3D[] = [];

  constructor(name = "") {
    super(name, new PerspectiveCamera(50, 1, 0.1, 200));
  }

  /** Vertical angle in degrees. */
  get fieldOfView(): number {
    return this.object.fov;
  }

  set fieldOfView(value: number) {
    this.object.fov = value;
  }

  get nearPlane(): number {
    return this.object.near;
  }

  set nearPlane(value: number) {
    this.object.near = value;
  }

  get farPlane(): number {
    return this.object.far;
  }

  set farPlane(value: number) {
    this.object.far = value;
  }

  /** In pixels of the page. */
  get viewportWidth(): number {
    return stage.width * stage.clientScaleX;
  }

  get viewportHeight(): number {
    return stage.height * stage.clientScaleY;
  }

  /** Projects a point: x and y in pixels of the page, z the depth from 0 to 1, w positive in front of the camera. */
  project(point: Vector3Like, out: Vector4): Vector4 {
    const { object, viewportWidth, viewportHeight } = this;
    object.aspect = viewportWidth / viewportHeight;
    object.updateProjectionMatrix();
    out
      .set(point.x, point.y, point.z, 1)
      .applyMatrix4(this.transform.worldMatrix.invert())
      .applyMatrix4(object.projectionMatrix);
    const { x, y, z, w } = out;
    return out.set(((x / w + 1) / 2) * viewportWidth, ((1 - y / w) / 2) * viewportHeight, (z / w + 1) / 2, w);
  }

  protected override sceneChanged(before: Scene3D | undefined): void {
    before?.cameras.delete(this);
    this.scene?.cameras.add(this);
  }
}
