import type { Zone } from "../../../castle/Zone.ts";
import { archCorners, archFrame } from "../../../castle/openings.ts";
import { placed } from "../../../gltf/placed.ts";

/** Difference in width between neighbouring arches, in metres. */
const ARCH_WIDENING = 0.62;
/** Distance by which each arch projects over the one inside it, in metres. */
const ARCH_PROJECTION = 0.3;

export interface Portal {
  x: number;
  width: number;
  height: number;
}

/**
 * Nested pointed arches round a gate in a wall at z = 0, each outer one projecting further, with a lit hall behind
 * them.
 */
export function portal(zone: Zone, { x, width, height }: Portal, arches: number, wall: string): void {
  const { mesh } = zone;
  mesh.within(placed([x, 0, 0], [0, 180, 0]), (it) => {
    archCorners(it, { width, height }, 0.3, -1, "ashlar", 0, wall);
    for (let i = 0; i < arches; i += 1) {
      const front = -i * ARCH_PROJECTION;
      archFrame(it, { width: width + i * ARCH_WIDENING, height: height + i * ARCH_WIDENING * 0.7, front, back: front + ARCH_PROJECTION + 0.02, projection: ARCH_PROJECTION });
    }
  });
  const [left, right, deep] = [x - width / 2, x + width / 2, 8];
  mesh.surface("ashlar", "#a89888");
  mesh.sheet([left, 0, 0], [0, 0, -1], [0, 1, 0], deep, height);
  mesh.sheet([right, 0, -deep], [0, 0, 1], [0, 1, 0], deep, height);
  mesh.sheet([left, height, 0], [1, 0, 0], [0, 0, -1], width, deep);
  mesh.surface("slabs", "#a8a2b0").sheet([left, 0, 0], [1, 0, 0], [0, 0, -1], width, deep);
  mesh.surface("panelling", "#c0a890").sheet([left, 0, -deep], [1, 0, 0], [0, 1, 0], width, height);
  mesh.surface("crimson", "#b0a0a0").sheet([x - 0.9, 0.02, 3], [1, 0, 0], [0, 0, -1], 1.8, deep + 3);
  // A raised portcullis.
  mesh.surface("plain", "#1c1820");
  const BARS = 9;
  for (let i = 1; i < BARS; i += 1) {
    const at = left + (i / BARS) * width;
    const foot = height - 1.75;
    mesh.tube([[at, height, -0.6], [at, foot + 0.25, -0.6], [at, foot, -0.6]], [0.05, 0.05, 0.004], 5);
  }
  for (const y of [0.65, 1.2]) mesh.box([x, height - y, -0.6], [width, 0.08, 0.08]);
  for (const side of [-1, 1]) zone.furnish("candelabra", [x + side * 1.5, 0, -4], 0);
  zone.lamp([x, 2.6, -3], "#ffa552", 1.9, 14);
}
