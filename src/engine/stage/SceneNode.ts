import { Node2D } from "./Node2D.ts";

/** A 3D scene, drawn at this node's place between the 2D nodes, over the whole stage. */
export class SceneNode extends Node2D {
  scene: object | undefined;
  /** Unset: the scene's own active camera. */
  camera: object | undefined;
}
