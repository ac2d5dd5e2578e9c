/*
 * Furnishes a long room with portraits on both walls, then lights one figure in it with cold lamps
 * and a single warm one. The figure is awaited before the stage is returned, so the scene is
 * complete when its promise resolves.
 */
import type { Stage } from "../Stage.ts";
import { NIGHT } from "../parts/NIGHT.ts";
import { addFigure } from "../parts/addFigure.ts";
import { furnishedRoom } from "../parts/furnishedRoom.ts";
import { times } from "../parts/times.ts";

/** A lonely hunter among portraits. */
export async function gallery(): Promise<Stage> {
  const zone = furnishedRoom({ area: [-4.4, -2, 4.4, 36], ceiling: 5.4, walls: "green", panels: "panelling", floor: "parquet" }, [
    ...times(6, (i) => ["portrait", -4.06, 4 + i * 4.6, 270] as const),
    ...times(6, (i) => ["portrait", 4.06, 4 + i * 4.6, 90] as const),
    ["sconce", -4.06, 6.4, 270],
    ["sconce", 4.06, 15.6, 90],
    ...times(9, (i) => ["carpet", 0, 2 + i * 3.4, 90] as const),
    ["statue", -3.3, 20, 270],
    ["statue", 3.3, 11, 90],
  ]);
  // The strongest lamp is 9 m behind the figure, so that the figure stands out against a lit
  // background.
  zone.lamp([0, 3.4, 21], "#9ab0ff", 7, 18);
  zone.lamp([1.6, 2.8, 9], "#8a9cff", 0.7, 7);
  // Rim light for its outline and face.
  zone.lamp([-3.2, 2.9, 14], "#a9bcff", 3, 7);
  // Low and between the camera and the figure, it adds warmth to the side that the viewer sees.
  zone.lamp([-1.2, 1.7, 9.4], "#ff7a3a", 0.8, 5);
  await addFigure(zone, "r_2001", { clip: "stand", time: 0.6, at: [-2.2, 0, 12], turn: 172, scale: 1.15 });
  return { zones: [zone], camera: { at: [0.4, 1.1, 2], towards: [0, 1.75, 14], fieldOfView: 38 }, ambient: NIGHT, air: { density: 0.007 } };
}
