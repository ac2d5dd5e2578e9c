import type { Vector3 } from "../../engine/space/Vector3.ts";
import { Ring } from "./Ring.ts";

/** Metres from the middle of a thing to who walks round it. Machines count as reached within 1.5. */
const RADIUS = 1.2;
/** Who wants to get this near to the middle wants the thing itself. */
const ITSELF = 0.5;

/** Leads a way round a thing that stands on free floor. A way to the thing itself ends beside it, on the side from which it comes. */
export function walkRound(way: readonly Vector3[], middle: Vector3): readonly Vector3[] {
  const ring = new Ring(middle, RADIUS);
  const cut = ring.cut(way);
  if (!cut) return way;
  const { before, enter, leave, after } = cut;
  const goal = way.at(-1)!;
  if (Math.hypot(goal.x - middle.x, goal.z - middle.z) < ITSELF && after.length === 1) return [...before, enter];
  return [...before, ...ring.arc(enter, leave), ...after];
}
