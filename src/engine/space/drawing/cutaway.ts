import { type Material, Vector3 } from "three";
import { assign } from "../../base/assign.ts";
import type { Camera3D } from "../Camera3D.ts";
import { fixedVector } from "../fixedVector.ts";
import { changeShader } from "./changeShader.ts";

type Shader = Parameters<Material["onBeforeCompile"]>[0];

/** Feet and head of each figure in `Camera3D.shown`, in view space. */
export const shown = { value: Array.from({ length: 4 }, () => new Vector3()) };

/** Position for missing figures. */
const FAR_AWAY = fixedVector(0, -1000, 0);

/** Updates the figures for the next picture of a camera. */
export function setShownFigures({ shown: places, transform }: Camera3D): void {
  const toView = transform.worldMatrix.invert();
  shown.value.forEach((place, i) => place.copy(places[i] ?? FAR_AWAY).applyMatrix4(toView));
}

/**
 * For fragment shaders: opens things that hide the shown figures, and those next to the camera. Behind the player they
 * stay visible as obstacles.
 */
export const CUTAWAY = `
uniform vec3 shown[${shown.value.length}];
/**
 * Position of a point relative to a figure, in metres. x: distance beside it, as seen from the camera; y: distance in
 * front of it.
 */
vec2 besideFigure(vec3 at, vec3 feet, vec3 head) {
  vec3 body = head - feet;
  float far = feet.z + 0.5 * body.z;
  vec2 way = at.xy * (far / at.z) - feet.xy;
  float along = clamp(dot(way, body.xy) / max(0.01, dot(body.xy, body.xy)), 0.0, 1.0);
  return vec2(length(way - body.xy * along), at.z - far);
}
/** Whether a point is behind the player, from 0 to 1. */
float beyondPlayer(vec3 at) {
  return smoothstep(0.0, 0.8, 0.5 * (shown[0].z + shown[1].z) - at.z);
}
/** How far a point is below the camera, from 0 to 1. Low parts open less, so that a table keeps its top. */
float lowness(vec3 at) {
  return smoothstep(0.7, 1.0, -dot(at, viewMatrix[1].xyz));
}
/**
 * Transparency of a point, from 0 to 1. strength: from 0 to 1. Things also open within so many metres of the camera.
 */
float cutawayAt(vec3 at, float strength, float metres) {
  float isFull = smoothstep(0.88, 1.0, strength);
  float hidden = smoothstep(0.32, 0.45, strength) * strength * min(1.0, mix(0.92, 1.3, isFull) * (1.0 - smoothstep(0.25, 1.0, length(at) / metres)) * (1.0 - lowness(at) * (1.0 - isFull)));
  float inFront = min(mix(0.92, 1.0, isFull), 1.25 * strength);
  for (int i = 0; i < ${shown.value.length}; i += 2) {
    vec2 place = besideFigure(at, shown[i], shown[i + 1]);
    hidden = max(hidden, inFront * (1.0 - smoothstep(0.45, 1.1, place.x)) * smoothstep(0.0, 0.3, place.y));
  }
  return hidden;
}
`;

/**
 * Adds the cutaway to a shader of the library. `at`: name of the point in view space; `goes`: name of what becomes
 * transparent.
 */
export function addCutaway(
  shader: Shader,
  cutaway: { value: number },
  at = "-vViewPosition",
  goes = "diffuseColor.a",
): void {
  assign(shader.uniforms, { cutaway, shown });
  shader.fragmentShader = changeShader(shader.fragmentShader, {
    "void main() {": `uniform float cutaway;\n${CUTAWAY}void main() {`,
    "#include <color_fragment>": `#include <color_fragment>\nif (cutaway > 0.0) ${goes} *= (1.0 - cutawayAt(${at}, cutaway, 1.5)) * (1.0 - smoothstep(0.9, 1.0, cutaway));`,
  });
}
