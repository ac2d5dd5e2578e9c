/*
 * Draws the wooden furniture, from barrels to a four-poster bed, out of boxes, tubes, lathed
 * profiles and cut boards. A build function gets a workshop and draws round the origin on its
 * mesh, with the floor at y = 0; the long table, the table and the piano also add candles and a
 * light through it. What wear sets stays in force for the shapes that follow, so parts of one
 * material are drawn together and loops set it again where a pass ends on another one. Bookcases
 * come from a function of width and height, the other pieces are constants.
 */
import type { Point } from "../../gltf/MeshBuilder.ts";
import { placed } from "../../gltf/placed.ts";
import type { CastleMesh } from "../CastleMesh.ts";
import type { Corner } from "../clipped.ts";
import { cutOut } from "./cutOut.ts";
import { CANDLE_LIGHT, candle } from "./lights.ts";
import { BRASS, IRON } from "./metals.ts";
import type { Piece, Workshop } from "./Piece.ts";

const DARK = "#7a5a44";

function chair({ mesh }: Workshop, [x, y, z]: Point, turn: number): void {
  mesh.within(placed([x, y, z], [0, turn, 0]), (it) => {
    it.wear("planks", DARK);
    for (const side of [-1, 1])
      it.box([side * 0.2, 0.22, -0.2], [0.05, 0.44, 0.05], "-y+y").tube([[side * 0.2, 0, 0.24], [side * 0.2, 0.5, 0.2], [side * 0.2, 1.22, 0.27]], [0.03, 0.03, 0.022], 4);
    it.box([0, 0.45, 0], [0.48, 0.05, 0.46]);
    cutOut(it, [[-0.2, 0.66], [0.2, 0.66], [0.2, 1.1], [0.1, 1.24], [0, 1.28], [-0.1, 1.24], [-0.2, 1.1]], 0.03, 0.24);
    it.wear("crimson", "#a08888").box([0, 0.5, -0.01], [0.42, 0.06, 0.4], "-y");
  });
}

/** A leg that was turned on a lathe, `height` high. */
function turnedLeg(mesh: CastleMesh, x: number, z: number, height: number, thick = 0.055): void {
  // Pairs are radius and height. For a leg 0.66 high with the default thickness, the thickest
  // point is 1.2 * 0.055 = 0.066 at a height of about 0.44.
  mesh.within(placed([x, 0, z]), (it) => it.lathe([[thick * 0.7, 0], [thick * 1.1, height * 0.14], [thick * 0.6, height * 0.3], [thick * 1.2, height * 0.66], [thick, height]], 6));
}

const bookcase = (width: number, height: number): Piece => ({
  size: [width, height, 0.5],
  build({ mesh }) {
    // The step belongs to the mesh, not to this piece. It is kept here and put back after the
    // books, or whatever is drawn next would inherit the 1.
    const step = mesh.step;
    mesh.wear("planks", DARK);
    // Half the board's 8 cm is taken off so that its outer face ends at the given width: for 3 m
    // the middle is at 1.46 and the face at 1.5.
    for (const side of [-1, 1]) mesh.box([side * (width / 2 - 0.04), height / 2, 0], [0.08, height, 0.5], "-y");
    mesh.box([0, height - 0.08, 0], [width + 0.06, 0.1, 0.54], "+y").box([0, height - 0.01, 0], [width + 0.16, 0.06, 0.62]);
    mesh.box([0, 0.06, 0], [width + 0.04, 0.12, 0.54], "-y");
    mesh.step = 1;
    for (const side of [-1, 1] as const)
      mesh.wear("books").sheet([side * (width / 2 - 0.08), 0.12, side * 0.17], [-side, 0, 0], [0, 1, 0], width - 0.16, height - 0.2);
    mesh.step = step;
  },
});

