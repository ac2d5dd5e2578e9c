import type { Vector3 } from "../../engine/space/Vector3.ts";
import type { Vein } from "../../engine/space/Veins3D.ts";

/** Size of the floor's fields in metres. A vein joins another one in the same or a neighbouring field. */
const FIELD_SIZE = 1.5;
/** Height of the fields in metres. */
const FIELD_HEIGHT = 3;
/** Length up to which branches are left out, in metres. */
const MIN_LENGTH = 8;
/** Number of times that the corners are rounded. */
const ROUNDING_COUNT = 3;

/** Offsets of neighbouring fields. */
const OFFSETS = [-1, 0, 1];

interface Spot {
  point: Vector3;
  /** Distance to the goal. */
  metres: number;
}

const field = ({ x, y, z }: Vector3, right = 0, ahead = 0): string =>
  `${Math.round(x / FIELD_SIZE) + right} ${Math.round(y / FIELD_HEIGHT)} ${Math.round(z / FIELD_SIZE) + ahead}`;

function rounded(points: readonly Vector3[]): Vector3[] {
  return points.map((point, i) => {
    const [before, after] = [points[i - 1], points[i + 1]];
    return before && after ? point.clone().lerp(before.clone().lerp(after, 0.5), 0.5) : point;
  });
}

/** Joins paths to a tree: each one ends where it meets a shorter one. */
export function growVeins(ways: readonly (readonly Vector3[])[]): Vein[] {
  const taken = new Map<string, Spot>();
  const veins: Vein[] = [];
  for (const way of [...ways].sort((a, b) => a.length - b.length)) {
    let points: Vector3[] = [];
    let joined: Spot | undefined;
    for (const point of way) {
      points.push(point);
      joined = taken.get(field(point));
      if (joined) break;
    }
    if (joined) points.push(joined.point);
    for (let i = 0; i < ROUNDING_COUNT; i++) points = rounded(points);
    const metres = points.map(() => joined?.metres ?? 0);
    for (let i = points.length - 2; i >= 0; i--) metres[i] = metres[i + 1] + points[i].distanceTo(points[i + 1]);
    if (!points.length || metres[0] - metres[metres.length - 1] < MIN_LENGTH) continue;
    veins.push({ points, metres });
    points.forEach((point, i) => {
      for (const right of OFFSETS)
        for (const ahead of OFFSETS) taken.set(field(point, right, ahead), { point, metres: metres[i] });
    });
  }
  return veins;
}
