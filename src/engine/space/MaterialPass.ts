import type { DrawStates } from "./DrawStates.ts";

/** One drawing of a mesh. */
export interface MaterialPass extends DrawStates {
  /**
   * The text of `vec4 shade(Surface surface)` in the shading language, with what it needs above it; colours are as
   * on a screen. Without it the pass has the material's ordinary look. `Surface` holds `albedo` (texture times
   * colour, vec4), `normal` and `toEye` (unit vectors in view space), `uv` and `position` (in view space).
   * Values from the material's `uniforms` are declared by themselves.
   */
  shader?: string;
  /** Covers each pixel once, though a body has limbs before and behind it: else a haze would show them all. */
  once?: boolean;
}
