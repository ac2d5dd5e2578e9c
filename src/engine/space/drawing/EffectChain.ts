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
  SRGBColorSpace,
  type WebGLRenderer,
  WebGLRenderTarget,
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

const PLAIN = "vec4 effect(sampler2D picture, vec2 at) { return texture2D(picture, at); }";

const materials = new WeakMap<ScreenEffect3D, ShaderMaterial>();

function makeMaterial(shader: string, uniforms: ScreenEffect3D["uniforms"] = {}): ShaderMaterial {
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

/** A picture that holds colours as they are on the screen. */
function makePicture(): WebGLRenderTarget {
  const target = new WebGLRenderTarget(1, 1, { colorSpace: SRGBColorSpace, internalFormat: "RGBA8" });
  return Object.assign(target, { isXRRenderTarget: true });
}

/** Draws a scene's picture through the camera's effects. */
export class EffectChain {
  /** Where the scene is drawn first. */
  picture = makePicture();
  private other = makePicture();
  private readonly triangle = new Mesh(new BufferGeometry());
  private readonly plain = makeMaterial(PLAIN);
  private readonly camera = new Camera();

  constructor(private readonly renderer: WebGLRenderer) {
    const corners = new BufferAttribute(new Float32Array([-1, -1, 0, 3, -1, 0, -1, 3, 0]), 3);
    this.triangle.geometry.setAttribute("position", corners);
    this.triangle.frustumCulled = false;
  }

  resize(width: number, height: number): void {
    this.picture.setSize(width, height);
    this.other.setSize(width, height);
  }

  /** `flip` when the target's first row is the top one. */
  finish(effects: readonly ScreenEffect3D[], target: WebGLRenderTarget, flip: boolean): void {
    effects.slice(0, -1).forEach((effect) => {
      this.renderer.setRenderTarget(this.other);
      this.renderer.clear();
      this.draw(this.materialOf(effect), false);
      [this.picture, this.other] = [this.other, this.picture];
    });
    const last = effects.at(-1);
    this.renderer.setRenderTarget(target);
    this.draw(last ? this.materialOf(last) : this.plain, flip);
  }

  private materialOf(effect: ScreenEffect3D): ShaderMaterial {
    let material = materials.get(effect);
    if (!material) materials.set(effect, (material = makeMaterial(effect.shader, effect.uniforms)));
    effect.onRender();
    for (const [name, value] of Object.entries(effect.uniforms)) material.uniforms[name].value = value;
    return material;
  }

  private draw(material: ShaderMaterial, flip: boolean): void {
    material.uniforms.picture.value = this.picture.texture;
    material.uniforms.flip.value = flip ? -1 : 1;
    this.triangle.material = material;
    this.renderer.render(this.triangle, this.camera);
  }
}
