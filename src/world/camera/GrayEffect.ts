import { ScreenEffect3D } from "../../engine/space/ScreenEffect3D.ts";

const SHADER = `vec4 effect(sampler2D picture, vec2 at) {
  vec4 colour = texture2D(picture, at);
  float grey = dot(colour.rgb, vec3(0.299, 0.587, 0.114));
  return vec4(mix(colour.rgb, vec3(grey), u_Degree), colour.a);
}`;

/** Turns a camera's picture grey, a little more with each frame. */
export class GrayEffect extends ScreenEffect3D {
  /** From 0 for full colour to 1 for grey. */
  degree = 0;

  /** `step`: increase of `degree` with each frame. */
  constructor(readonly step = 1 / 180) {
    super(SHADER);
    this.uniforms.u_Degree = 0;
  }

  override onRender(): void {
    this.degree = Math.min(1, this.degree + this.step);
    this.uniforms.u_Degree = this.degree;
  }
}
