import type { Vector3 } from "../../engine/space/Vector3.ts";
import { NavMgr } from "../../framework/navigation/NavMgr.ts";

/** Metres ahead at which free floor is looked for, behind a door's frame as behind a bench. */
const AHEAD = [1.2, 1.8, 2.4, 3.2];
/** How much longer than the straight way the one round a corner may be. More would lead past what one runs to on purpose. */
const DETOUR = 1.4;
/** Metres between a place and the floor that count as none; and beside a wall, where the way round something ends as well. */
const TOUCH = 0.05;
const BESIDE = 0.4;
/** Cosine of the angle between a step and the way to the light within which somebody follows that. */
const ALONG = 0.5;

/** A step towards the first corner of a way that lies elsewhere. */
function towards(way: readonly Vector3[], place: Vector3, length: number): Vector3 | undefined {
  return way.find((point) => point.distanceTo(place) > TOUCH)?.clone().sub(place).setY(0).setLength(length);
}

/** The step of who runs against a door's frame or the corner of a table: round it, if the way goes on close behind it. */
export function leadRound(place: Vector3, step: Vector3): Vector3 | undefined {
  const nav = NavMgr.instance;
  for (const far of AHEAD) {
    const goal = place.clone().addScaledVector(step, far / step.length());
    const floor = nav.step(goal, goal);
    if (!floor || Math.hypot(floor.x - goal.x, floor.z - goal.z) > BESIDE) continue;
    const way = nav.cornersTo(place, floor);
    const length = way.reduce((sum, corner, i) => sum + corner.distanceTo(way[i - 1] ?? place), 0);
    if (way.length > 1 && length < far * DETOUR) return towards(way, place, step.length());
  }
  return undefined;
}

/** The step of who runs against something on the way to where light leads. */
export function leadAlongLight(place: Vector3, step: Vector3, light: Vector3 | undefined): Vector3 | undefined {
  const way = light?.clone().sub(place).setY(0).normalize();
  const isMeant = way && way.dot(step) > ALONG * step.length();
  return isMeant ? towards(NavMgr.instance.cornersTo(place, light!), place, step.length()) : undefined;
}
