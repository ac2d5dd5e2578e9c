import { veinWave } from "../veinWave.ts";
import { NOISE, NEARER } from "./floorShader.ts";

/** `way`: metres aside, to the goal, and from the vein's beginning. */
export const VEIN_VERTEX = `
attribute vec3 way;
attribute float glow;
varying vec3 vWay;
varying float vGlow;
varying vec3 vPlace;
void main() {
  vWay = way;
  vGlow = glow;
  vPlace = position;
  vec4 mvPosition = modelViewMatrix * vec4(position, 1.0);
  ${NEARER}
  gl_Position = projectionMatrix * mvPosition;
}`;

/** A crack that wanders and has branches. Every few metres a wave of light runs along it. */
export const VEIN_FRAGMENT = `
const float SPEED = ${veinWave.speed.toFixed(1)};
const float APART = ${veinWave.apart.toFixed(1)};
uniform vec3 colour;
uniform float seconds;
uniform float strength;
varying vec3 vWay;
varying float vGlow;
varying vec3 vPlace;
${NOISE}/** How bright a crack of this width is, so far from its middle. Far away it is as wide as a pixel, and fainter. */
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
  // Branches run into it like brooks into a river, and so point to the goal.
  float brook = fract(along * 0.5 + 0.25 * sign(aside));
  float fork = abs(aside) - 0.42 * brook * (0.7 + 0.5 * noise(vec2(along * 2.0, sign(aside) * 7.0)));
  float stone = crack(aside, 0.035, pixel) + 0.8 * crack(fork, 0.02, pixel) * smoothstep(1.0, 0.6, brook);
  float halo = exp(-abs(aside) * 7.0) * smoothstep(0.75, 0.4, abs(vWay.x));
  // Each wave flies to the goal like an arrow's head: its wings lag behind, and so does its fading light.
  float since = fract((along - 2.2 * abs(aside) + seconds * SPEED) / APART);
  float wave = exp(-since * 4.0) * smoothstep(0.0, 0.12, since);
  // Arrowheads fly ahead of it, two to each wave: one sees at every glance to which side it leads. They are strokes: a surface would look like cloth.
  float head = 0.5 * APART * fract(2.0 * (along - 2.0 * abs(aside) + seconds * SPEED) / APART);
  float wings = (crack(head - 0.14 - 0.6 * jag, 0.05, pixel) + 0.16 * exp(-head * 7.0) * smoothstep(0.0, 0.14, head)) * smoothstep(0.68, 0.4, abs(aside));
  float ends = smoothstep(0.0, 0.8, vWay.z);
  float near = mix(0.8, 1.0, exp(-max(0.0, along) / 14.0));
  vec3 light = colour * (stone * (0.8 + 1.4 * wave) + halo * (0.2 + 0.3 * wave)) + mix(colour, vec3(1.0), 0.3) * 1.6 * wings;
  gl_FragColor = vec4(light * ends * near * vGlow * vGlow * strength, 0.0);
}`;
