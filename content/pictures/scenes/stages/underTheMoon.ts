import { Zone } from "../../../castle/Zone.ts";
import type { Stage } from "../Stage.ts";
import { castleOnHill } from "../parts/castleOnHill.ts";
import { hillHeight } from "../parts/hillHeight.ts";
import { hillside } from "../parts/hillside.ts";
import { skyOf } from "../parts/skyOf.ts";

/** The castle on its hill under a violet moon, far away. The middle is free for the title and the buttons. */
export async function underTheMoon(): Promise<Stage> {
  const zone = new Zone("hill");
  castleOnHill(zone);
  hillside(zone, 150, 186);
  for (const [x, z] of [
    [-9.4, 162],
    [-12.8, 158],
    [10.4, 163],
    [13.6, 157],
    [-16, 152],
    [17.5, 151],
    [-8.2, 168],
    [8.6, 169],
  ])
    zone.furnish("deadTree", [x, hillHeight(x, z), z], x * 7);
  return {
    zones: [zone],
    camera: { at: [0, hillHeight(0, 182) + 1.6, 182], towards: [0, 27, 0], fieldOfView: 37 },
    sky: skyOf({
      zenith: [0.008, 0.004, 0.03],
      horizon: [0.1, 0.045, 0.21],
      clouds: [0.035, 0.018, 0.085],
      cover: 0.75,
      stars: true,
      disc: { at: [0.47, 0.24, -1], size: 3.2, light: [0.62, 0.4, 1.05], halo: 1.7 },
    }),
    sun: { from: [0.35, 0.5, -0.9], light: [0.7, 0.55, 1.3], soft: 0.06 },
    ambient: [0.02, 0.014, 0.045],
    air: { density: 0.0016, height: 14 },
  };
}
