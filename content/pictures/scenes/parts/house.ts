/*
 * Draws a house as a box for the walls, a triangle for each gable and two sheets for the roof. The
 * surface set last applies, so walls and gables come before the change to roof tiles.
 */
import type { Zone } from "../../../castle/Zone.ts";
import type { SurfaceName } from "../../../castle/surfaces/surfaces.ts";
import type { Point } from "../../../gltf/MeshBuilder.ts";

const STONE = "#a09aa8";
const SLATE = "#4a4660";

/** A gabled house whose long side runs along x. */
export function house(
  zone: Zone,
  [x0, z0, x1, z1]: readonly [number, number, number, number],
  foot: number,
  height: number,
  roof: number,
  surface: SurfaceName = "ashlar",
): void {
  const { mesh } = zone;
  const middle = (z0 + z1) / 2;
  mesh.surface(surface, STONE).box([(x0 + x1) / 2, foot + height / 2, middle], [x1 - x0, height, z1 - z0], "-y+y");
  for (const [x, side] of [
    [x0, -1],
    [x1, 1],
  ] as const) {
    // Swapping the corners by end keeps both gables facing outwards, at x0 towards -x and at x1
    // towards +x.
    const [a, b]: [Point, Point] = [
      [x, foot + height, side > 0 ? z1 : z0],
      [x, foot + height, side > 0 ? z0 : z1],
    ];
    mesh.face(a, b, [x, foot + height + roof, middle]);
  }
  const slope = Math.hypot(roof, (z1 - z0) / 2 + 0.5);
  const up = (side: number): Point => [0, roof / slope, (-side * ((z1 - z0) / 2)) / slope];
  mesh.surface("brick", SLATE);
  // Starts 0.4 m outside the wall and 0.2 m below its top, and overhangs each gable by 0.4 m.
  mesh.sheet([x0 - 0.4, foot + height - 0.2, z1 + 0.4], [1, 0, 0], up(1), x1 - x0 + 0.8, slope);
  mesh.sheet([x1 + 0.4, foot + height - 0.2, z0 - 0.4], [-1, 0, 0], up(-1), x1 - x0 + 0.8, slope);
}
