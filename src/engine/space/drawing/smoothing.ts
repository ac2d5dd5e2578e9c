/**
 * `smoothed(picture, at, here)`: fast approximate antialiasing (FXAA). `here` is the colour at `at`. Transparent pixels
 * count as brightest.
 */
export const SMOOTHING = `
float brightness(vec3 colour) { return dot(colour, vec3(0.3, 0.59, 0.11)); }
float contrastOf(vec4 colour) { return brightness(colour.rgb) + 2.0 * (1.0 - colour.a); }

vec4 smoothed(sampler2D picture, vec2 at, vec4 here) {
  vec2 pixel = 1.0 / vec2(textureSize(picture, 0));
  float a = contrastOf(texture2D(picture, at + pixel * vec2(-1.0, 1.0)));
  float b = contrastOf(texture2D(picture, at + pixel));
  float c = contrastOf(texture2D(picture, at - pixel));
  float d = contrastOf(texture2D(picture, at + pixel * vec2(1.0, -1.0)));
  float middle = contrastOf(here);
  float low = min(middle, min(min(a, b), min(c, d)));
  float high = max(middle, max(max(a, b), max(c, d)));
  if (high - low < max(0.03, high * 0.12)) return here;
  vec2 along = vec2(a + b - c - d, a + c - b - d);
  along /= min(abs(along.x), abs(along.y)) + max((a + b + c + d) / 32.0, 1.0 / 128.0);
  along = clamp(along, -8.0, 8.0) * pixel;
  vec4 near = (texture2D(picture, at - along / 6.0) + texture2D(picture, at + along / 6.0)) / 2.0;
  vec4 far = near / 2.0 + (texture2D(picture, at - along / 2.0) + texture2D(picture, at + along / 2.0)) / 4.0;
  float found = contrastOf(far);
  return found < low || found > high ? near : far;
}`;
