import {
  BufferAttribute,
  BufferGeometry,
  Camera,
  CustomBlending,
  DoubleSide,
  Mesh,
  OneFactor,
  OneMinusSrcAlphaFactor,
  ShaderMaterial,
  type Texture,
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

/** For a shader that defines `vec4 effect(sampler2D picture, vec2 at)`, as `ScreenEffect3D` says. */
export function makeScreenMaterial(shader: string, uniforms: ScreenEffect3D["uniforms"] = {}): ShaderMaterial {
  return new ShaderMaterial({
    vertexShader: VERTEX,
    fragmentShader: `uniform sampler2D picture; varying vec2 vAt;\n${declareUniforms(uniforms)}${shader}
      void main() { gl_FragColor = effect(picture, vAt); }`,
    uniforms: {
      picture: { value: null },
      flip: { value: 1 },
      ...shaderUniforms(uniforms),
    },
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
}

/** Draws pictures through shaders, each over the whole of its target. */
export class ScreenDrawing {
  private readonly triangle = new Mesh(new BufferGeometry());
  private readonly camera = new Camera();

  constructor(readonly renderer: WebGLRenderer) {
    const corners = new BufferAttribute(new Float32Array([-1, -1, 0, 3, -1, 0, -1, 3, 0]), 3);
    this.triangle.geometry.setAttribute("position", corners);
    this.triangle.frustumCulled = false;
  }

  /** `flip` when the target's first row is the top one. What the target holds stays below. */
  draw(material: ShaderMaterial, picture: Texture, target: WebGLRenderTarget, flip = false): void {
    this.renderer.setRenderTarget(target);
    material.uniforms.picture.value = picture;
    material.uniforms.flip.value = flip ? -1 : 1;
    this.triangle.material = material;
    this.renderer.render(this.triangle, this.camera);
  }
}
