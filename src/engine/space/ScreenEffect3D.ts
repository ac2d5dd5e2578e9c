import type { Texture } from "three";

export type UniformValue = number | readonly number[] | Texture | { x: number; y: number };

/**
 * Changes a camera's finished picture. The GLSL defines `vec4 effect(sampler2D picture, vec2 at)`, with `at` from (0,
 * 0) at the bottom left to (1, 1). Its `uniforms` are declared automatically; all names must exist when it is first
 * drawn.
 */
export class ScreenEffect3D {
  readonly uniforms: Record<string, UniformValue> = {};

  constructor(readonly shader: string) {}

  /** Called before each picture. */
  onRender(): void {}
}
