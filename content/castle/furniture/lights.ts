/*
 * Builds the sources of light, from a single candle to a fireplace. A piece combines solid parts
 * in `mesh`, shining parts in `glow`, soft halos and usually one light for the whole piece,
 * however many candles it has. The exported candle draws the wax and calls flame, which recolours
 * the vertices it has just added. Candle leaves another surface selected on the mesh, so code that
 * draws metal after it must select the metal again.
 */
import { Vector3 } from "three";
import type { Point } from "../../gltf/MeshBuilder.ts";
import { placed } from "../../gltf/placed.ts";
import { wallMark } from "./marks.ts";
import { IRON, OLD_BRASS } from "./metals.ts";
import type { Piece, FurnitureBuilder } from "./Piece.ts";

export const CANDLE_LIGHT = "#ffa552";

/** A candle with wick and flame. `shine`: radius of its glow in metres; candles close together share one. */
export function candle({ mesh, glow, halo }: FurnitureBuilder, [x, y, z]: Point, height = 0.18, shine = 0.34): void {
  mesh.surface("plain", "#d8caa4").within(placed([x, y, z]), (it) =>
    it.lathe(
      [
        [0.028, 0],
        [0.026, height],
        [0, height + 0.004],
      ],
      5,
    ),
  );
  flame(glow, [x, y + height + 0.05, z]);
  // A shine of 0 leaves the halo out, for candles that are covered by a neighbour's.
  if (shine) halo([x, y + height + 0.05, z], shine);
}

/** A flame, red at the root and the tip and bright between them. */
function flame(glow: FurnitureBuilder["glow"], at: Point): void {
  const SIZE = 0.05;
  // Remembers where this flame starts, so that the paint below leaves earlier flames and embers
  // alone.
  const first = glow.vertexCount;
  glow.colour("#ffd070").within(placed(at), (it) => it.lathe([[0, -SIZE * 0.9], [SIZE * 0.4, -SIZE * 0.2], [SIZE * 0.2, SIZE * 0.7], [0, SIZE * 1.5]], 4));
  // Paint sees positions after the builder's matrix, so the centre must go through the same matrix
  // before heights are compared.
  const middle = new Vector3(...at).applyMatrix4(glow.matrix).y;
  glow.paint((colour, position) => {
    // Height in units of SIZE, from -0.9 at the root to 1.5 at the tip. Green falls from 0.93 at
    // -0.2 to 0.4 at the root and 0.1 at the tip, and blue from 0.8 to 0.1 and 0, which leaves
    // mostly red at both ends.
    const height = (position.y - middle) / SIZE;
    colour.g *= Math.max(0.1, 1 - Math.abs(height + 0.1) * 0.75);
    colour.b *= Math.max(0, 0.8 - Math.abs(height + 0.2));
    colour.multiplyScalar(height > 0.5 ? 0.4 : 0.8);
  }, first);
}

const candelabra: Piece = {
  size: [0.5, 1.7, 0.5],
  build(shop) {
    const { mesh } = shop;
    mesh.surface("metal", IRON).lathe([[0.22, 0], [0.05, 0.1], [0.03, 0.5], [0.045, 0.56], [0.025, 1.46]], 6);
    // 1.571 is about a quarter turn in radians, so the four arms form a cross.
    for (const turn of [0, 1, 2, 3]) {
      const [x, z] = [Math.sin(turn * 1.571) * 0.24, Math.cos(turn * 1.571) * 0.24];
      mesh.surface("metal", IRON).tube(
        [
          [0, 1.2, 0],
          [x * 0.7, 1.16, z * 0.7],
          [x, 1.38, z],
        ],
        [0.018, 0.016, 0.03],
        3,
      );
      candle(shop, [x, 1.38, z], 0.14 + shop.random(turn) * 0.08, 0);
    }
    // The middle candle carries the one halo, wide enough at 0.62 to reach the outer candles 0.24
    // away.
    candle(shop, [0, 1.46, 0], 0.18, 0.62);
    shop.light([0, 1.75, 0], CANDLE_LIGHT, 1, 8);
  },
};

/** Range of a chandelier's light, in metres. */
export const CHANDELIER_RANGE = 14;

const chandelier: Piece = {
  build(shop) {
    const { mesh } = shop;
    // Steps of 30 degrees; point 12 falls on point 0 and closes the ring. The ring is at y = 0, so
    // the piece is placed at the height of its candles.
    const ring = Array.from({ length: 13 }, (_, i): Point => [Math.sin((i / 6) * Math.PI) * 1.1, 0, Math.cos((i / 6) * Math.PI) * 1.1]);
    mesh.surface("metal", IRON).tube(ring, 0.045, 4);
    for (let i = 0; i < 8; i += 1) {
      const [x, z] = [Math.sin((i / 4) * Math.PI) * 1.1, Math.cos((i / 4) * Math.PI) * 1.1];
      // Eight places for candles, but a rod to the centre only at every second one, which makes
      // four.
      if (i % 2 === 0)
        mesh.surface("metal", IRON).tube(
          [
            [x, 0, z],
            [0, 1.3, 0],
          ],
          [0.015, 0.015],
          3,
        );
      // Places whose number is 0.2 or less stay empty, so chandeliers can differ in their candles.
      if (shop.random(i) > 0.2) candle(shop, [x, 0.04, z]);
    }
    mesh.surface("metal", IRON).tube(
      [
        [0, 1.25, 0],
        [0, 5, 0],
      ],
      [0.025, 0.025],
      3,
    );
    shop.light([0, 0.35, 0], CANDLE_LIGHT, 2.6, CHANDELIER_RANGE);
  },
};

