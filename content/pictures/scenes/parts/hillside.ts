import type { Zone } from "../../../castle/Zone.ts";
import { hillHeight } from "./hillHeight.ts";
import { land } from "./land.ts";

/** The land around it, `front` metres towards the eye. */
export function hillside(zone: Zone, reach: number, front: number): void {
  land(zone, [-reach, -70, reach, front], 2.5, hillHeight, "#746f70");
}
