import type { Point } from "../../gltf/MeshBuilder.ts";
import type { CastleMesh } from "../CastleMesh.ts";

type Spot = readonly [aside: number, out: number, shade: number];

/** From the chin to the brow: height, then from the middle to the edge how far aside, how far out, and how bright. Metres. */
const ROWS: readonly (readonly [height: number, middle: Spot, cheek: Spot, edge: Spot])[] = [
  [-0.13, [0, 0.03, 0.5], [0.03, 0.02, 0.4], [0.055, -0.03, 0.1]],
  [-0.078, [0, 0.042, 0.1], [0.042, 0.036, 0.55], [0.09, -0.035, 0.12]],
  [-0.032, [0, 0.08, 0.9], [0.036, 0.046, 0.7], [0.1, -0.03, 0.2]],
  [0.018, [0, 0.056, 0.75], [0.043, 0.014, 0.02], [0.1, -0.02, 0.4]],
  [0.052, [0, 0.056, 0.7], [0.046, 0.05, 0.65], [0.1, -0.025, 0.25]],
  [0.13, [0, 0, 0.25], [0.035, -0.005, 0.2], [0.07, -0.035, 0.08]],
];

/** Share of the light that falls into the hood. */
const DIM = 0.7;

/** What weather has left of a stone face, dim in the shadow of its hood. Its middle is the origin of the mesh' matrix; it looks to -z. */
export function wornFace(mesh: CastleMesh): void {
  const rows = ROWS.map(([height, middle, cheek, edge]) => {
    const corner = ([aside, out, shade]: Spot, side: 1 | -1) => ({ at: [aside * side, height, -out] satisfies Point, shade });
    return [corner(edge, 1), corner(cheek, 1), corner(middle, 1), corner(cheek, -1), corner(edge, -1)];
  });
  const first = mesh.vertexCount;
  const shades = rows.flat().map(({ shade }) => shade);
  rows.forEach((row, i) => {
    const [below, above] = [rows[i - 1] ?? row, rows[i + 1] ?? row];
    row.forEach(({ at }, k) => {
      const [left, right] = [row[k - 1]?.at ?? at, row[k + 1]?.at ?? at];
      const [low, high] = [below[k]?.at ?? at, above[k]?.at ?? at];
      // How the face leans there, aside and upwards.
      const normal: Point = [(right[2] - left[2]) / (left[0] - right[0]), (high[2] - low[2]) / (high[1] - low[1]), -1];
      mesh.vertex(at, normal, [k / 4, 1 - i / (rows.length - 1)]);
    });
  });
  for (let corner = first; corner < mesh.vertexCount - 5; corner += 1) {
    const [column, above] = [(corner - first) % 5, corner + 5];
    // Its halves mirror each other.
    if (column < 2) mesh.triangle(corner, corner + 1, above).triangle(corner + 1, above + 1, above);
    else if (column < 4) mesh.triangle(corner, corner + 1, above + 1).triangle(corner, above + 1, above);
  }
  let next = 0;
  mesh.paint((colour) => void colour.multiplyScalar((shades[next++] ?? 1) * DIM), first);
}
