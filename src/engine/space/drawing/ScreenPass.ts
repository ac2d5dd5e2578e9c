import {
  BufferAttribute,
  BufferGeometry,
  CustomBlending,
  DoubleSide,
  Mesh,
  OneFactor,
  OneMinusSrcAlphaFactor,
  ShaderMaterial,
  type WebGLRenderer,
  type WebGLRenderTarget,
} from "three";
import type { ScreenEffect3D } from "../ScreenEffect3D.ts";
import { declareUniforms } from "./shaderPass.ts";
import { shaderUniforms } from "./shaderUniforms.ts";

const VERTEX = `
uniform float flip;
varying vec2 vAt;
void main() {
  vAt = position.xy * 0.5 + 0.5;
  gl_Position = vec4(position.x, position.y * flip, 0.0, 1.0);
}`;

const triangle = new BufferGeometry().setAttribute(
  "position",
  new BufferAttribute(new Float32Array([-1, -1, 0, 3, -1, 0, -1, 3, 0]), 3),
);

/** Draws a picture through a shader, over the whole of another. `ScreenDrawing` does it. */
export class ScreenPass extends Mesh<BufferGeometry, ShaderMaterial> {
  private to: WebGLRenderTarget | null = null;
  private clears = false;

  /** The shader defines `vec4 effect(sampler2D picture, vec2 at)`, as `ScreenEffect3D` says. */
  constructor(shader: string, uniforms: ScreenEffect3D["uniforms"] = {}) {
    const material = new ShaderMaterial({
      vertexShader: VERTEX,
      fragmentShader: `uniform sampler2D picture; varying vec2 vAt;\n${declareUniforms(uniforms)}${shader}
        void main() { gl_FragColor = effect(picture, vAt); }`,
      uniforms: { picture: { value: null }, flip: { value: 1 }, ...shaderUniforms(uniforms) },
      depthTest: false,
      depthWrite: false,
      toneMapped: false,
      // Flipping turns the triangle round.
      side: DoubleSide,
      // The picture's colours hold its opacity already.
      blending: CustomBlending,
      blendSrc: OneFactor,
      blendDst: OneMinusSrcAlphaFactor,
    });
    super(triangle, material);
    this.frustumCulled = false;
  }

  /** `clear`: else what the target holds stays below. `flip` when its first row is the top one. */
  between(from: WebGLRenderTarget, to: WebGLRenderTarget, { clear = false, flip = false } = {}): this {
    this.material.uniforms.picture.value = from.texture;
    this.material.uniforms.flip.value = flip ? -1 : 1;
    this.to = to;
    this.clears = clear;
    return this;
  }

  /** The library calls it. */
  override onBeforeRender(renderer: WebGLRenderer): void {
    renderer.setRenderTarget(this.to);
    if (this.clears) renderer.clear();
  }
}
