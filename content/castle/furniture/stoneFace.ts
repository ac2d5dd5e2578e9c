import type { CastleMesh } from "../CastleMesh.ts";
import { addCurvedSurface } from "./addCurvedSurface.ts";

/** Half width of the face, in metres. */
const HALF_WIDTH = 0.085;
/** Half height of the face, in metres. */
const HALF_HEIGHT = 0.125;
const COLUMN_PLACES = [0, 0.18, 0.31, 0.42, 0.5, 0.58, 0.69, 0.82, 1];
/** Rows at chin, lips, nose, eyes and brow. */
const ROW_PLACES = [0, 0.1, 0.19, 0.235, 0.29, 0.36, 0.48, 0.6, 0.72, 1];

/** A Gaussian hill of height 1. */
const hill = (away: number, wide: number): number => Math.exp(-((away / wide) ** 2));

const socket = (x: number, y: number): number => hill(Math.abs(x) - 0.035, 0.021) * hill(y - 0.024, 0.017);
const lips = (x: number, y: number): number => hill(x, 0.026) * (hill(y + 0.056, 0.009) + hill(y + 0.076, 0.01));
/** The nose, which widens towards its tip. */
const nose = (x: number, y: number): number => {
  const down = Math.min(1, Math.max(0, (0.05 - y) / 0.075));
  return y < -0.034 ? 0 : down * hill(x, 0.009 + 0.008 * down);
};

/** Depth of the face at a point, in metres. */
function depth(x: number, y: number): number {
  const skull = 0.05 * Math.sqrt(Math.max(0, 1 - (x / 0.1) ** 2)) * Math.sqrt(Math.max(0.1, 1 - (y / 0.16) ** 2));
  return skull + 0.026 * nose(x, y) - 0.014 * socket(x, y) + 0.005 * hill(y - 0.052, 0.014) + 0.008 * lips(x, y) + 0.01 * hill(x, 0.024) * hill(y + 0.106, 0.016);
}

/**
 * A calm face with closed eyes, darker towards the hood round it. It is centred on the origin of the mesh's matrix and
 * faces -z.
 */
export function stoneFace(mesh: CastleMesh): void {
  const spot = (u: number, v: number): [number, number] => {
    const y = (v * 2 - 1) * HALF_HEIGHT;
    const narrow = y < 0 ? 1 - 0.45 * (y / HALF_HEIGHT) ** 2 : 1;
    return [(1 - u * 2) * HALF_WIDTH * narrow, y];
  };
  addCurvedSurface(mesh, {
    columns: COLUMN_PLACES,
    rows: ROW_PLACES,
    size: [HALF_WIDTH * 2, HALF_HEIGHT * 2],
    at: (u, v) => {
      const [x, y] = spot(u, v);
      return [x, y, -depth(x, y)];
    },
    shade: (u, v) => {
      const [x, y] = spot(u, v);
      const mouth = hill(x, 0.024) * hill(y + 0.066, 0.005);
      const belowNose = hill(x, 0.014) * hill(y + 0.038, 0.007);
      return (1 - 0.62 * socket(x, y) - 0.6 * mouth - 0.45 * belowNose) * (1 - 0.6 * Math.abs(u * 2 - 1) ** 3) * (1 - 0.5 * v ** 6);
    },
  });
}
