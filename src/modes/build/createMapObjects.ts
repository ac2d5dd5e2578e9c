import type { Match } from "../../world/Match.ts";
import { createMachines } from "./createMachines.ts";

/** What stands in the castle for this match. */
export function createMapObjects(match: Match): void {
  createMachines(match);
}
