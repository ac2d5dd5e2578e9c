import type { Camera3D } from "../space/Camera3D.ts";
import type { Scene3D } from "../space/Scene3D.ts";
import { Node2D } from "./Node2D.ts";

/** Draws a 3D scene over the whole stage, between other 2D nodes. */
export class SceneNode extends Node2D {
  scene: Scene3D | undefined;
  /** Default: the scene's active camera. */
  camera: Camera3D | undefined;
}
