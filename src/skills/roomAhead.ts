import type { Vector3 } from "../engine/space/Vector3.ts";
import { wallAhead } from "./wallAhead.ts";

/** A ray that looks for walls. All in metres. */
interface WallProbe {
  /** Height above the floor. */
  height: number;
  /** Length of the ray. */
  reach: number;
  /** Distance to keep from the wall. */
  gap: number;
}

/** Free distance from a place on the floor to the next wall, in metres; undefined without a wall in reach. */
export function roomAhead(place: Vector3, direction: Vector3, { height, reach, gap }: WallProbe): number | undefined {
  const wall = wallAhead(place.clone().setY(place.y + height), direction, reach);
  return wall && wall.distanceTo(place) - gap;
}
