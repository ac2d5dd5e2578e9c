import type { Camera3D } from "../space/Camera3D.ts";
import type { Scene3D } from "../space/Scene3D.ts";

/** A rectangle of the canvas in pixels, from the top left. */
export interface Viewport {
  x: number;
  y: number;
  width: number;
  height: number;
  /** Resolution of scenes with effects, as a share of the viewport's. */
  detail: number;
}

/**
 * Draws 3D scenes into the stage's canvas with its WebGL 2 context. Before `render` the stage binds the target and
 * turns off masks and blending; afterwards it resets its own state. The drawer has to reset its cached state first,
 * clear only the depth, and stay within the viewport.
 */
export interface SceneDrawer {
  /** Called once before the first picture. */
  attach(gl: WebGL2RenderingContext, canvas: HTMLCanvasElement): void;
  /** `camera`: the scene's active camera by default. */
  render(scene: Scene3D, camera: Camera3D | undefined, viewport: Viewport): void;
}
