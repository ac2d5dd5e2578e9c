import type { Stage } from "../Stage.ts";
import { NIGHT } from "../parts/NIGHT.ts";
import { addFigure } from "../parts/addFigure.ts";
import { castleRoom } from "../parts/castleRoom.ts";

/** The great hall by its last candles, with a tall figure on the stairs. */
export async function greatHall(): Promise<Stage> {
  const hall = await castleRoom("hall");
  hall.lamps.splice(0, Infinity, ...hall.lamps.filter((lamp, i) => lamp.facing ?? i % 4 === 0));
  await addFigure(hall, "r_2004", { clip: "stand", time: 0.5, at: [0, 3.58, 33], turn: 180, scale: 1.8 });
  hall.lamp([0, 8.5, 43.5], "#9ab0ff", 14, 26);
  // Moonlight on the stairs.
  hall.lamp([0, 9, 28], "#7f95e0", 6, 20);
  // A fire below the figure's face.
  hall.lamp([0.6, 3.2, 29.6], "#ff6a2a", 3, 9);
  // The text covers the right side.
  return { zones: [hall], camera: { at: [0.8, 1.4, 20], towards: [-2.9, 3.7, 30], fieldOfView: 46 }, ambient: NIGHT, air: { density: 0.005 } };
}
