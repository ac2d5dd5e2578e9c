import type { Vector3 } from "../../engine/space/Vector3.ts";
import { NavMgr } from "../../framework/navigation/NavMgr.ts";

/** Metres ahead at which free floor is looked for, behind a door's frame as behind a bench. */
const AHEAD = [1.2, 1.8, 2.4, 3.2];
/** How much longer than the straight way the one round a corner may be. More would lead past what one runs to on purpose. */
const DETOUR = 1.4;
/** Metres between a place and the floor that count as none; and beside a wall, where the way round something ends as well. */
const TOUCH = 0.05;
const BESIDE = 0.4;

/** The step of who runs against a door's frame or the corner of a table: round it, if the way goes on close behind it. */
export function leadRound(place: Vector3, step: Vector3): Vector3 | undefined {
  const nav = NavMgr.instance;
  for (const far of AHEAD) {
    const goal = place.clone().addScaledVector(step, far / step.length());
    const floor = nav.step(goal, goal);
    if (!floor || Math.hypot(floor.x - goal.x, floor.z - goal.z) > BESIDE) continue;
    const way = nav.cornersTo(place, floor);
    const length = way.reduce((sum, corner, i) => sum + corner.distanceTo(way[i - 1] ?? place), 0);
    const corner = way.findIndex((point) => point.distanceTo(place) > TOUCH);
    if (way.length > 1 && length < far * DETOUR) return way[corner].clone().sub(place).setY(0).setLength(step.length());
  }
  return undefined;
}
