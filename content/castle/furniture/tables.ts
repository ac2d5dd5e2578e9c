/*
 * Draws tables, seats and a piano on a shared mesh and adds candles and lights to some of them. An
 * entry of TABLES pairs a size with a build function that works round the origin, with y = 0 as
 * the floor. A surface, once set, holds for the shapes drawn after it, so the order of the calls
 * decides what each part is made of. Chairs and turned legs come from helpers that place their
 * shapes in a frame of their own.
 */
import type { Point } from "../../gltf/MeshBuilder.ts";
import { placed } from "../../gltf/placed.ts";
import type { CastleMesh } from "../CastleMesh.ts";
import { addBoard } from "./addBoard.ts";
import { CANDLE_LIGHT, candle } from "./lights.ts";
import { BRASS } from "./metals.ts";
import type { Piece, FurnitureBuilder } from "./Piece.ts";

const DARK_WOOD = "#a67a5c";

/**
 * With a turn of 0 the backrest is at +z and the sitter looks to -z. The turn is in degrees, and
 * the point lies on the floor below the seat.
 */
function chair({ mesh }: FurnitureBuilder, [x, y, z]: Point, turn: number): void {
  mesh.within(placed([x, y, z], [0, turn, 0]), (it) => {
    it.surface("planks", DARK_WOOD);
    // The front legs end at 0.44, inside the seat, which spans 0.425 to 0.475. Each rear leg is
    // one bent tube that goes on to 1.22 as a post of the backrest.
    for (const side of [-1, 1])
      it.box([side * 0.2, 0.22, -0.2], [0.05, 0.44, 0.05], "-y+y").tube([[side * 0.2, 0, 0.24], [side * 0.2, 0.5, 0.2], [side * 0.2, 1.22, 0.27]], [0.03, 0.03, 0.022], 4);
    it.box([0, 0.45, 0], [0.48, 0.05, 0.46]);
    addBoard(it, [[-0.2, 0.66], [0.2, 0.66], [0.2, 1.1], [0.1, 1.24], [0, 1.28], [-0.1, 1.24], [-0.2, 1.1]], 0.03, 0.24);
    it.surface("crimson", "#a08888").box([0, 0.5, -0.01], [0.42, 0.06, 0.4], "-y");
  });
}

/** A turned table leg. */
function turnedLeg(mesh: CastleMesh, x: number, z: number, height: number, thick = 0.055): void {
  mesh.within(placed([x, 0, z]), (it) => it.lathe([[thick * 0.7, 0], [thick * 1.1, height * 0.14], [thick * 0.6, height * 0.3], [thick * 1.2, height * 0.66], [thick, height]], 6));
}

const longTable: Piece = {
  size: [7, 0.9, 2.3],
  build(shop) {
    const { mesh, random } = shop;
    mesh.surface("planks", "#bc906d").box([0, 0.82, 0], [7, 0.08, 1.3]);
    for (const x of [-2.8, 0, 2.8]) mesh.box([x, 0.4, 0], [0.14, 0.8, 0.9], "-y+y");
    mesh.surface("carpet", "#b0a0a0").box([0, 0.865, 0], [5.8, 0.02, 0.5], "-y");
    for (let i = 0; i < 10; i += 1) {
      // Places 0 to 4 are on the -z side, 5 to 9 opposite, 1.4 m apart: i = 7 gives x = -2.8 + 2 *
      // 1.4 = 0 and side 1.
      const [x, side] = [-2.8 + (i % 5) * 1.4, i < 5 ? -1 : 1];
      // Only the chair depends on this draw; the plate is laid at an empty place too. On the -z
      // side 180 degrees are added so that the backrest points away from the table.
      if (random(i) > 0.15)
        chair(shop, [x + random(i + 20) * 0.3, 0, side * (0.9 + random(i + 30) * 0.15)], side < 0 ? 180 + random(i) * 24 : random(i) * 24);
      mesh.surface("plain", "#8c8890").within(placed([x, 0.87, side * 0.42]), (it) =>
        it.lathe(
          [
            [0.1, 0],
            [0.14, 0.02],
            [0.05, 0.014],
            [0, 0.014],
          ],
          9,
        ),
      );
      if (random(i + 5) > 0.5)
        mesh.surface("metal", BRASS).within(placed([x + 0.2, 0.86, side * 0.3]), (it) =>
          it.lathe(
            [
              [0.045, 0],
              [0.012, 0.03],
              [0.012, 0.09],
              [0.05, 0.13],
              [0.045, 0.2],
            ],
            7,
          ),
        );
    }
    for (const x of [-1.7, 1.5]) {
      mesh.surface("metal", BRASS).within(placed([x, 0.87, 0]), (it) =>
        it.lathe(
          [
            [0.1, 0],
            [0.02, 0.04],
            [0.02, 0.3],
            [0.04, 0.32],
          ],
          8,
        ),
      );
      // Only the middle candle, with side 0, gets 0.5 as its last argument. All three start at
      // 1.18, a centimetre below the top of the stand at 0.87 + 0.32 = 1.19.
      for (const side of [-1, 0, 1]) candle(shop, [x + side * 0.13, 1.18, 0], 0.12 + random(side + 9) * 0.08, side ? 0 : 0.5);
      shop.light([x, 1.5, 0], CANDLE_LIGHT, 0.9, 7);
    }
  },
};

