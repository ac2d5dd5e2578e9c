import type { Match } from "../../world/Match.ts";
import { createHidePoints } from "./createHidePoints.ts";
import { createMachines } from "./createMachines.ts";
import { createPortal } from "./createPortal.ts";

/** What stands in the castle for this match. Before the characters, who remember it. */
export function createMapObjects(match: Match): void {
  createHidePoints(match);
  createMachines(match);
  createPortal(match);
}
