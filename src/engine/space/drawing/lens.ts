import { Vector3 } from "three";
import { fixedVector } from "../fixedVector.ts";
import { BESIDE_FIGURE } from "./besideFigure.ts";

/** Feet and head of each, by turns: see `Camera3D.beheld`. */
export const beheld = { value: Array.from({ length: 4 }, () => new Vector3()) };

/** Nobody is there. */
const NOWHERE = fixedVector(0, -1000, 0);

/** Takes over whom the camera is to see. */
export function beholdAll(places: readonly Vector3[], all = beheld): void {
  all.value.forEach((place, i) => place.copy(places[i] ?? NOWHERE));
}

export const LENS = `
uniform float lens;
uniform vec3 beheld[${beheld.value.length}];
${BESIDE_FIGURE}
/** How much this point of a figure hides those behind it, from 0 to 1: softly, so that the rest of it stays whole. */
float hiding(vec3 at) {
  float most = 0.0;
  for (int i = 0; i < ${beheld.value.length}; i += 2) {
    vec2 stands = besideFigure(at, beheld[i], beheld[i + 1]);
    most = max(most, (1.0 - smoothstep(0.22, 0.55, stands.x)) * smoothstep(0.1, 0.4, stands.y));
  }
  return most;
}
`;

/** Once the colour is known. The outline stays. */
export const LOOK_THROUGH = `if (lens > 0.0) diffuseColor.a *= 1.0 - lens * hiding(-vViewPosition) * (1.0 - 0.9 * smoothstep(0.3, 0.75, edge));`;
