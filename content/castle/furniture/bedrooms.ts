/*
 * Builds bedroom and nursery furniture from boxes, tubes and lathed shapes, with the floor at y 0
 * and the origin under the middle of a piece. Each piece pairs a size with a build method that
 * draws into the mesh it is handed. The surface chosen last stays in force for the shapes after
 * it, so the order of calls decides how a shape looks.
 */
import { placed } from "../../gltf/placed.ts";
import type { Corner } from "../clipOutline.ts";
import { addBoard } from "./addBoard.ts";
import type { Piece } from "./Piece.ts";

const DARK_WOOD = "#a67a5c";

const bed: Piece = {
  size: [2.2, 2.4, 2.5],
  build({ mesh }) {
    mesh.surface("planks", DARK_WOOD).box([0, 0.3, 0], [2, 0.36, 2.3], "-y").box([0, 1, 1.15], [2.1, 1.4, 0.1]);
    // The posts are 2.4 high and so end at the underside of the canopy, whose box spans y 2.4 to
    // 2.5. Change the two together.
    for (const [x, z] of [
      [-1, -1.1],
      [1, -1.1],
      [-1, 1.1],
      [1, 1.1],
    ] as const)
      mesh.within(placed([x, 0, z]), (it) =>
        it.lathe(
          [
            [0.07, 0],
            [0.05, 0.5],
            [0.075, 0.6],
            [0.045, 0.8],
            [0.045, 2.4],
          ],
          7,
        ),
      );
    // The head of the bed is at +z, by the headboard. The mattress spans y 0.46 to 0.66 and sinks
    // 0.02 into the frame, so that no gap shows.
    mesh.surface("plain", "#b8aca0").box([0, 0.56, 0], [1.86, 0.2, 2.2], "-y").box([0, 0.72, 0.8], [1.5, 0.16, 0.44], "-y");
    mesh.surface("crimson", "#b89090").box([0, 0.68, -0.3], [1.92, 0.08, 1.5], "-y").box([0, 2.45, 0], [2.3, 0.1, 2.5]);
    // These boxes and the one after the loop have no surface call of their own and take the
    // crimson of the line above.
    for (const side of [-1, 1])
      mesh.box([side * 1.12, 2.28, 0], [0.03, 0.3, 2.4], "-y").box([side * 1.06, 1.3, 0.92], [0.1, 2.2, 0.5], "-y");
    mesh.box([0, 2.28, -1.22], [2.24, 0.3, 0.03]);
  },
};

const cradle: Piece = {
  size: [0.8, 0.9, 1.2],
  build({ mesh }) {
    mesh.surface("planks", "#dabc98").within(placed([0, 0, 0], [0, 0, 8]), (it) => {
      // One loop serves both pairs of walls: side moves the long walls along x and the end boards
      // along z.
      for (const side of [-1, 1]) it.box([side * 0.32, 0.42, 0], [0.04, 0.42, 1.1]).box([0, 0.5, side * 0.55], [0.66, 0.6, 0.04]);
      it.box([0, 0.24, 0], [0.6, 0.04, 1.08]).surface("plain", "#a09a9a").box([0, 0.36, 0], [0.56, 0.16, 1], "-y");
    });
  },
};

const rockingHorse: Piece = {
  size: [0.6, 1.1, 1.3],
  build({ mesh }) {
    mesh.surface("planks", "#efdabe").tube(
      [
        [0, 0.72, -0.34],
        [0, 0.7, 0.05],
        [0, 0.74, 0.38],
      ],
      [0.15, 0.14, 0.16],
      8,
    );
    mesh
      .tube(
        [
          [0, 0.78, -0.36],
          [0, 1.05, -0.5],
          [0, 1.08, -0.52],
        ],
        [0.11, 0.08, 0.07],
        7,
      )
      .tube(
        [
          [0, 1.12, -0.46],
          [0, 0.98, -0.78],
        ],
        [0.09, 0.05],
        7,
      );
    mesh
      .surface("plain", "#5a2020")
      .tube(
        [
          [0, 1.2, -0.42],
          [0, 0.9, -0.28],
        ],
        [0.03, 0.05],
        5,
      )
      .tube(
        [
          [0, 0.8, 0.5],
          [0, 0.5, 0.66],
        ],
        [0.04, 0.02],
        5,
      )
      .box([0, 0.86, 0.02], [0.26, 0.06, 0.3]);
    for (const side of [-1, 1]) {
      // The feet spread to z * 1.35, so -0.36 becomes about -0.49, where the runner is about 0.13
      // high and meets the leg's end at 0.12. The surface is set again for each leg because the
      // runner below leaves the dark wood in force.
      for (const z of [-0.36, 0.38])
        mesh.surface("planks", "#efdabe").tube(
          [
            [side * 0.09, 0.68, z],
            [side * 0.2, 0.12, z * 1.35],
          ],
          [0.05, 0.03],
          6,
        );
      mesh.surface("planks", DARK_WOOD).tube(
        [
          [side * 0.21, 0.22, -0.72],
          [side * 0.21, 0.06, -0.3],
          [side * 0.21, 0.05, 0.3],
          [side * 0.21, 0.2, 0.72],
        ],
        [0.03, 0.03, 0.03, 0.03],
        5,
      );
    }
  },
};

/** A folding screen of three silk panels. */
const screen: Piece = {
  size: [2.4, 2, 0.4],
  build({ mesh }) {
    // Outline of one panel, shrunk by inset on all sides. Inset 0 runs from y 0.08 to a peak of
    // 1.94, and inset 0.07 from 0.15 to 1.87, which leaves a wooden border around the silk.
    const leaf = (inset: number): Corner[] => {
      const [half, top] = [0.41 - inset, 1.72 - inset];
      return [[-half, inset + 0.08], [half, inset + 0.08], [half, top], [half * 0.7, top + 0.15], [0, top + 0.22], [-half * 0.7, top + 0.15], [-half, top]];
    };
    // Alternating turns make the zigzag. A half width of 0.41 at 18 degrees covers about 0.39 in
    // x, so panels 0.8 apart almost touch, and their neighbouring edges lie at the same depth.
    for (const [i, turn] of [18, -18, 18].entries()) {
      mesh.within(placed([-0.8 + i * 0.8, 0, 0], [0, turn, 0]), (it) => {
        it.surface("planks", DARK_WOOD);
        addBoard(it, leaf(0), 0.035);
        for (const side of [-1, 1]) it.box([side * 0.37, 0.04, 0], [0.05, 0.08, 0.035], "-y+y");
        // The silk is drawn twice, 0.022 to either side of the middle plane, with the x direction
        // reversed so that the two faces look opposite ways.
        it.surface("green", "#b8b8a8").polygon([0, 0, -0.022], [-1, 0, 0], [0, 1, 0], leaf(0.07)).polygon([0, 0, 0.022], [1, 0, 0], [0, 1, 0], leaf(0.07));
      });
    }
  },
};

/** Furniture of bedrooms and nurseries. */
export const BEDROOMS = { bed, cradle, rockingHorse, screen } satisfies Record<string, Piece>;
