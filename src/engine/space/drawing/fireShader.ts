import { DEPTH_OFFSET, NOISE } from "./floorShader.ts";

/**
 * `fire`: height in the flames, from 0 to 1, or negative on the floor; strength; and share of the way around the
 * circle.
 */
export const FIRE_VERTEX = `
attribute vec3 fire;
varying vec3 vFire;
varying vec2 vPlace;
void main() {
  vFire = fire;
  vPlace = position.xz;
  vec4 mvPosition = modelViewMatrix * vec4(position, 1.0);
  ${DEPTH_OFFSET}
  gl_Position = projectionMatrix * mvPosition;
}`;

/** Flames on the rim, and a slowly turning star inside. */
export const FIRE_FRAGMENT = `
uniform float radius;
uniform float height;
uniform float seconds;
varying vec3 vFire;
varying vec2 vPlace;
${NOISE}
const float AROUND = 44.0;
const float CORNERS = 7.0;
vec3 burn(float heat) { return mix(vec3(0.75, 0.07, 0.02), vec3(1.0, 0.5, 0.14), smoothstep(0.2, 0.8, heat)) * heat + vec3(0.25, 0.3, 0.16) * smoothstep(0.75, 1.1, heat); }
float line(float aside, float width) { return exp(-aside * aside / (width * width)); }
vec3 flames(float up) {
  float along = vFire.z * AROUND;
  float lick = 0.6 * noise(vec2(along, up * 1.3 - seconds * 2.3), AROUND) + 0.4 * noise(vec2(along * 3.0, up * 3.0 - seconds * 4.1), AROUND * 3.0);
  float heat = smoothstep(0.0, 0.55, lick * 1.25 - up * 0.95) * (1.0 - smoothstep(0.7, 1.0, up));
  return burn(heat) * vFire.y;
}
vec3 ground() {
  float far = length(vPlace);
  float pixel = fwidth(far);
  float rim = far - radius;
  float glow = 0.85 * line(rim, max(0.09, pixel)) + 0.62 * exp(-abs(rim) * 2.6) * smoothstep(0.6, 0.1, rim);
  float part = 6.2832 / CORNERS;
  float turn = mod(atan(vPlace.x, vPlace.y) + seconds * 0.12, part) - 0.5 * part;
  float sign = line(far - 0.78 * radius, 0.05) + 0.6 * line(far - 0.95 * radius, 0.035);
  for (int i = -1; i <= 1; i++) sign += line(far * cos(turn + float(i) * part) - 0.78 * radius * cos(part), 0.05) * step(far, 0.78 * radius);
  float embers = noise(vPlace * 1.7 + vec2(0.0, seconds * 0.25));
  return burn(glow) + vec3(0.6, 0.05, 0.09) * sign * (0.15 + 0.85 * embers * embers) + vec3(0.045, 0.004, 0.02) * smoothstep(radius, 0.6 * radius, far);
}
void main() { gl_FragColor = vec4(vFire.x < 0.0 ? ground() : flames(vFire.x / height), 0.0); }`;
