import { Vector3 } from "../../engine/space/Vector3.ts";

/** Metres from the middle of a thing to who walks round it. Machines count as reached within 1.5. */
const RADIUS = 1.2;
/** Who passes nearly as far away needn't turn. */
const GRAZE = 0.05;
/** Who wants to get this near to the middle wants the thing itself. */
const ITSELF = 0.5;
/** What lies higher or lower is on another storey. */
const HEIGHT = 1.5;
const STEP = Math.PI / 4;

/** Where a stretch enters and leaves the circle, as shares of it; undefined when it stays outside. */
function crossing(from: Vector3, to: Vector3, { x, y, z }: Vector3): [number, number] | undefined {
  const [dx, dz, px, pz] = [to.x - from.x, to.z - from.z, from.x - x, from.z - z];
  const length = Math.hypot(dx, dz);
  if (Math.abs((from.y + to.y) / 2 - y) > HEIGHT) return undefined;
  if (length === 0) return Math.hypot(px, pz) < RADIUS - GRAZE ? [0, 0] : undefined;
  const nearest = -(px * dx + pz * dz) / length;
  const aside = Math.abs(px * dz - pz * dx) / length;
  if (aside > RADIUS - GRAZE) return undefined;
  const half = Math.sqrt(RADIUS ** 2 - aside ** 2);
  const [enter, leave] = [(nearest - half) / length, (nearest + half) / length];
  return leave <= 0 || enter >= 1 ? undefined : [Math.max(0, enter), Math.min(1, leave)];
}

/** Corners on the circle, the short way from beside one point to beside another. */
function arc(from: Vector3, to: Vector3, { x, y, z }: Vector3): Vector3[] {
  const start = Math.atan2(from.z - z, from.x - x);
  let turn = Math.atan2(to.z - z, to.x - x) - start;
  if (Math.abs(turn) > Math.PI) turn -= Math.sign(turn) * 2 * Math.PI;
  const steps = Math.max(1, Math.ceil(Math.abs(turn) / STEP));
  return Array.from({ length: steps + 1 }, (_, i) => {
    const angle = start + (turn * i) / steps;
    return new Vector3(x + Math.cos(angle) * RADIUS, y, z + Math.sin(angle) * RADIUS);
  });
}

/** Leads a way round a thing that stands on free floor. A way to the thing itself ends beside it, on the side from which it comes. */
export function walkRound(way: readonly Vector3[], middle: Vector3): readonly Vector3[] {
  const crossings = way.slice(1).map((to, i) => crossing(way[i], to, middle));
  const first = crossings.findIndex(Boolean);
  if (first < 0) return way;
  const last = crossings.findLastIndex(Boolean);
  const enter = way[first].clone().lerp(way[first + 1], crossings[first]![0]);
  const goal = way.at(-1)!;
  if (Math.hypot(goal.x - middle.x, goal.z - middle.z) < ITSELF && last === way.length - 2) return [...way.slice(0, first + 1), enter];
  const leave = way[last].clone().lerp(way[last + 1], crossings[last]![1]);
  return [...way.slice(0, first + 1), ...arc(enter, leave, middle), ...way.slice(last + 1)];
}
