import { buildZones } from "../../castle/buildZones.ts";
import { readPlan } from "../../castle/Plan.ts";
import { Solids } from "../../castle/Solids.ts";
import type { Zone } from "../../castle/Zone.ts";
import type { Stage } from "./Stage.ts";

/** Some rooms of the game's castle. */
async function rooms(...names: string[]): Promise<Zone[]> {
  const plan = await readPlan();
  return buildZones(plan, new Solids(plan)).filter(({ name }) => names.includes(name));
}

const NIGHT = [0.02, 0.02, 0.045] as const;

/** By name: what is built anew for each thread. */
export const scenes: Record<string, () => Promise<Stage>> = {
  hall: async () => ({
    zones: await rooms("hall"),
    camera: { at: [0, 2.4, 4], towards: [0, 3.6, 24], fieldOfView: 52 },
    ambient: NIGHT,
    air: { density: 0.012 },
  }),
  library: async () => ({
    zones: await rooms("library"),
    camera: { at: [-10.5, 1.9, 7], towards: [-24, 2, 7], fieldOfView: 52 },
    ambient: NIGHT,
    air: { density: 0.012 },
  }),
};
