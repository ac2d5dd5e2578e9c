import { PerspectiveCamera, Vector3, type Vector4, type Vector3Like } from "three";
import { stage } from "../stage/stage.ts";
import { Node3D } from "./Node3D.ts";
import type { Scene3D } from "./Scene3D.ts";
import type { ScreenEffect3D } from "./ScreenEffect3D.ts";

/** "depth" keeps the 2D picture below the scene; "colour" covers it. */
export type ClearFlag = "depth" | "colour";

/** Looks along its `forward`. The scene is seen through the camera that was turned on last. */
export class Camera3D extends Node3D {
  declare readonly object: PerspectiveCamera;
  clearFlag: ClearFlag = "depth";
  /** As on a screen, 0 to 1. */
  clearColor = new Vector3();
  /** Feet and head, by turns, of up to two figures: what thins out does so round them. The first is the player's. */
  shown: readonly Vector3[] = [];
  /** Applied to the finished picture, in this order. */
  effects: ScreenEffect3D[] = [];

  constructor(name = "") {
    super(name, new PerspectiveCamera(50, 1, 0.1, 200));
  }

  /** Vertical, in degrees. */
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

  /** Pixels of the page. */
  get viewportWidth(): number {
    return stage.width * stage.clientScaleX;
  }

  get viewportHeight(): number {
    return stage.height * stage.clientScaleY;
  }

  /** x and y in pixels of the page from the stage's top left, z the depth from 0 to 1, w above 0 when the point lies in front. */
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
