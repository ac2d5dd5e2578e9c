/*
 * Builds the castle's stone furniture out of simple shapes and gathers it, with the imported
 * statue, in one record. Each piece gives a size and a build method, which adds boxes, lathes,
 * tubes or fluted bodies to the mesh it is handed, with y 0 at the foot. A surface call sets the
 * look of the shapes after it, so the order of the calls matters. The altar and the sarcophagus
 * also hand the whole shop on to candle.
 */
import { Color, type Vector3 } from "three";
import { fluted } from "../../gltf/fluted.ts";
import { placed } from "../../gltf/placed.ts";
import { randomAt } from "../../noise.ts";
import { CANDLE_LIGHT, candle } from "./lights.ts";
import { BRASS } from "./metals.ts";
import type { Piece } from "./Piece.ts";
import { statue } from "./statue.ts";

const STONE_TINT = "#a49c9c";
const FIGURE_TINT = "#bcb8be";

const altar: Piece = {
  size: [2.8, 1.1, 1.1],
  build(shop) {
    const { mesh } = shop;
    mesh.surface("ashlar", STONE_TINT).box([0, 0.5, 0], [2.5, 1, 0.9], "-y").surface("plaster", STONE_TINT).box([0, 1.03, 0], [2.8, 0.1, 1.1]).box([0, 0.07, 0], [2.66, 0.14, 1.04], "-y");
    // The cloth is 1.12 deep on a slab of 1.1, so it stands out by 0.01 and doesn't coincide with
    // the stone. Its hanging part ends at y 1.08, where the upper part begins.
    mesh.surface("crimson", "#a89090").box([0, 1.09, 0], [1.1, 0.02, 1.12], "-y").box([0, 0.78, -0.56], [1.1, 0.6, 0.02]);
    // The candles stand on the slab, whose top is at 1.03 + 0.05 = 1.08. Their x also picks the
    // random number for their height.
    for (const x of [-1.1, -0.85, 0.8, 1.08]) candle(shop, [x, 1.08, 0.1], 0.2 + shop.random(x * 10) * 0.25);
    mesh.surface("metal", BRASS).within(placed([0, 1.1, 0.1]), (it) => it.lathe([[0.14, 0], [0.03, 0.06], [0.03, 0.22], [0.15, 0.34], [0.14, 0.48]], 10));
    shop.light([0, 1.7, -0.5], CANDLE_LIGHT, 1.7, 10);
  },
};

/** A sarcophagus with a knight on its lid. Candles at its feet make the obstacle visible in the dark. */
const sarcophagus: Piece = {
  size: [1.3, 1.15, 2.5],
  build(shop) {
    const { mesh, random } = shop;
    for (const side of [-1, 1]) candle(shop, [side * 0.42, 0.92, -1.05], 0.12 + random(side + 5) * 0.1, side > 0 ? 0.4 : 0);
    shop.light([0, 1.3, -1.05], CANDLE_LIGHT, 0.5, 5);
    mesh.surface("ashlar", "#8c8688").box([0, 0.4, 0], [1.1, 0.8, 2.26], "-y+y").surface("plaster", "#948c8a").box([0, 0.08, 0], [1.35, 0.16, 2.5], "-y").box([0, 0.75, 0], [1.2, 0.08, 2.36], "-y");
    // Above 0.6 the lid lies 0.2 m aside and turned by 9 degrees. The knight is built in the lid's
    // matrix and moves with it, but the candles are placed outside it and stay.
    const isMoved = random(1) > 0.6;
    mesh.within(placed([isMoved ? 0.2 : 0, 0.86, 0], [0, isMoved ? 9 : 0, 0]), (it) => {
      it.surface("slabs", STONE_TINT).box([0, 0, 0], [1.25, 0.14, 2.4]).surface("plaster", FIGURE_TINT);
      it.box([0, 0.11, 0.86], [0.56, 0.1, 0.36], "-y").sphere([0, 0.22, 0.82], [0.11, 0.1, 0.14], 7, 5);
      it.tube([[0, 0.1, 0.62], [0, 0.14, 0.42], [0, 0.12, 0], [0, 0.1, -0.5]], [0.13, 0.23, 0.19, 0.2], 8);
      for (const side of [-1, 1]) {
        it.tube([[side * 0.1, 0.12, -0.3], [side * 0.1, 0.12, -0.9], [side * 0.13, 0.24, -0.98]], [0.1, 0.07, 0.03], 6);
        // The arms end at y 0.36, the height of the sword, just behind its guard, so the hands
        // meet on the hilt.
        it.tube([[side * 0.25, 0.16, 0.5], [side * 0.28, 0.17, 0.2], [side * 0.02, 0.36, 0.26]], [0.075, 0.06, 0.03], 5);
      }
      // A sword along the body.
      it.box([0, 0.36, -0.12], [0.05, 0.03, 0.86], "-y").box([0, 0.36, 0.2], [0.28, 0.04, 0.05], "-y");
    });
  },
};

