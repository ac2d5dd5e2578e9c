import type { Zone } from "../../../castle/Zone.ts";
import { hillHeight } from "./hillHeight.ts";
import { land } from "./land.ts";

/** The land round the castle. `front`: metres towards the camera. */
export function hillside(zone: Zone, reach: number, front: number): void {
  land(zone, [-reach, -70, reach, front], 2.5, hillHeight, "#746f70");
}
