import { CustomBlending, NoBlending, OneFactor, type ShaderMaterial, type Texture, type WebGLRenderTarget } from "three";
import { makePicture } from "./makePicture.ts";
import { makeScreenMaterial, type ScreenDrawing } from "./ScreenDrawing.ts";

/** Each picture has half the pixels of the one before along both sides; the first a quarter of the scene's. */
const SIZES = [4, 8, 16, 32];

/** What is brighter than most of a night. `size`: pixels of the picture, as shares of it. */
const PICK = `vec4 effect(sampler2D picture, vec2 at) {
  vec3 sum = vec3(0.0);
  for (int i = 0; i < 4; i++) {
    vec3 colour = texture2D(picture, at + size * vec2(i < 2 ? -1.0 : 1.0, i % 2 == 0 ? -1.0 : 1.0)).rgb;
    float peak = max(colour.r, max(colour.g, colour.b));
    sum += colour * smoothstep(0.68, 1.05, peak);
  }
  return vec4(sum * 0.25, 1.0);
}`;

const SHRINK = `vec4 effect(sampler2D picture, vec2 at) {
  vec4 sum = texture2D(picture, at) * 4.0;
  for (int i = 0; i < 4; i++) sum += texture2D(picture, at + size * vec2(i < 2 ? -1.0 : 1.0, i % 2 == 0 ? -1.0 : 1.0));
  return sum / 8.0;
}`;

const WIDEN = `vec4 effect(sampler2D picture, vec2 at) {
  vec4 sum = vec4(0.0);
  for (int i = 0; i < 4; i++) {
    vec2 side = vec2(i < 2 ? -1.0 : 1.0, i % 2 == 0 ? -1.0 : 1.0);
    sum += texture2D(picture, at + size * side * 0.5) * 2.0 + texture2D(picture, at + size * vec2(side.x + side.y, side.x - side.y) * 0.5);
  }
  return sum / 12.0;
}`;

const makePass = (shader: string): ShaderMaterial => {
  const pass = makeScreenMaterial(shader, { size: [0, 0] });
  pass.blending = NoBlending;
  return pass;
};

/** Light that bleeds from what shines into the picture round it: made small, smaller, and summed up again. */
export class Glow {
  private readonly pictures = SIZES.map(() => makePicture());
  private readonly pick = makePass(PICK);
  private readonly shrink = makePass(SHRINK);
  private readonly widen = Object.assign(makePass(WIDEN), { blending: CustomBlending, blendSrc: OneFactor, blendDst: OneFactor });

  constructor(private readonly drawing: ScreenDrawing) {}

  /** The glow alone. */
  get texture(): Texture {
    return this.pictures[0].texture;
  }

  update(scene: WebGLRenderTarget): void {
    this.pictures.forEach((picture, i) =>
      picture.setSize(Math.ceil(scene.width / SIZES[i]), Math.ceil(scene.height / SIZES[i])),
    );
    const [first, ...smaller] = this.pictures;
    this.draw(this.pick, scene, first);
    smaller.forEach((picture, i) => this.draw(this.shrink, this.pictures[i], picture));
    for (let i = smaller.length; i > 0; i--) this.draw(this.widen, this.pictures[i], this.pictures[i - 1]);
  }

  private draw(pass: ShaderMaterial, from: WebGLRenderTarget, to: WebGLRenderTarget): void {
    pass.uniforms.size.value = [1 / from.width, 1 / from.height];
    this.drawing.draw(pass, from.texture, to);
  }
}
