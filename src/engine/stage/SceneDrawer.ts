import type { Camera3D } from "../space/Camera3D.ts";
import type { Scene3D } from "../space/Scene3D.ts";

/** A rectangle of the picture, in its pixels, from the top left. */
export interface Viewport {
  x: number;
  y: number;
  width: number;
  height: number;
  /** The share of its pixels, along a side, that a scene with effects is drawn with before it is stretched: less is quicker. */
  detail: number;
}

/**
 * Draws 3D scenes into the stage's picture. The stage owns the canvas and its WebGL 2 context. Before each call of
 * `render` the target is bound, masks and 2D blending are off; after it the stage resets all its own state, so the
 * drawer may leave the context as it likes. The drawer must forget its own cached state first (three.js:
 * `resetState()`), clear depth but never colour, and keep within the viewport.
 */
export interface SceneDrawer {
  /** Called once, before anything is drawn. */
  attach(gl: WebGL2RenderingContext, canvas: HTMLCanvasElement): void;
  /** Without a camera the scene's own active one is meant. */
  render(scene: Scene3D, camera: Camera3D | undefined, viewport: Viewport): void;
}
