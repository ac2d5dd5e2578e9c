import { veinWave } from "../veinWave.ts";
import { NOISE, DEPTH_OFFSET } from "./floorShader.ts";

/** `way`: offset from the centre line, distance to the goal and distance from the start, in metres. */
export const VEIN_VERTEX = `
attribute vec3 way;
varying vec3 vWay;
varying vec3 vPlace;
void main() {
  vWay = way;
  vPlace = position;
  vec4 mvPosition = modelViewMatrix * vec4(position, 1.0);
  ${DEPTH_OFFSET}
  gl_Position = projectionMatrix * mvPosition;
}`;

/** A jagged line with branches. Every few metres a wave of light runs along it. */
export const VEIN_FRAGMENT = `
const float WAVE_SPEED = ${veinWave.speed.toFixed(1)};
const float WAVE_LENGTH = ${veinWave.apart.toFixed(1)};
uniform vec3 colour;
uniform float seconds;
uniform float strength;
varying vec3 vWay;
varying vec3 vPlace;
${NOISE}/** Brightness of a crack at a distance from its centre. At least one pixel wide, but fainter then. */
float crack(float aside, float width, float pixel) {
  float wide = max(width, pixel);
  return exp(-aside * aside / (wide * wide)) * pow(width / wide, 0.2);
}
void main() {
  float along = vWay.y;
  float pixel = fwidth(vWay.x) + 0.35 * fwidth(along);
  float jag = (noise(vPlace.xz * 5.0) - 0.5) * 0.16;
  float middle = (noise(vec2(along * 0.7, 3.0)) - 0.5) * 0.5 + jag;
  float aside = vWay.x - middle;
// Branches join like tributaries, which shows the direction.
  float brook = fract(along * 0.5 + 0.25 * sign(aside));
  float fork = abs(aside) - 0.42 * brook * (0.7 + 0.5 * noise(vec2(along * 2.0, sign(aside) * 7.0)));
  float stone = crack(aside, 0.035, pixel) + 0.6 * crack(fork, 0.02, pixel) * smoothstep(1.0, 0.6, brook);
  float halo = exp(-abs(aside) * 7.0) * smoothstep(0.75, 0.4, abs(vWay.x));
// The light fades behind the head of each wave.
  float since = fract((along + seconds * WAVE_SPEED) / WAVE_LENGTH);
  float wave = exp(-since * 4.0) * smoothstep(0.0, 0.05, since);
  float ends = smoothstep(0.0, 1.5, vWay.z);
  float near = mix(0.6, 1.0, exp(-along / 14.0));
  gl_FragColor = vec4(colour * (stone * (0.2 + 0.7 * wave) + halo * (0.05 + 0.2 * wave)) * ends * near * strength, 0.0);
}`;