const column: Piece = {
  size: [0.9, 5.7, 0.9],
  build({ mesh }) {
    mesh.surface("ashlar", STONE_TINT).box([0, 0.2, 0], [1, 0.4, 1], "-y");
    const ring = (...profile: [radius: number, height: number][]): void => void mesh.lathe(profile, 10);
    mesh.surface("plaster", "#b4aaa6");
    ring([0.46, 0.4], [0.34, 0.62]);
    // Starts 0.02 below the end of the shaft at 4.9, so no gap shows, and ends at 5.49, the
    // underside of the top plate.
    ring([0.33, 4.88], [0.37, 4.98], [0.52, 5.49]);
    // Each drum is as high as a square of the texture, so that nothing is stretched.
    mesh.surface("slabs", "#d0c6c2");
    ring([0.335, 0.6], [0.325, 2.7]);
    ring([0.325, 2.7], [0.315, 4.9]);
    mesh.surface("plaster", "#b4aaa6").box([0, 5.6, 0], [1.06, 0.22, 1.06], "+y");
  },
};

/** A pillar of four slender shafts, which carries a corner of the canopy over the grail. */
const pillar: Piece = {
  size: [0.6, 3.8, 0.6],
  build({ mesh }) {
    mesh.surface("plaster", "#c0b8b4").box([0, 0.12, 0], [0.66, 0.24, 0.66], "-y");
    // The third number is the depth of the flutes: shallow at the foot, then deep enough to part
    // the body into four shafts, with 4 of the 16 sides each.
    fluted(mesh, [[0.27, 0.24, 0.02], [0.19, 0.4, 0.09], [0.18, 2.56, 0.09]], 4, 16);
    mesh.lathe([[0.2, 2.54], [0.24, 2.6], [0.2, 2.66], [0.31, 2.86]], 8);
    mesh.box([0, 2.93, 0], [0.62, 0.14, 0.62]).box([0, 3.75, 0], [0.42, 1.5, 0.42], "-y+y").box([0, 4.52, 0], [0.54, 0.1, 0.54]);
    // The turn by 45 degrees sets the four sides of the spire parallel to those of the box below.
    mesh.within(placed([0, 4.57, 0], [0, 45, 0]), (it) => it.lathe([[0.26, 0], [0.07, 0.75], [0.12, 0.8], [0, 0.98]], 4, true));
  },
};

/** Tints stone green from below, with streaks of water. */
function addMoss(colour: Color, { x, y, z }: Vector3): void {
  // Only x and z choose the number, so points above each other share it and the streaks run
  // downwards.
  const streak = randomAt(Math.round(x * 5), Math.round(z * 5));
  // At y 0 a streak of 0 gives a share of 0.9 * 0.5 = 0.45, and a streak of 1 gives 1.08, capped
  // at 0.85. From y 1.5 upwards the factor for height stays at 0.15.
  colour.lerp(new Color("#33483a"), Math.min(0.85, Math.max(0.15, 0.9 - y * 0.5) * (0.5 + streak * 0.7))).multiplyScalar(0.62 + streak * 0.4);
}

const fountain: Piece = {
  size: [3, 1.3, 3],
  build({ mesh, glow, light }) {
    // Must be read before the first shape, as the moss is painted from this vertex on.
    const first = mesh.vertexCount;
    mesh.surface("plaster", "#aaa49e").lathe([[1.5, 0], [1.5, 0.12], [1.4, 0.18], [1.4, 0.5], [1.52, 0.54], [1.52, 0.64], [1.3, 0.64], [1.28, 0.3]], 16, true);
    // One profile makes stem, bowl and top: it climbs to the rim at 1.57, returns down the inside
    // to 1.42 and rises again.
    fluted(mesh, [[0.34, 0.3], [0.2, 0.46, 0.03], [0.17, 1.05, 0.03], [0.3, 1.22, 0.05], [0.74, 1.5, 0.07], [0.78, 1.57], [0.7, 1.55], [0.14, 1.42], [0.1, 1.95], [0.2, 2.1, 0.03], [0.3, 2.22, 0.04], [0, 2.2]], 8, 24);
    mesh.paint(addMoss, first);
    const water = (radius: number, height: number): void => void glow.within(placed([0, height, 0]), (it) => it.lathe([[radius, 0], [0, 0.001]], 14));
    glow.colour("#102c36");
    // Slightly wider than the basin is at this height, so the edge of the water is hidden in the
    // stone.
    water(1.3, 0.5);
    water(0.66, 1.53);
    light([0, 0.9, 0], "#4a9ac8", 0.9, 7);
  },
};

export const STONEWORK = { statue, altar, sarcophagus, column, pillar, fountain } satisfies Record<string, Piece>;
