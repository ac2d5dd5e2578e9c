import { buildZones } from "../../castle/buildZones.ts";
import { readPlan } from "../../castle/Plan.ts";
import { Solids } from "../../castle/Solids.ts";
import type { Zone } from "../../castle/Zone.ts";
import * as indoors from "./indoors.ts";
import { lobby } from "./lobby.ts";
import { addFigure } from "./figure.ts";
import * as outdoors from "./outdoors.ts";
import type { Stage } from "./Stage.ts";

/** Some rooms of the game's castle. */
async function rooms(...names: string[]): Promise<Zone[]> {
  const plan = await readPlan();
  return buildZones(plan, new Solids(plan)).filter(({ name }) => names.includes(name));
}

const NIGHT = [0.02, 0.02, 0.045] as const;

/** By name: what is built anew for each thread. */
export const scenes: Record<string, () => Promise<Stage>> = {
  ...indoors,
  ...outdoors,
  lobby,
  /** The great hall by its last candles; something tall stands on the stairs. */
  greatHall: async () => {
    const [hall] = await rooms("hall");
    hall.lamps.splice(0, Infinity, ...hall.lamps.filter((lamp, i) => lamp.facing ?? i % 4 === 0));
    await addFigure(hall, "r_2004", { clip: "stand", time: 0.5, at: [0, 6.33, 39], turn: 180, scale: 1.7 });
    hall.lamp([0, 8.5, 43.5], "#9ab0ff", 12, 26);
    return { zones: [hall], camera: { at: [0, 1.5, 12.5], towards: [0, 3.2, 30], fieldOfView: 46 }, ambient: NIGHT, air: { density: 0.005 } };
  },
  crystalHall: () => crystalHall(false),
  crystalHallLit: () => crystalHall(true),
};

/** A crystal floats at (895, 250) of 1800 × 750: it is drawn over the picture. */
async function crystalHall(lit: boolean): Promise<Stage> {
  const [hall] = await rooms("hall");
  hall.lamps.splice(0, Infinity, ...hall.lamps.filter((_, i) => i % 2 === 0));
  if (lit) hall.lamp([0, 5.2, 15.5], "#9a6cff", 16, 26);
  return { zones: [hall], camera: { at: [0, 2.6, 2], towards: [0, 3.4, 16], fieldOfView: 50 }, ambient: NIGHT, air: { density: 0.005 } };
}
