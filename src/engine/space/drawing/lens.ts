import { Vector3 } from "three";
import { fixedVector } from "../fixedVector.ts";
import type { Camera3D } from "../Camera3D.ts";
import { BESIDE_FIGURE } from "./besideFigure.ts";
import { shown } from "./opening.ts";

/** Feet and head of each, by turns, as the camera has them before itself: see `Camera3D.beheld`. */
export const beheld = { value: Array.from({ length: 4 }, () => new Vector3()) };

/** Nobody is there. */
const NOWHERE = fixedVector(0, -1000, 0);

/** Takes over such places for the picture that this camera draws. */
export function beholdAll({ beheld: others, shown: player, transform }: Camera3D): void {
  const toView = transform.worldMatrix.invert();
  for (const [{ value }, places] of [[beheld, others], [shown, player]] as const) {
    value.forEach((place, i) => place.copy(places[i] ?? NOWHERE).applyMatrix4(toView));
  }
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
    most = max(most, (1.0 - smoothstep(0.24, 0.5, stands.x)) * smoothstep(0.35, 0.6, stands.y));
  }
  return most;
}
`;

/** Once the colour is known. What is right at the lens goes: nothing is left 0.35 m from it, all 0.95 m. Who lets one see through by much is glass all over, so that no arm or skirt stays before the hole; the outline stays, until it goes wholly. */
export const LOOK_THROUGH = `if (lens > 0.0) {
  float hides = hiding(-vViewPosition);
  float glassy = max(hides, 0.55 * smoothstep(0.7, 0.75, lens));
  diffuseColor.a *= 1.0 - lens * glassy * (1.0 - mix(0.9, 0.7, hides) * smoothstep(0.3, 0.75, edge));
  diffuseColor.a *= smoothstep(0.35, 0.95, length(vViewPosition)) * (1.0 - smoothstep(0.85, 1.0, lens));
}`;
