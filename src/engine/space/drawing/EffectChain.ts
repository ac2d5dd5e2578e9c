import { Camera, Scene, type WebGLRenderer, type WebGLRenderTarget } from "three";
import type { SceneGrade } from "../SceneGrade.ts";
import type { ScreenEffect3D } from "../ScreenEffect3D.ts";
import { Glow } from "./Glow.ts";
import { Grade } from "./Grade.ts";
import { ScreenPass } from "./ScreenPass.ts";
import { makePicture } from "./makePicture.ts";

/** Draws several screen passes in a single call of the renderer, which is faster than one by one. */
class ScreenDrawing {
  private readonly scene = new Scene();
  private readonly camera = new Camera();

  constructor(private readonly renderer: WebGLRenderer) {
    this.scene.matrixWorldAutoUpdate = false;
    this.camera.matrixWorldAutoUpdate = false;
  }

  /** Draws the passes in order. Each may occur once. */
  draw(passes: ScreenPass[]): void {
    passes.forEach((pass, i) => (pass.renderOrder = i));
    this.scene.children = passes;
    this.renderer.render(this.scene, this.camera);
  }
}

const COPY_SHADER = "vec4 effect(sampler2D picture, vec2 at) { return texture2D(picture, at); }";

const grades = new WeakMap<SceneGrade, Grade>();
const passes = new WeakMap<ScreenEffect3D, ScreenPass>();

function passOf(effect: ScreenEffect3D): ScreenPass {
  let pass = passes.get(effect);
  if (!pass) passes.set(effect, (pass = new ScreenPass(effect.shader, effect.uniforms)));
  effect.onRender();
  for (const name in effect.uniforms) pass.material.uniforms[name].value = effect.uniforms[name];
  return pass;
}

/** Applies the effects of a camera to its picture. */
export class EffectChain {
  /** Target for the scene itself. */
  readonly picture = makePicture(true);
  private readonly other = makePicture();
  private readonly plain = new ScreenPass(COPY_SHADER);
  private readonly drawing: ScreenDrawing;
  private readonly glow = new Glow();

  constructor(renderer: WebGLRenderer) {
    this.drawing = new ScreenDrawing(renderer);
  }

  resize(width: number, height: number): void {
    this.picture.setSize(width, height);
    this.other.setSize(width, height);
  }

  /**
   * Draws the picture to `target`. `settings`: colour grading, applied first. `flip`: whether the target's first row is
   * the top one.
   */
  finish(
    effects: readonly ScreenEffect3D[],
    target: WebGLRenderTarget,
    flip: boolean,
    settings?: SceneGrade,
    withGlow = false,
  ): void {
    const row = [...(settings ? [this.gradeOf(settings, withGlow)] : []), ...effects].map(passOf);
    if (!row.length) row.push(this.plain);
    let [from, free] = [this.picture, this.other];
    row.forEach((pass, i) => {
      const isLast = i === row.length - 1;
      pass.between(from, isLast ? target : free, { clear: !isLast, flip: isLast && flip });
      [from, free] = [free, from];
    });
    this.drawing.draw(settings && withGlow ? [...this.glow.passesFor(this.picture), ...row] : row);
  }

  private gradeOf(settings: SceneGrade, withGlow: boolean): Grade {
    let grade = grades.get(settings);
    if (!grade) grades.set(settings, (grade = new Grade(settings, this.glow.texture)));
    grade.uniforms.glow = withGlow ? settings.glow : 0;
    return grade;
  }
}
