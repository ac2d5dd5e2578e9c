/*
 * Turns air lights into one mesh whose brightness is carried by vertex colours. A light with `to`
 * becomes a flat strip between its two ends; the others become two upright discs that cross at
 * `from`. Vertices take the colour set last, so a change of colour must come before the vertices
 * it is meant for.
 */
import { Color, Vector3 } from "three";
import type { AirLight } from "../../../gltf/addAirLights.ts";
import { MeshBuilder } from "../../../gltf/MeshBuilder.ts";
import { placed } from "../../../gltf/placed.ts";

const RIM = 16;
/** How bright a glow is at each share of its radius. */
const FADE = [
  [0, 0.4],
  [0.15, 0.26],
  [0.35, 0.11],
  [0.65, 0.025],
  [1, 0],
] as const;
const UP = new Vector3(0, 1, 0);

/** Light that hangs in the air, as a still picture needs it: thin boards that cross, bright in the middle. */
export function boardsOf(lights: readonly AirLight[]): MeshBuilder {
  const mesh = new MeshBuilder();
  for (const { from, to, radius, colour } of lights) {
    if (to) {
      const aside = new Vector3(...to).sub(new Vector3(...from)).cross(UP).setLength(radius);
      const at = (end: typeof from, side: number) => mesh.vertex(new Vector3(...end).addScaledVector(aside, side).toArray(), [0, 1, 0]);
      // Both middle vertices are shared by the two sides. The colour stays 0 afterwards, so the
      // side vertices below are dark.
      const middle = [mesh.colour(colour) && at(from, 0), mesh.colour(0) && at(to, 0)] as const;
      for (const side of [-1, 1]) {
        const [near, far] = [at(from, side), at(to, side)];
        mesh.triangle(middle[0], near, far).triangle(middle[0], far, middle[1]);
      }
    } else {
      for (const turn of [45, 135]) {
        mesh.within(placed(from, [0, turn, 0]), (it) => {
          const first = it.vertexCount;
          for (const [share, light] of FADE) {
            it.colour(new Color(colour).multiplyScalar(light).getHex());
            for (let i = 0; i <= RIM; i += 1) {
              const angle = (i / RIM) * Math.PI * 2;
              const a = it.vertex([Math.cos(angle) * radius * share, Math.sin(angle) * radius * share, 0], [0, 0, 1]) - RIM - 1;
              // The first ring has nothing inside it to join. In the second, i = 1 gives a = first
              // + 1, joined with first, first + 17 and first + 18.
              if (a > first && i > 0) it.triangle(a - 1, a + RIM, a + RIM + 1).triangle(a - 1, a + RIM + 1, a);
            }
          }
        });
      }
    }
  }
  return mesh;
}
