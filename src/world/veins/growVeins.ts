import type { Vector3 } from "../../engine/space/Vector3.ts";
import type { Vein } from "../../engine/space/Veins3D.ts";

/** Metres: the floor's fields. A vein runs into another one that lies in the same or the next field. */
const FIELD = 1.5;
const STOREY = 3;
/** Metres of a branch that is left out: whoever stands at its end sees the vein that it would join. */
const SHORT = 8;
/** How often corners are rounded. */
const ROUNDS = 3;

const AROUND = [-1, 0, 1];

interface Spot {
  point: Vector3;
  /** That are left to the goal. */
  metres: number;
}

const field = ({ x, y, z }: Vector3, right = 0, ahead = 0): string =>
  `${Math.round(x / FIELD) + right} ${Math.round(y / STOREY)} ${Math.round(z / FIELD) + ahead}`;

function rounded(points: readonly Vector3[]): Vector3[] {
  return points.map((point, i) => {
    const [before, after] = [points[i - 1], points[i + 1]];
    return before && after ? point.clone().lerp(before.clone().lerp(after, 0.5), 0.5) : point;
  });
}

/** Makes a tree of ways that lead to goals: each one runs until it comes to another that is there already. */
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
    for (let i = 0; i < ROUNDS; i++) points = rounded(points);
    const metres = points.map(() => joined?.metres ?? 0);
    for (let i = points.length - 2; i >= 0; i--) metres[i] = metres[i + 1] + points[i].distanceTo(points[i + 1]);
    if (!points.length || metres[0] - metres[metres.length - 1] < SHORT) continue;
    veins.push({ points, metres });
    points.forEach((point, i) => {
      for (const right of AROUND)
        for (const ahead of AROUND) taken.set(field(point, right, ahead), { point, metres: metres[i] });
    });
  }
  return veins;
}
