import type { Stage } from "../Stage.ts";
import { NIGHT } from "../parts/NIGHT.ts";
import { castleRoom } from "../parts/castleRoom.ts";

/** The hall behind a floating crystal, which is drawn over the picture at (895, 250) of 1800 × 750. */
export async function crystalHall(lit = false): Promise<Stage> {
  const hall = await castleRoom("hall");
  hall.lamps.splice(0, Infinity, ...hall.lamps.filter((_, i) => i % 2 === 0));
  if (lit) hall.lamp([0, 5.2, 15.5], "#9a6cff", 16, 26);
  return { zones: [hall], camera: { at: [0, 2.6, 2], towards: [0, 3.4, 16], fieldOfView: 50 }, ambient: NIGHT, air: { density: 0.005 } };
}
