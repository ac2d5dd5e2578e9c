import { Zone } from "../../../castle/Zone.ts";
import type { Stage } from "../Stage.ts";
import { addFigure } from "../parts/addFigure.ts";
import { castleOnHill } from "../parts/castleOnHill.ts";
import { grave } from "../parts/grave.ts";
import { hillHeight } from "../parts/hillHeight.ts";
import { hillside } from "../parts/hillside.ts";
import { skyOf } from "../parts/skyOf.ts";

/**
 * Running hiders. The last number: height of the ridge behind them in metres, which sets their legs off against the
 * sky.
 */
const RUNNERS = [
  ["r_1001", -16.9, 65.2, 0.1, 0.95],
  ["r_1004", -20.5, 64.2, 0.35, 0.7],
  ["r_1003", -18.7, 64.7, 0.55, 0.85],
  ["r_1010", -16.1, 63.4, 0.2, 1.5],
] as const;

/** Hiders running from the castle at dawn, as silhouettes, since any character may have escaped. */
export async function escape(): Promise<Stage> {
  const zone = new Zone("hill");
  castleOnHill(zone);
  hillside(zone, 110, 74);
  for (const [name, x, z, time, ridge] of RUNNERS) {
    await addFigure(zone, name, { clip: "run", time, at: [x, hillHeight(x, z) + ridge, z], turn: -72, scale: 1.55, isDark: true });
  }
  for (const [x, z] of [
    [2, 56],
    [7, 50],
    [-36, 50],
    [-2.5, 63],
  ])
    zone.furnish("deadTree", [x, hillHeight(x, z) - 0.1, z], x * 9);
  [
    [-7.6, 59.4],
    [-22, 61],
    [-24, 63],
  ].forEach(([x, z], i) => grave(zone, [x, hillHeight(x, z), z], i));
  return {
    zones: [zone],
    camera: { at: [-13, hillHeight(-13, 73) + 0.5, 73], towards: [-20, 12, 20], fieldOfView: 56 },
    sky: skyOf({
      zenith: [0.1, 0.12, 0.3],
      horizon: [1.25, 0.55, 0.3],
      clouds: [0.34, 0.2, 0.3],
      cover: 0.7,
      disc: { at: [-0.72, 0.13, -1], size: 2.2, light: [3, 1.9, 0.9], halo: 1.3 },
    }),
    sun: { from: [-0.7, 0.28, -0.75], light: [2.2, 1.15, 0.55], soft: 0.04 },
    ambient: [0.14, 0.11, 0.16],
    air: { density: 0.003, height: 9 },
  };
}
