import type { DrawStates } from "./DrawStates.ts";

/** One draw call of a mesh. */
export interface MaterialPass extends DrawStates {
  /**
   * GLSL that defines `vec4 shade(Surface surface)`; colours are as on a screen. Without it the pass has the material's
   * standard shading. `Surface` has `albedo` (texture times colour, vec4), `normal` and `toEye` (unit vectors in view
   * space), `uv` and `position` (in view space). The material's `uniforms` are declared automatically.
   */
  shader?: string;
  /** Draws each pixel only once, so that overlapping limbs don't show through a haze. */
  once?: boolean;
}
