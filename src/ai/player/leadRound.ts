import { fixedVector } from "../../engine/space/fixedVector.ts";
import type { Vector3 } from "../../engine/space/Vector3.ts";
import { NavMgr } from "../../framework/navigation/NavMgr.ts";
import { cornersBehind } from "./cornersBehind.ts";

/** Behind a door's frame as behind a bench; more would lead past what one runs to on purpose. Beside a wall, where the way round something ends as well, counts. */
const ROUND = { ahead: [1.2, 1.8, 2.4, 3.2], beside: 0.4, most: 1.4 };
/** Degrees to either side at which the way may go on, too. */
const SIDES = [0, 20, -20];
const RADIANS = Math.PI / 180;
const UP = fixedVector(0, 1, 0);
/** Metres between a place and a corner that count as none. */
const TOUCH = 0.05;
/** Cosine of the angle between a step and the way to the light within which somebody follows that. */
const ALONG = 0.5;

/** Of a way that lies elsewhere. */
const firstCorner = (way: readonly Vector3[], place: Vector3): Vector3 | undefined => way.find((point) => point.distanceTo(place) > TOUCH);

const stepTo = (corner: Vector3 | undefined, place: Vector3, length: number): Vector3 | undefined => corner?.clone().sub(place).setY(0).setLength(length);

/** The step of who runs against a door's frame or the corner of a table: round the nearer end of it, if the way goes on close behind it. */
export function leadRound(place: Vector3, step: Vector3): Vector3 | undefined {
  const heading = step.clone().normalize();
  const ends = SIDES.flatMap((degrees) => firstCorner(cornersBehind(place, heading.clone().applyAxisAngle(UP, degrees * RADIANS), ROUND), place) ?? []);
  const [nearest] = ends.sort((a, b) => a.distanceTo(place) - b.distanceTo(place));
  return stepTo(nearest, place, step.length());
}

/** The step of who runs against something on the way to where light leads. */
export function leadAlongLight(place: Vector3, step: Vector3, light: Vector3 | undefined): Vector3 | undefined {
  const way = light?.clone().sub(place).setY(0).normalize();
  const isMeant = way && way.dot(step) > ALONG * step.length();
  return isMeant ? stepTo(firstCorner(NavMgr.instance.cornersTo(place, light!), place), place, step.length()) : undefined;
}