/** An iron dish on the wall with a curled arm and a drip pan. */
const sconce: Piece = {
  build(shop) {
    const { mesh } = shop;
    // The turn of -90 degrees about x points the axis of the lathe out of the wall, to -z.
    mesh.surface("metal", IRON).within(placed([0, 1.86, 0.01], [-90, 0, 0]), (it) => it.lathe([[0.105, 0], [0.09, 0.02], [0.035, 0.03], [0, 0.06]], 6));
    mesh.tube([[0, 1.86, -0.03], [0, 1.775, -0.09], [0, 1.79, -0.17], [0, 1.9, -0.2]], [0.017, 0.014, 0.013, 0.016], 4);
    mesh.surface("metal", OLD_BRASS).within(placed([0, 1.895, -0.2]), (it) => it.lathe([[0, 0], [0.078, 0.032], [0, 0.022]], 6));
    candle(shop, [0, 1.92, -0.2], 0.15);
    shop.light([0, 2.15, -0.4], CANDLE_LIGHT, 0.7, 6);
  },
};

const brazier: Piece = {
  size: [0.9, 1, 0.9],
  build({ mesh, glow, light, fire, halo, tongue }) {
    fire([0, 0.9, 0], 0.5);
    // The profile climbs the outside to the rim at 0.34 and returns down the inside to 0.16, so
    // the bowl has a thickness and an open top.
    mesh.surface("metal", IRON).within(placed([0, 0.6, 0]), (it) =>
      it.lathe(
        [
          [0.12, 0],
          [0.38, 0.14],
          [0.44, 0.34],
          [0.4, 0.34],
          [0.3, 0.2],
          [0, 0.16],
        ],
        10,
      ),
    );
    for (const turn of [0, 2.1, 4.2])
      mesh.tube(
        [
          [Math.sin(turn) * 0.42, 0, Math.cos(turn) * 0.42],
          [Math.sin(turn) * 0.2, 0.66, Math.cos(turn) * 0.2],
        ],
        [0.03, 0.03],
        5,
      );
    // Coals, embers and flames.
    mesh.surface("plain", "#1c0e08").within(placed([0, 0.82, 0]), (it) => it.lathe([[0.41, 0], [0.3, 0.05], [0, 0.08]], 10));
    // The embers reach up to 0.92, just above the coals at 0.90 and below the rim at 0.94.
    glow.colour("#7a2a08").sphere([0, 0.86, 0], [0.34, 0.06, 0.34], 10, 4);
    for (const [x, z, height] of [[0, 0, 0.85], [0.14, 0.08, 0.55], [-0.13, 0.06, 0.62], [0.02, -0.14, 0.5]] as const) tongue([x, 0.84, z], height);
    halo([0, 1.1, 0], 1.3);
    light([0, 1.3, 0], "#ff8a3c", 1.8, 10);
  },
};

/** A fire on the posts at both ends of stairs, which marks them from afar. */
const postFire: Piece = {
  build({ mesh, glow, light, halo, tongue }) {
    // The last point lies below the rim, 0.26 against 0.32, which leaves a hollow for the embers.
    mesh.surface("metal", IRON).lathe([[0.1, 0], [0.05, 0.1], [0.22, 0.32], [0, 0.26]], 6);
    glow.colour("#7a2a08").lathe([[0.17, 0.28], [0, 0.33]], 6);
    for (const [x, height] of [[0.03, 0.5], [-0.06, 0.36]] as const) tongue([x, 0.27, 0], height);
    halo([0, 0.42, 0], 0.5);
    light([0, 0.6, 0], "#ff8838", 0.55, 7);
  },
};

const fireplace: Piece = {
  size: [2.8, 2.6, 0.7],
  build({ mesh, marks, light, fire, halo, tongue }) {
    wallMark({ marks }, "soot", [0, 1.8, 0.4], 2.2, 1.9);
    fire([0, 0.25, 0], 0.8);
    mesh.surface("ashlar", "#a89c94");
    for (const side of [-1, 1]) mesh.box([side * 1.1, 0.8, 0], [0.5, 1.6, 0.7], "-y");
    mesh.box([0, 1.85, -0.03], [2.9, 0.5, 0.8]).surface("plain", "#6a6064").box([0, 2.15, -0.06], [3.1, 0.12, 0.9]);
    mesh.surface("rubble", "#3a3436").box([0, 0.8, 0.3], [1.7, 1.6, 0.1], "-y+z");
    mesh
      .surface("planks", "#65412c")
      .tube(
        [
          [-0.5, 0.12, 0],
          [0.5, 0.14, 0.05],
        ],
        [0.09, 0.08],
        6,
      )
      .tube(
        [
          [-0.4, 0.26, 0.08],
          [0.45, 0.22, -0.06],
        ],
        [0.07, 0.07],
        6,
      );
    // The flames stand at z = -0.12, in front of the logs, and are tallest near the middle.
    for (const [x, height] of [[-0.42, 0.5], [-0.2, 0.86], [0.03, 1.08], [0.25, 0.78], [0.44, 0.46]] as const) tongue([x, 0.2, -0.12], height);
    // Before the logs, which would cut dark holes into the glow.
    halo([0, 0.55, -0.42], 1.5);
    light([0, 0.7, -0.6], "#ff7a34", 2.2, 11);
  },
};

export const LIGHTS = { candelabra, chandelier, sconce, brazier, postFire, fireplace } satisfies Record<string, Piece>;
