import { UP } from "../gltf/up.ts";
import { archCorners, archFrame } from "./openings.ts";
import type { Space } from "./sightLines.ts";
import { Zone } from "./Zone.ts";

/** The great gate in the south wall of the hall, at x = 0: metres. */
export const GATE = { width: 3.6, height: 4.4 };
/** The wall that it is in: its outer and its inner side. */
export const GATE_WALL = [-1.3, -0.7] as const;
/** Where a camera may stand behind somebody in the open gate. */
export const PORCH: Space = [-4, -0.2, -5.5, 4, 5, -0.9];

/** In the night one sees little more than edges. */
const [STONE, GROUND] = ["#3c4664", "#2a3350"];
/** Metres: half of the wall round the gate, its height, and the way before it. Rooms have no outside: past its ends one would see into them. */
const [HALF, TOP, WAY] = [41, 14, 9];

/** The castle's face round the great gate, as a camera outside sees it past who stands there. */
export function buildPorch(): Zone {
  const zone = new Zone("porch");
  const { mesh } = zone;
  const [outer, inner] = GATE_WALL;
  const { width, height } = GATE;
  const side = HALF - width / 2;
  // Lit by the moon alone, which shines on nothing in the hall.
  zone.lit(() => {
    mesh.step = 4;
    mesh.wear("ashlar", STONE);
    for (const right of [HALF, -width / 2]) mesh.sheet([right, 0, outer], [-1, 0, 0], UP, side, TOP, [-right, 0]);
    mesh.sheet([width / 2, height, outer], [-1, 0, 0], UP, width, TOP - height, [-width / 2, height]);
    archCorners(mesh, GATE, outer, -1, "ashlar", 0, STONE);
    mesh.wear("slabs", GROUND).sheet([-HALF, 0, inner - 0.3], [1, 0, 0], [0, 0, -1], HALF * 2, WAY);
    const first = mesh.vertexCount;
    archFrame(mesh, { ...GATE, front: outer - 0.08, back: inner, proud: 0.08 });
    mesh.paint((colour) => colour.multiplyScalar(0.12), first);
  });
  return zone;
}
