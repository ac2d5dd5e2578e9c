/** Value noise between 0 and 1. `around`: period along x. */
export const NOISE = `
float dice(vec2 at) { return fract(sin(dot(at, vec2(127.1, 311.7))) * 43758.5453); }
float noise(vec2 at, float around) {
  vec2 i = floor(at);
  vec2 f = at - i;
  f *= f * (3.0 - 2.0 * f);
  float x = mod(i.x, around);
  float next = mod(i.x + 1.0, around);
  return mix(mix(dice(vec2(x, i.y)), dice(vec2(next, i.y)), f.x), mix(dice(vec2(x, i.y + 1.0)), dice(vec2(next, i.y + 1.0)), f.x), f.y);
}
float noise(vec2 at) { return noise(at, 4096.0); }
`;

/** For vertex shaders: moves floor lights towards the camera, so that steps and carpets don't cover them. */
export const DEPTH_OFFSET = "mvPosition.xyz *= 1.0 - 0.12 / max(0.5, length(mvPosition.xyz));";
