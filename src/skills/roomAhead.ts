import type { Vector3 } from "../engine/space/Vector3.ts";
import { wallAhead } from "./wallAhead.ts";

/** All in metres. */
interface Look {
  /** Above the place, where a wall is looked for. */
  height: number;
  reach: number;
  /** That stay free before the wall. */
  gap: number;
}

/** Metres from a place on the floor to what can be put before the wall ahead; undefined when none is within reach. */
export function roomAhead(place: Vector3, way: Vector3, { height, reach, gap }: Look): number | undefined {
  const wall = wallAhead(place.clone().setY(place.y + height), way, reach);
  return wall && wall.distanceTo(place) - gap;
}
