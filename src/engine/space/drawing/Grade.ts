import type { Texture, Vector3 } from "three";
import { assign } from "../../base/assign.ts";
import { hexColour } from "../hexColour.ts";
import type { SceneGrade } from "../SceneGrade.ts";
import { ScreenEffect3D } from "../ScreenEffect3D.ts";
import { SMOOTHING } from "./smoothing.ts";

/** The noise hides colour banding in dark parts. */
const SHADER = `${SMOOTHING}
vec4 effect(sampler2D picture, vec2 at) {
  vec4 source = texture2D(picture, at);
  vec3 light = smoothed(picture, at, source).rgb;
// Brightens dark parts; white stays white.
  light *= exposure / (1.0 + (exposure - 1.0) * light);
  vec3 colour = 1.0 - (1.0 - light) * (1.0 - min(texture2D(shining, at).rgb * glow, 1.0));
  vec2 aside = at - 0.5;
  colour *= 1.0 - vignette * smoothstep(0.06, 0.5, dot(aside, aside));
  colour = mix(colour, colour * colour * (3.0 - 2.0 * colour), contrast);
  colour *= mix(shadows, lights, smoothstep(0.05, 0.6, brightness(colour)));
  float grain = fract(sin(dot(gl_FragCoord.xy, vec2(12.9898, 78.233))) * 43758.5453);
  return vec4(colour + (grain - 0.5) / 255.0, source.a);
}`;

/** A colour scaled to the brightness 1, so that it only tints. */
function tint(hex: string): Vector3 {
  const colour = hexColour(hex);
  return colour.divideScalar(colour.x * 0.3 + colour.y * 0.59 + colour.z * 0.11);
}

/** Final pass of a scene: antialiasing, colour grading, vignette and bloom. */
export class Grade extends ScreenEffect3D {
  /** `shining`: texture of `Glow`. */
  constructor({ shadows, lights, exposure, contrast, vignette, glow }: SceneGrade, shining: Texture) {
    super(SHADER);
    assign(this.uniforms, {
      shadows: tint(shadows),
      lights: tint(lights),
      exposure,
      contrast,
      vignette,
      glow,
      shining,
    });
  }
}
