/*
 * Builds all zones of the plan and picks one by name, so each call costs a whole castle; `name`
 * must exist there.
 */
import { readPlan } from "../../../castle/Plan.ts";
import { Solids } from "../../../castle/Solids.ts";
import type { Zone } from "../../../castle/Zone.ts";
import { buildZones } from "../../../castle/buildZones.ts";

/** A room from the game's castle. */
export async function castleRoom(name: string): Promise<Zone> {
  const plan = await readPlan();
  return buildZones(plan, new Solids(plan)).find((zone) => zone.name === name)!;
}
