import type { Match } from "../../world/Match.ts";
import { initHidePointsEntity } from "./initHidePointsEntity.ts";
import { initMachinesEntity } from "./initMachinesEntity.ts";
import { initPortalEntity } from "./initPortalEntity.ts";

/** What stands in the castle for this match. Before the characters, who remember it. */
export function createMapObjects(match: Match): void {
  initHidePointsEntity(match);
  initMachinesEntity(match);
  initPortalEntity(match);
}
