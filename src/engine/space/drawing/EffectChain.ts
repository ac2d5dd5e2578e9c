import type { ShaderMaterial, WebGLRenderer, WebGLRenderTarget } from "three";
import type { SceneGrade } from "../SceneGrade.ts";
import type { ScreenEffect3D } from "../ScreenEffect3D.ts";
import { Glow } from "./Glow.ts";
import { Grade } from "./Grade.ts";
import { makePicture } from "./makePicture.ts";
import { makeScreenMaterial, ScreenDrawing } from "./ScreenDrawing.ts";

const PLAIN = "vec4 effect(sampler2D picture, vec2 at) { return texture2D(picture, at); }";

const grades = new WeakMap<SceneGrade, Grade>();
const materials = new WeakMap<ScreenEffect3D, ShaderMaterial>();

/** Draws a scene's picture through the camera's effects. */
export class EffectChain {
  /** Where the scene is drawn first. */
  picture = makePicture(true);
  private other = makePicture(true);
  private readonly plain = makeScreenMaterial(PLAIN);
  private readonly drawing: ScreenDrawing;
  private readonly glow: Glow;

  constructor(private readonly renderer: WebGLRenderer) {
    this.drawing = new ScreenDrawing(renderer);
    this.glow = new Glow(this.drawing);
  }

  resize(width: number, height: number): void {
    this.picture.setSize(width, height);
    this.other.setSize(width, height);
  }

  /** The effect that grades what `picture` holds now. */
  gradeOf(look: SceneGrade, withGlow: boolean): ScreenEffect3D {
    let grade = grades.get(look);
    if (!grade) grades.set(look, (grade = new Grade(look, this.glow.texture)));
    grade.uniforms.glow = withGlow ? look.glow : 0;
    if (withGlow) this.glow.update(this.picture);
    return grade;
  }

  /** `flip` when the target's first row is the top one. */
  finish(effects: readonly ScreenEffect3D[], target: WebGLRenderTarget, flip: boolean): void {
    effects.slice(0, -1).forEach((effect) => {
      const material = this.materialOf(effect);
      this.renderer.setRenderTarget(this.other);
      this.renderer.clear();
      this.drawing.draw(material, this.picture.texture, this.other);
      [this.picture, this.other] = [this.other, this.picture];
    });
    const last = effects.at(-1);
    this.drawing.draw(last ? this.materialOf(last) : this.plain, this.picture.texture, target, flip);
  }

  private materialOf(effect: ScreenEffect3D): ShaderMaterial {
    let material = materials.get(effect);
    if (!material) materials.set(effect, (material = makeScreenMaterial(effect.shader, effect.uniforms)));
    effect.onRender();
    for (const [name, value] of Object.entries(effect.uniforms)) material.uniforms[name].value = value;
    return material;
  }
}
