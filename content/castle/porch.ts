import { UP } from "../gltf/up.ts";
import { archCorners, archFrame } from "./openings.ts";
import type { Space } from "./sightLines.ts";
import { Zone } from "./Zone.ts";

/** Width and height of the great gate in the south wall of the hall, at x = 0, in metres. */
export const GATE = { width: 3.6, height: 4.4 };
/** Outer and inner side of the gate's wall on the z axis. */
export const GATE_WALL = [-1.3, -0.7] as const;
/** Space outside of the gate in which a camera may follow a character in the gateway. */
export const PORCH: Space = [-4, -0.2, -5.5, 4, 5, -0.9];

/** Tint of the stone at night. */
const STONE_TINT = "#3c4664";
/** Tint of the ground at night. */
const GROUND_TINT = "#2a3350";
/**
 * Half width of the wall round the gate, in metres. It is wide enough to hide the rooms behind it, which have no outer
 * sides.
 */
const WALL_HALF_WIDTH = 41;
/** Height of that wall in metres. */
const WALL_HEIGHT = 14;
/** Length of the path before the gate, in metres. */
const PATH_LENGTH = 9;

/** The outside of the castle round the great gate, for cameras outside. */
export function buildPorch(): Zone {
  const zone = new Zone("porch");
  const { mesh } = zone;
  const [outer, inner] = GATE_WALL;
  const { width, height } = GATE;
  const side = WALL_HALF_WIDTH - width / 2;
  // Lit by the moon only, which reaches nothing in the hall.
  zone.emissive(() => {
    mesh.step = 4;
    mesh.surface("ashlar", STONE_TINT);
    for (const right of [WALL_HALF_WIDTH, -width / 2]) mesh.sheet([right, 0, outer], [-1, 0, 0], UP, side, WALL_HEIGHT, [-right, 0]);
    mesh.sheet([width / 2, height, outer], [-1, 0, 0], UP, width, WALL_HEIGHT - height, [-width / 2, height]);
    archCorners(mesh, GATE, outer, -1, "ashlar", 0, STONE_TINT);
    mesh.surface("slabs", GROUND_TINT).sheet([-WALL_HALF_WIDTH, 0, inner - 0.3], [1, 0, 0], [0, 0, -1], WALL_HALF_WIDTH * 2, PATH_LENGTH);
    const first = mesh.vertexCount;
    archFrame(mesh, { ...GATE, front: outer - 0.08, back: inner, projection: 0.08 });
    mesh.paint((colour) => colour.multiplyScalar(0.12), first);
  });
  return zone;
}
