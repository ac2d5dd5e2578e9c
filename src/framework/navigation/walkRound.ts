import type { Vector3 } from "../../engine/space/Vector3.ts";
import { Ring } from "./Ring.ts";

/** Metres from the middle of a thing to who walks round it. Machines count as reached within 1.5. */
const RADIUS = 1.2;
/** Who wants to get this near to the middle wants the thing itself. */
const ITSELF = 0.5;

/** Leads a way round a thing that stands on free floor. A way to the thing itself ends beside it, on the side from which it comes. */
export function walkRound(way: readonly Vector3[], middle: Vector3): readonly Vector3[] {
  const ring = new Ring(middle, RADIUS);
  const crossings = way.slice(1).map((to, i) => ring.crossing(way[i], to));
  const first = crossings.findIndex(Boolean);
  if (first < 0) return way;
  const last = crossings.findLastIndex(Boolean);
  const enter = way[first].clone().lerp(way[first + 1], crossings[first]![0]);
  const goal = way.at(-1)!;
  if (Math.hypot(goal.x - middle.x, goal.z - middle.z) < ITSELF && last === way.length - 2) return [...way.slice(0, first + 1), enter];
  const leave = way[last].clone().lerp(way[last + 1], crossings[last]![1]);
  return [...way.slice(0, first + 1), ...ring.arc(enter, leave), ...way.slice(last + 1)];
}
