import type { Texture, Vector3 } from "three";
import { hexColour } from "../hexColour.ts";
import type { SceneGrade } from "../SceneGrade.ts";
import { ScreenEffect3D } from "../ScreenEffect3D.ts";

/** Blurs the stairs of slanting edges along them. Flat places, most of a picture, are left alone after five looks. */
const SMOOTH = `
float brightness(vec3 colour) { return dot(colour, vec3(0.3, 0.59, 0.11)); }

vec3 smoothed(sampler2D picture, vec2 at, vec3 here) {
  vec2 pixel = 1.0 / vec2(textureSize(picture, 0));
  float a = brightness(texture2D(picture, at + pixel * vec2(-1.0, 1.0)).rgb);
  float b = brightness(texture2D(picture, at + pixel).rgb);
  float c = brightness(texture2D(picture, at - pixel).rgb);
  float d = brightness(texture2D(picture, at + pixel * vec2(1.0, -1.0)).rgb);
  float middle = brightness(here);
  float low = min(middle, min(min(a, b), min(c, d)));
  float high = max(middle, max(max(a, b), max(c, d)));
  if (high - low < max(0.03, high * 0.12)) return here;
  vec2 along = vec2(a + b - c - d, a + c - b - d);
  along /= min(abs(along.x), abs(along.y)) + max((a + b + c + d) / 32.0, 1.0 / 128.0);
  along = clamp(along, -8.0, 8.0) * pixel;
  vec3 near = (texture2D(picture, at - along / 6.0).rgb + texture2D(picture, at + along / 6.0).rgb) / 2.0;
  vec3 far = near / 2.0 + (texture2D(picture, at - along / 2.0).rgb + texture2D(picture, at + along / 2.0).rgb) / 4.0;
  float found = brightness(far);
  return found < low || found > high ? near : far;
}`;

/** The grain hides the steps between the few colours that a screen has in the dark. */
const SHADER = `${SMOOTH}
vec4 effect(sampler2D picture, vec2 at) {
  vec4 source = texture2D(picture, at);
  vec3 light = smoothed(picture, at, source.rgb);
  // Brightens the dark; white stays white.
  light *= exposure / (1.0 + (exposure - 1.0) * light);
  vec3 colour = 1.0 - (1.0 - light) * (1.0 - min(texture2D(shining, at).rgb * glow, 1.0));
  vec2 aside = at - 0.5;
  colour *= 1.0 - vignette * smoothstep(0.06, 0.5, dot(aside, aside));
  colour = mix(colour, colour * colour * (3.0 - 2.0 * colour), contrast);
  colour *= mix(shadows, lights, smoothstep(0.05, 0.6, brightness(colour)));
  float grain = fract(sin(dot(gl_FragCoord.xy, vec2(12.9898, 78.233))) * 43758.5453);
  return vec4(colour + (grain - 0.5) / 255.0, source.a);
}`;

/** A colour that changes others, but not how bright they are. */
function hue(hex: string): Vector3 {
  const colour = hexColour(hex);
  return colour.divideScalar(colour.x * 0.3 + colour.y * 0.59 + colour.z * 0.11);
}

/** The last touch on a scene's picture: clean edges, its colours, darker corners, and the glow of what shines. */
export class Grade extends ScreenEffect3D {
  /** `shining`: the glow alone, as `Glow` makes it. */
  constructor({ shadows, lights, exposure, contrast, vignette, glow }: SceneGrade, shining: Texture) {
    super(SHADER);
    Object.assign(this.uniforms, { shadows: hue(shadows), lights: hue(lights), exposure, contrast, vignette, glow, shining });
  }
}