const table: Piece = {
  size: [1.8, 0.85, 1],
  build(shop) {
    const { mesh, random } = shop;
    mesh.surface("planks", "#bc906d").box([0, 0.8, 0], [1.8, 0.06, 1]).box([0, 0.7, 0], [1.62, 0.14, 0.82], "+y");
    // At 0.66 the legs end 3 cm inside the frame under the table top, which spans 0.63 to 0.77.
    for (const x of [-0.76, 0.76]) for (const z of [-0.36, 0.36]) turnedLeg(mesh, x, z, 0.66);
    for (let i = 0; i < 4; i += 1) {
      const [x, z] = [-0.6 + i * 0.36, (random(i) - 0.5) * 0.5];
      const tints = ["#5a1c26", "#1e4a3e", "#443058", "#5c4c22"];
      if (random(i + 3) > 0.4)
        mesh.surface("metal", tints[i] ?? "#555").within(placed([x, 0.83, z]), (it) =>
          it.lathe([[0.06, 0], [0.085, 0.06], [0.025, 0.17], [0.025, 0.24], [0.035, 0.26]], 7).surface("planks", "#bc986d").within(placed([0, 0.24, 0]), (cork) => cork.cylinder(0.022, 0.05, 5)),
        );
      else
        mesh
          .surface("planks", tints[i] ?? "#555")
          .within(placed([x, 0.87, z], [0, random(i) * 90, 0]), (it) => it.box([0, 0, 0], [0.24, 0.07, 0.32], "-y"));
    }
    candle(shop, [0.7, 0.84, 0.1], 0.2);
    shop.light([0.7, 1.25, 0], CANDLE_LIGHT, 0.8, 6);
  },
};

const pew: Piece = {
  size: [3.2, 1, 0.7],
  build({ mesh }) {
    mesh.surface("planks", DARK_WOOD).box([0, 0.46, -0.05], [3.1, 0.06, 0.46]).box([0, 0.72, 0.22], [3.1, 0.56, 0.05], "-y").box([0, 1, 0.22], [3.1, 0.06, 0.1]);
    // Both ends are turned the same way, not mirrored: the high part of the outline, at negative
    // x, has to land at +z beside the backrest on either side.
    for (const side of [-1, 1])
      mesh.within(placed([side * 1.56, 0, 0], [0, 90, 0]), (it) =>
        addBoard(it, [[-0.33, 0], [0.33, 0], [0.3, 0.55], [0.18, 0.72], [-0.02, 0.98], [-0.16, 1.14], [-0.28, 1.1], [-0.33, 0.95]], 0.08),
      );
  },
};

const piano: Piece = {
  size: [1.7, 1.2, 2.2],
  build(shop) {
    const { mesh } = shop;
    const outline: Point[] = [
      [-0.75, 0, -0.8],
      [0.75, 0, -0.8],
      [0.75, 0, 0.1],
      [0.45, 0, 0.8],
      [0, 0, 1.05],
      [-0.5, 0, 1],
      [-0.75, 0, 0.7],
    ];
    mesh.surface("plain", "#2c2228");
    outline.forEach(([x, , z], i) => {
      const [nx, , nz] = outline[(i + 1) % outline.length] ?? [0, 0, 0];
      mesh.face([nx, 0.62, nz], [x, 0.62, z], [x, 0.95, z], [nx, 0.95, nz]);
    });
    // In its own order the outline would face the floor; reversed, the top of the body faces up.
    mesh.face(...outline.map(([x, , z]): Point => [x, 0.95, z]).reverse());
    mesh.within(placed([-0.75, 0.95, 0], [0, 0, 38]), (it) => it.box([0.72, 0.02, 0.1], [1.44, 0.03, 1.7]));
    for (const [x, z] of [
      [-0.62, -0.6],
      [0.62, -0.6],
      [0, 0.8],
    ] as const)
      mesh.tube(
        [
          [x, 0, z],
          [x, 0.64, z],
        ],
        [0.05, 0.08],
        7,
      );
    mesh.surface("plain", "#c8c0b0").box([0, 0.74, -0.9], [1.34, 0.04, 0.2]).surface("plain", "#100c10").box([0, 0.77, -0.86], [1.3, 0.03, 0.1]);
    candle(shop, [0.6, 0.96, -0.6]);
    shop.light([0.6, 1.35, -0.7], CANDLE_LIGHT, 0.8, 6);
  },
};

/** Tables and seats. */
export const TABLES = { longTable, table, pew, piano } satisfies Record<string, Piece>;
