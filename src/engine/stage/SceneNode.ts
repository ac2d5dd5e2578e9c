import type { Camera3D } from "../space/Camera3D.ts";
import type { Scene3D } from "../space/Scene3D.ts";
import { Node2D } from "./Node2D.ts";

/** A 3D scene, drawn at this node's place between the 2D nodes, over the whole stage. */
export class SceneNode extends Node2D {
  scene: Scene3D | undefined;
  /** Unset: the scene's own active camera. */
  camera: Camera3D | undefined;
}
