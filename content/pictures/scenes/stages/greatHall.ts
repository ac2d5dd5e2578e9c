import type { Stage } from "../Stage.ts";
import { NIGHT } from "../parts/NIGHT.ts";
import { addFigure } from "../parts/addFigure.ts";
import { castleRoom } from "../parts/castleRoom.ts";

/** The great hall by its last candles; something tall stands on the stairs. */
export async function greatHall(): Promise<Stage> {
  const hall = await castleRoom("hall");
  hall.lamps.splice(0, Infinity, ...hall.lamps.filter((lamp, i) => lamp.facing ?? i % 4 === 0));
  await addFigure(hall, "r_2004", { clip: "stand", time: 0.5, at: [0, 6.33, 39], turn: 180, scale: 1.7 });
  hall.lamp([0, 8.5, 43.5], "#9ab0ff", 12, 26);
  // The moon on the stairs.
  hall.lamp([0, 7, 27], "#7f95e0", 5, 20);
  return { zones: [hall], camera: { at: [0, 1.5, 12.5], towards: [0, 3.2, 30], fieldOfView: 46 }, ambient: NIGHT, air: { density: 0.005 } };
}
