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

/** A jagged line with branches, which grows from a hair where it starts to a broad crack at its goal. Waves of light run that way. */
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
  float grown = exp(-along / 16.0) * 0.8 + 0.2 * smoothstep(0.0, 12.0, vWay.z);
  float pixel = fwidth(vWay.x) + 0.35 * fwidth(along);
  float jag = (noise(vPlace.xz * 5.0) - 0.5) * 0.16;
  float middle = (noise(vec2(along * 0.7, 3.0)) - 0.5) * 0.5 + jag;
  float aside = vWay.x - middle;
// Branches join like tributaries, which shows the direction.
  float brook = fract(along * 0.5 + 0.25 * sign(aside));
  float fork = abs(aside) - 0.42 * brook * (0.7 + 0.5 * noise(vec2(along * 2.0, sign(aside) * 7.0)));
  float stone = crack(aside, mix(0.015, 0.09, grown), pixel) + 0.7 * crack(fork, 0.02, pixel) * smoothstep(1.0, 0.6, brook);
  float halo = exp(-abs(aside) * mix(10.0, 4.0, grown)) * smoothstep(0.75, 0.4, abs(vWay.x));
// The light fades behind the head of each wave.
  float since = fract((along + seconds * WAVE_SPEED) / WAVE_LENGTH);
  float wave = exp(-since * 4.0) * smoothstep(0.0, 0.03, since);
  float start = smoothstep(0.0, 3.0, vWay.z);
  float light = stone * (0.16 + 1.1 * wave) + halo * (0.04 + 0.35 * wave);
  gl_FragColor = vec4(colour * light * start * mix(0.5, 1.1, grown) * strength, 0.0);
}`;