const longTable: Piece = {
  size: [7, 0.9, 2.3],
  build(shop) {
    const { mesh, dice } = shop;
    mesh.wear("planks", "#8a6a50").box([0, 0.82, 0], [7, 0.08, 1.3]);
    for (const x of [-2.8, 0, 2.8]) mesh.box([x, 0.4, 0], [0.14, 0.8, 0.9], "-y+y");
    mesh.wear("carpet", "#b0a0a0").box([0, 0.865, 0], [5.8, 0.02, 0.5], "-y");
    for (let i = 0; i < 10; i += 1) {
      const [x, side] = [-2.8 + (i % 5) * 1.4, i < 5 ? -1 : 1];
      if (dice(i) > 0.15)
        chair(shop, [x + dice(i + 20) * 0.3, 0, side * (0.9 + dice(i + 30) * 0.15)], side < 0 ? 180 + dice(i) * 24 : dice(i) * 24);
      // The material has to be set on each pass, because a goblet leaves the mesh on brass. At z =
      // 0.42 a plate with a radius of 0.14 stays clear of the carpet strip, which ends at 0.25.
      mesh.wear("plain", "#8c8890").within(placed([x, 0.87, side * 0.42]), (it) =>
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
      if (dice(i + 5) > 0.5)
        mesh.wear("metal", BRASS).within(placed([x + 0.2, 0.86, side * 0.3]), (it) =>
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
      mesh.wear("metal", BRASS).within(placed([x, 0.87, 0]), (it) =>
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
      for (const side of [-1, 0, 1]) candle(shop, [x + side * 0.13, 1.18, 0], 0.12 + dice(side + 9) * 0.08, side ? 0 : 0.5);
      shop.light([x, 1.5, 0], CANDLE_LIGHT, 0.9, 7);
    }
  },
};

const table: Piece = {
  size: [1.8, 0.85, 1],
  build(shop) {
    const { mesh, dice } = shop;
    mesh.wear("planks", "#8a6a50").box([0, 0.8, 0], [1.8, 0.06, 1]).box([0, 0.7, 0], [1.62, 0.14, 0.82], "+y");
    for (const x of [-0.76, 0.76]) for (const z of [-0.36, 0.36]) turnedLeg(mesh, x, z, 0.66);
    for (let i = 0; i < 4; i += 1) {
      const [x, z] = [-0.6 + i * 0.36, (dice(i) - 0.5) * 0.5];
      const tints = ["#5a1c26", "#1e4a3e", "#443058", "#5c4c22"];
      // Each of the four spots, from x = -0.6 to 0.48, holds either a corked bottle or a flat box.
      // The box is placed by its middle: 0.87 less half of 0.07 is 0.835, just above the table top
      // at 0.83.
      if (dice(i + 3) > 0.4)
        mesh.wear("metal", tints[i] ?? "#555").within(placed([x, 0.83, z]), (it) =>
          it.lathe([[0.06, 0], [0.085, 0.06], [0.025, 0.17], [0.025, 0.24], [0.035, 0.26]], 7).wear("planks", "#8a7050").within(placed([0, 0.24, 0]), (cork) => cork.cylinder(0.022, 0.05, 5)),
        );
      else
        mesh
          .wear("planks", tints[i] ?? "#555")
          .within(placed([x, 0.87, z], [0, dice(i) * 90, 0]), (it) => it.box([0, 0, 0], [0.24, 0.07, 0.32], "-y"));
    }
    candle(shop, [0.7, 0.84, 0.1], 0.2);
    shop.light([0.7, 1.25, 0], CANDLE_LIGHT, 0.8, 6);
  },
};

const pew: Piece = {
  size: [3.2, 1, 0.7],
  build({ mesh }) {
    mesh.wear("planks", DARK).box([0, 0.46, -0.05], [3.1, 0.06, 0.46]).box([0, 0.72, 0.22], [3.1, 0.56, 0.05], "-y").box([0, 1, 0.22], [3.1, 0.06, 0.1]);
    for (const side of [-1, 1])
      mesh.within(placed([side * 1.56, 0, 0], [0, 90, 0]), (it) =>
        cutOut(it, [[-0.33, 0], [0.33, 0], [0.3, 0.55], [0.18, 0.72], [-0.02, 0.98], [-0.16, 1.14], [-0.28, 1.1], [-0.33, 0.95]], 0.08),
      );
  },
};

const barrel: Piece = {
  size: [0.85, 1.05, 0.85],
  build({ mesh }) {
    // The last two points lead from the rim at 1.04 down to 1 in the middle, so the lid lies a
    // little below the rim.
    mesh.wear("planks", "#a88260").lathe(
      [
        [0.32, 0],
        [0.41, 0.3],
        [0.43, 0.52],
        [0.41, 0.75],
        [0.32, 1.04],
        [0, 1],
      ],
      9,
    );
    mesh.wear("metal", IRON);
    // The hoops take the same 9 segments as the barrel, so their corners line up with its corners.
    // A new radius has to follow the profile, which is about 0.38 wide at a height of 0.2.
    for (const [y, radius] of [
      [0.2, 0.388],
      [0.82, 0.396],
    ] as const)
      mesh.within(placed([0, y, 0]), (it) =>
        it.lathe(
          [
            [radius + 0.01, 0],
            [radius + 0.01, 0.06],
          ],
          9,
        ),
      );
  },
};

const crates: Piece = {
  size: [1.5, 1.5, 1.2],
  build({ mesh, dice }) {
    mesh.wear("planks", "#9a8064");
    // Here y is the middle of a crate: half its size on the floor, and 0.9 + 0.3 = 1.2 for the
    // small one that stands on the big one.
    for (const [x, y, z, size, turn] of [
      [-0.25, 0.45, 0, 0.9, 4],
      [0.5, 0.3, 0.1, 0.6, -12],
      [-0.2, 1.2, 0.05, 0.6, 20],
    ] as const) {
      mesh.within(placed([x, y, z], [0, turn + dice(1) * 10, 0]), (it) => {
        it.box([0, 0, 0], [size, size, size], "-y");
        for (const [sx, sz] of [
          [-1, -1],
          [1, -1],
          [-1, 1],
          [1, 1],
        ] as const)
          it.box([sx * size * 0.48, 0, sz * size * 0.48], [0.07, size * 1.02, 0.07], "-y");
      });
    }
  },
};

const chest: Piece = {
  size: [1.2, 0.75, 0.7],
  build({ mesh }) {
    mesh.wear("planks", "#8a6244").box([0, 0.24, 0], [1.1, 0.48, 0.62], "-y");
    // A lathe turns round the upright axis, so the lid is a cylinder laid on its side by the outer
    // placement. The inner one first shifts it by half its length of 1.1, which centres it on the
    // chest. Its axis lies at the chest's upper edge and its radius is half the depth, so the
    // lower half disappears inside.
    mesh.within(placed([0, 0.48, 0], [0, 0, 90]), (it) =>
      it.within(placed([0, -0.55, 0]), (lid) =>
        lid.lathe(
          [
            [0, 0],
            [0.31, 0],
            [0.31, 1.1],
            [0, 1.1],
          ],
          12,
          true,
        ),
      ),
    );
    mesh.wear("metal", IRON);
    for (const x of [-0.36, 0, 0.36]) mesh.box([x, 0.25, 0], [0.07, 0.5, 0.65], "-y");
    mesh.wear("metal", BRASS).box([0, 0.5, -0.33], [0.16, 0.18, 0.04]);
  },
};

const bed: Piece = {
  size: [2.2, 2.4, 2.5],
  build({ mesh }) {
    mesh.wear("planks", DARK).box([0, 0.3, 0], [2, 0.36, 2.3], "-y").box([0, 1, 1.15], [2.1, 1.4, 0.1]);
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
    mesh.wear("plain", "#b8aca0").box([0, 0.56, 0], [1.86, 0.2, 2.2], "-y").box([0, 0.72, 0.8], [1.5, 0.16, 0.44], "-y");
    // The blanket is 1.92 wide on a mattress of 1.86 and hangs over by 3 cm on each side. The
    // canopy starts at 2.4, just where the posts end.
    mesh.wear("crimson", "#b89090").box([0, 0.68, -0.3], [1.92, 0.08, 1.5], "-y").box([0, 2.45, 0], [2.3, 0.1, 2.5]);
    for (const side of [-1, 1])
      mesh.box([side * 1.12, 2.28, 0], [0.03, 0.3, 2.4], "-y").box([side * 1.06, 1.3, 0.92], [0.1, 2.2, 0.5], "-y");
    // Only the foot end gets this strip; at the head, towards +z, the canopy has none.
    mesh.box([0, 2.28, -1.22], [2.24, 0.3, 0.03]);
  },
};

const cradle: Piece = {
  size: [0.8, 0.9, 1.2],
  build({ mesh }) {
    // The whole cradle leans by 8 degrees, as if caught while rocking.
    mesh.wear("planks", "#a08a70").within(placed([0, 0, 0], [0, 0, 8]), (it) => {
      // One loop serves two pairs: side is the direction along x for the long walls and along z
      // for the higher ends.
      for (const side of [-1, 1]) it.box([side * 0.32, 0.42, 0], [0.04, 0.42, 1.1]).box([0, 0.5, side * 0.55], [0.66, 0.6, 0.04]);
      it.box([0, 0.24, 0], [0.6, 0.04, 1.08]).wear("plain", "#a09a9a").box([0, 0.36, 0], [0.56, 0.16, 1], "-y");
    });
  },
};

const rockingHorse: Piece = {
  size: [0.6, 1.1, 1.3],
  build({ mesh }) {
    mesh.wear("planks", "#b0a08c").tube(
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
      .wear("plain", "#5a2020")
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
    // The light wood is set again for each leg, since the runner drawn last in a pass leaves the
    // dark one.
    for (const side of [-1, 1]) {
      for (const z of [-0.36, 0.38])
        mesh.wear("planks", "#b0a08c").tube(
          [
            [side * 0.09, 0.68, z],
            [side * 0.2, 0.12, z * 1.35],
          ],
          [0.05, 0.03],
          6,
        );
      // The runner is lowest in the middle and rises to both ends. The feet end at a height of
      // 0.12 and z of about -0.49 and 0.51, where the runner has risen to about 0.13, so they meet
      // it.
      mesh.wear("planks", DARK).tube(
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
    mesh.wear("plain", "#2c2228");
    // Each corner is joined to the next by an upright wall. The remainder leads from the last
    // corner back to the first and closes the body. The order of the four points makes the walls
    // face outwards.
    outline.forEach(([x, , z], i) => {
      const [nx, , nz] = outline[(i + 1) % outline.length] ?? [0, 0, 0];
      mesh.face([nx, 0.62, nz], [x, 0.62, z], [x, 0.95, z], [nx, 0.95, nz]);
    });
    mesh.face(...outline.map(([x, , z]): Point => [x, 0.95, z]).reverse());
    // The frame's origin is the hinge on the left edge of the body. The box starts at x = 0 there
    // (0.72 less half of 1.44), so the tilt lifts only its far side.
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
    mesh.wear("plain", "#c8c0b0").box([0, 0.74, -0.9], [1.34, 0.04, 0.2]).wear("plain", "#100c10").box([0, 0.77, -0.86], [1.3, 0.03, 0.1]);
    candle(shop, [0.6, 0.96, -0.6]);
    shop.light([0.6, 1.35, -0.7], CANDLE_LIGHT, 0.8, 6);
  },
};

/** Three leaves of silk in frames. */
const screen: Piece = {
  size: [2.4, 2, 0.4],
  build({ mesh }) {
    // A larger inset draws in the sides, the bottom and the top alike. With 0.07 the half width
    // falls from 0.41 to 0.34 and the bottom rises from 0.08 to 0.15, which leaves a border of
    // wood round the silk.
    const leaf = (inset: number): Corner[] => {
      const [half, top] = [0.41 - inset, 1.72 - inset];
      return [[-half, inset + 0.08], [half, inset + 0.08], [half, top], [half * 0.7, top + 0.15], [0, top + 0.22], [-half * 0.7, top + 0.15], [-half, top]];
    };
    for (const [i, turn] of [18, -18, 18].entries()) {
      mesh.within(placed([-0.8 + i * 0.8, 0, 0], [0, turn, 0]), (it) => {
        it.wear("planks", DARK);
        cutOut(it, leaf(0), 0.035);
        for (const side of [-1, 1]) it.box([side * 0.37, 0.04, 0], [0.05, 0.08, 0.035], "-y+y");
        // The frame is 0.035 thick, so its faces are at 0.0175; at 0.022 the silk lies just in
        // front and does not coincide with the wood. The two directions along x are opposite so
        // that each side faces outwards.
        it.wear("green", "#b8b8a8").mural([0, 0, -0.022], [-1, 0, 0], [0, 1, 0], leaf(0.07)).mural([0, 0, 0.022], [1, 0, 0], [0, 1, 0], leaf(0.07));
      });
    }
  },
};

const closet: Piece = {
  size: [1.9, 2.4, 1.2],
  build({ mesh }) {
    mesh.wear("planks", "#8a6a50").box([0, 1.18, 0], [1.76, 2.16, 1.04], "-y+y").box([0, 0.08, 0], [1.9, 0.16, 1.16], "-y");
    mesh.wear("panelling", "#b09a8a");
    // Each door spans 0.02 to 0.78 from the middle, which leaves a gap of 4 cm between them.
    for (const side of [-1, 1]) mesh.box([side * 0.4, 1.2, -0.54], [0.76, 2.04, 0.05], "+z-y+y");
    mesh.wear("planks", DARK).box([0, 2.29, -0.01], [1.86, 0.08, 1.12], "+y").box([0, 2.37, -0.02], [2, 0.08, 1.24]);
    // The crest stands on the upper cornice board, whose top is at 2.37 + 0.04 = 2.41.
    cutOut(mesh, [[-0.8, 2.41], [0.8, 2.41], [0.5, 2.52], [0.2, 2.66], [0, 2.7], [-0.2, 2.66], [-0.5, 2.52]], 0.06, -0.54);
    for (const side of [-1, 1]) mesh.tube([[side * 0.84, 0.16, -0.54], [side * 0.84, 1.2, -0.54], [side * 0.84, 2.26, -0.54]], [0.05, 0.038, 0.05], 6);
    mesh.wear("metal", BRASS).sphere([-0.06, 1.1, -0.59], 0.026, 6, 4).sphere([0.06, 1.1, -0.59], 0.026, 6, 4);
  },
};

/**
 * The check against Piece keeps the exact keys, so a misspelt name is an error when compiling.
 */
export const WOODEN = {
  bookcase: bookcase(3, 3),
  lowBookcase: bookcase(2.4, 1.4),
  longTable,
  table,
  pew,
  barrel,
  crates,
  chest,
  bed,
  cradle,
  rockingHorse,
  piano,
  screen,
  closet,
} satisfies Record<string, Piece>;
