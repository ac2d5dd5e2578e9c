import { Vector3 } from "three";
import { fixedVector } from "../fixedVector.ts";

/** Feet and head of each, by turns: see `Camera3D.beheld`. */
export const beheld = { value: Array.from({ length: 4 }, () => new Vector3()) };

/** Nobody is there. */
const NOWHERE = fixedVector(0, -1000, 0);

/** Takes over whom the camera is to see. */
export function beholdAll(places: readonly Vector3[]): void {
  beheld.value.forEach((place, i) => place.copy(places[i] ?? NOWHERE));
}

export const LENS = `
uniform float lens;
uniform vec3 beheld[${beheld.value.length}];

/** How much this point of a figure hides those behind it, from 0 to 1: softly, so that the rest of it stays whole. */
float hiding(vec3 at) {
  float most = 0.0;
  for (int i = 0; i < ${beheld.value.length}; i += 2) {
    vec3 feet = (viewMatrix * vec4(beheld[i], 1.0)).xyz;
    vec3 body = (viewMatrix * vec4(beheld[i + 1], 1.0)).xyz - feet;
    float far = feet.z + 0.5 * body.z;
    vec2 way = at.xy * (far / at.z) - feet.xy;
    float beside = length(way - body.xy * clamp(dot(way, body.xy) / max(0.01, dot(body.xy, body.xy)), 0.0, 1.0));
    most = max(most, (1.0 - smoothstep(0.22, 0.55, beside)) * smoothstep(0.1, 0.4, at.z - far));
  }
  return most;
}
`;

/** Once the colour is known. The outline stays. */
export const LOOK_THROUGH = `if (lens > 0.0) diffuseColor.a *= 1.0 - lens * hiding(-vViewPosition) * (1.0 - 0.9 * smoothstep(0.3, 0.75, edge));`;
