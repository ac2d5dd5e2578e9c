import { type Material, Vector3 } from "three";
import { assign } from "../../base/assign.ts";
import type { Camera3D } from "../Camera3D.ts";
import { fixedVector } from "../fixedVector.ts";
import { changeShader } from "./changeShader.ts";

type Shader = Parameters<Material["onBeforeCompile"]>[0];

/** Feet and head of each figure by turns, in the camera's space: see `Camera3D.shown`. */
export const shown = { value: Array.from({ length: 4 }, () => new Vector3()) };

/** Where a figure stands that isn't there. */
const NOWHERE = fixedVector(0, -1000, 0);

/** Takes over the figures that a camera shows, for the picture that is drawn next. */
export function takeShown({ shown: places, transform }: Camera3D): void {
  const toView = transform.worldMatrix.invert();
  shown.value.forEach((place, i) => place.copy(places[i] ?? NOWHERE).applyMatrix4(toView));
}

/**
 * For fragment shaders: what thins out does so most right before whom it would hide, less where it nearly touches the eyes. The rest of it
 * stays as it is. Beyond the player it stays plainly visible everywhere, since that one may run against it, or want to hide there.
 */
export const OPENING = `
uniform vec3 shown[${shown.value.length}];
/** How a point before the camera stands to somebody, in metres: how far beside that one it is seen, from feet to head, and how far before. */
vec2 besideFigure(vec3 at, vec3 feet, vec3 head) {
  vec3 body = head - feet;
  float far = feet.z + 0.5 * body.z;
  vec2 way = at.xy * (far / at.z) - feet.xy;
  float along = clamp(dot(way, body.xy) / max(0.01, dot(body.xy, body.xy)), 0.0, 1.0);
  return vec2(length(way - body.xy * along), at.z - far);
}
/** Whether a point is further from the camera than the player, from 0 to 1. */
float beyondPlayer(vec3 at) {
  return smoothstep(0.0, 0.8, 0.5 * (shown[0].z + shown[1].z) - at.z);
}
/** How little a point so far below the eyes veils, from 0 to 1: of a table beside somebody the top isn't to go, and leave its candles in the air. */
float lowness(vec3 at) {
  return smoothstep(0.7, 1.0, -dot(at, viewMatrix[1].xyz));
}
/** How much of a point before the camera goes that lets one see through it by so much, from 0 to 1; what does so by 1 goes wholly, and what does so by less than a third only right before somebody. The rest also thins out within so many metres of the camera. */
float opening(vec3 at, float lens, float metres) {
  float yields = smoothstep(0.88, 1.0, lens);
  float goes = smoothstep(0.32, 0.45, lens) * lens * min(1.0, mix(0.92, 1.3, yields) * (1.0 - smoothstep(0.25, 1.0, length(at) / metres)) * (1.0 - lowness(at) * (1.0 - yields)));
  float bares = min(mix(0.92, 1.0, yields), 1.25 * lens);
  for (int i = 0; i < ${shown.value.length}; i += 2) {
    vec2 stands = besideFigure(at, shown[i], shown[i + 1]);
    goes = max(goes, bares * (1.0 - smoothstep(0.45, 1.1, stands.x)) * smoothstep(0.0, 0.3, stands.y));
  }
  return goes;
}
`;

/** Opens a material of the library so. `lens`: how much it lets one see there, from 0 to 1; `at`: the shader's name for the point before the camera; `goes`: for what goes there. */
export function openRoundFigures(
  shader: Shader,
  lens: { value: number },
  at = "-vViewPosition",
  goes = "diffuseColor.a",
): void {
  assign(shader.uniforms, { lens, shown });
  shader.fragmentShader = changeShader(shader.fragmentShader, {
    "void main() {": `uniform float lens;\n${OPENING}void main() {`,
    "#include <color_fragment>": `#include <color_fragment>\nif (lens > 0.0) ${goes} *= (1.0 - opening(${at}, lens, 1.5)) * (1.0 - smoothstep(0.9, 1.0, lens));`,
  });
}
