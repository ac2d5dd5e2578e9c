import {
  CustomBlending,
  NoBlending,
  OneFactor,
  type ShaderMaterial,
  type Texture,
  type WebGLRenderTarget,
} from "three";
import { assign } from "../../base/assign.ts";
import { makePicture } from "./makePicture.ts";
import { ScreenPass } from "./ScreenPass.ts";

/** Size of each picture as a divisor of the scene's. */
const DOWNSAMPLING = [4, 8, 16, 32];

/** Keeps what is brighter than most of a night scene. `size`: size of a pixel. */
const BRIGHT_PASS = `vec4 effect(sampler2D picture, vec2 at) {
  vec3 sum = vec3(0.0);
  for (int i = 0; i < 4; i++) {
    vec3 colour = texture2D(picture, at + size * vec2(i < 2 ? -1.0 : 1.0, i % 2 == 0 ? -1.0 : 1.0)).rgb;
    float peak = max(colour.r, max(colour.g, colour.b));
    sum += colour * smoothstep(0.68, 1.05, peak);
  }
  return vec4(sum * 0.25, 1.0);
}`;

const DOWNSAMPLE = `vec4 effect(sampler2D picture, vec2 at) {
  vec4 sum = texture2D(picture, at) * 4.0;
  for (int i = 0; i < 4; i++) sum += texture2D(picture, at + size * vec2(i < 2 ? -1.0 : 1.0, i % 2 == 0 ? -1.0 : 1.0));
  return sum / 8.0;
}`;

const UPSAMPLE = `vec4 effect(sampler2D picture, vec2 at) {
  vec4 sum = vec4(0.0);
  for (int i = 0; i < 4; i++) {
    vec2 side = vec2(i < 2 ? -1.0 : 1.0, i % 2 == 0 ? -1.0 : 1.0);
    sum += texture2D(picture, at + size * side * 0.5) * 2.0 + texture2D(picture, at + size * vec2(side.x + side.y, side.x - side.y) * 0.5);
  }
  return sum / 12.0;
}`;

const makePass = (shader: string, blending: Partial<ShaderMaterial> = { blending: NoBlending }): ScreenPass => {
  const pass = new ScreenPass(shader, { size: [0, 0] });
  assign(pass.material, blending);
  return pass;
};

/** Bloom: downsamples the bright parts of a picture and adds them up again (dual filtering). */
export class Glow {
  private readonly pictures = DOWNSAMPLING.map(() => makePicture());
  private readonly passes = [
    makePass(BRIGHT_PASS),
    ...DOWNSAMPLING.slice(1).map(() => makePass(DOWNSAMPLE)),
    ...DOWNSAMPLING.slice(1).map(() =>
      makePass(UPSAMPLE, { blending: CustomBlending, blendSrc: OneFactor, blendDst: OneFactor }),
    ),
  ];

  /** The scene that the passes are set up for, and its size then. */
  private scene: WebGLRenderTarget | undefined;
  private width = 0;
  private height = 0;

  /** The bloom without the scene. */
  get texture(): Texture {
    return this.pictures[0].texture;
  }

  /** Passes that draw the bloom of a scene. */
  passesFor(scene: WebGLRenderTarget): readonly ScreenPass[] {
    if (scene !== this.scene || scene.width !== this.width || scene.height !== this.height) this.resize(scene);
    return this.passes;
  }

  private resize(scene: WebGLRenderTarget): void {
    const { pictures } = this;
    this.scene = scene;
    this.width = scene.width;
    this.height = scene.height;
    pictures.forEach((picture, i) =>
      picture.setSize(Math.ceil(scene.width / DOWNSAMPLING[i]), Math.ceil(scene.height / DOWNSAMPLING[i])),
    );
    const chain = [scene, ...pictures, ...[...pictures].reverse().slice(1)];
    this.passes.forEach((pass, i) => {
      pass.between(chain[i], chain[i + 1]);
      pass.material.uniforms.size.value = [1 / chain[i].width, 1 / chain[i].height];
    });
  }
}
