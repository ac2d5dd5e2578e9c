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

/** Draws a picture through a shader to the whole of another one. See `ScreenDrawing`. */
export class ScreenPass extends Mesh<BufferGeometry, ShaderMaterial> {
  private target: WebGLRenderTarget | null = null;
  private clears = false;

  /** `shader`: as in `ScreenEffect3D`. */
  constructor(shader: string, uniforms: ScreenEffect3D["uniforms"] = {}) {
    const material = new ShaderMaterial({
      vertexShader: VERTEX,
      fragmentShader: `uniform sampler2D picture; varying vec2 vAt;\n${declareUniforms(uniforms)}${shader}
        void main() { gl_FragColor = effect(picture, vAt); }`,
      uniforms: { picture: { value: null }, flip: { value: 1 }, ...shaderUniforms(uniforms) },
      depthTest: false,
      depthWrite: false,
      toneMapped: false,
      // Flipping reverses the triangle's winding.
      side: DoubleSide,
      // The colours are premultiplied.
      blending: CustomBlending,
      blendSrc: OneFactor,
      blendDst: OneMinusSrcAlphaFactor,
    });
    super(triangle, material);
    this.frustumCulled = false;
  }

  /** `clear`: whether to clear the target first. `flip`: whether its first row is the top one. */
  between(from: WebGLRenderTarget, target: WebGLRenderTarget, { clear = false, flip = false } = {}): this {
    this.material.uniforms.picture.value = from.texture;
    this.material.uniforms.flip.value = flip ? -1 : 1;
    this.target = target;
    this.clears = clear;
    return this;
  }

  /** Called by the library. */
  override onBeforeRender(renderer: WebGLRenderer): void {
    renderer.setRenderTarget(this.target);
    if (this.clears) renderer.clear();
  }
}
