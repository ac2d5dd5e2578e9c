/*
 * Builds storage furniture whose fronts, where they have one, look towards -z. Bookcases come from
 * a function, so that several sizes share one construction, while the other pieces are fixed
 * records. Small parts such as hoops, bands and nails are placed by hand against the body they sit
 * on, so a change to a body's measurements has to be carried over to them.
 */
import { placed } from "../../gltf/placed.ts";
import { addBoard } from "./addBoard.ts";
import { BRASS, IRON } from "./metals.ts";
import type { Piece } from "./Piece.ts";

const DARK_WOOD = "#a67a5c";

/** `stops`: height up to which it blocks raycasts, in metres. */
const bookcase = (width: number, height: number, stops = height): Piece => ({
  size: [width, stops, 0.5],
  build({ mesh }) {
    const step = mesh.step;
    mesh.surface("planks", DARK_WOOD);
    for (const side of [-1, 1]) mesh.box([side * (width / 2 - 0.04), height / 2, 0], [0.08, height, 0.5], "-y");
    mesh.box([0, height - 0.08, 0], [width + 0.06, 0.1, 0.54], "+y").box([0, height - 0.01, 0], [width + 0.16, 0.06, 0.62]);
    mesh.box([0, 0.06, 0], [width + 0.04, 0.12, 0.54], "-y");
    // The step is changed for the books alone and put back afterwards, so that later shapes on
    // this mesh keep the value they had.
    mesh.step = 1;
    // Start, depth and direction all flip with side, so the two sheets face opposite ways. In a
    // case 3 wide, one runs from x 1.42 to -1.42, a width of 2.84. They start at the top of the
    // plinth and end inside the top board.
    for (const side of [-1, 1] as const)
      mesh.surface("books").sheet([side * (width / 2 - 0.08), 0.12, side * 0.17], [-side, 0, 0], [0, 1, 0], width - 0.16, height - 0.2);
    mesh.step = step;
  },
});

const barrel: Piece = {
  size: [0.85, 1.05, 0.85],
  build({ mesh }) {
    // Points are radius and height. The last one lies at 1, below the rim at 1.04, which sinks the
    // lid.
    mesh.surface("planks", "#e4b183").lathe(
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
    mesh.surface("metal", IRON);
    // The staves have a radius of about 0.38 at height 0.2, and the hoop there 0.398. Hoops need
    // the same 9 sides as the barrel, or their flat sides would cut into the staves.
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
  build({ mesh, random }) {
    mesh.surface("planks", "#d1ae88");
    // The height is that of the crate's middle: 0.45 and 0.3 are half the size of the two on the
    // floor, and 1.2 is 0.9 plus 0.3 for the one on top.
    for (const [x, y, z, size, turn] of [
      [-0.25, 0.45, 0, 0.9, 4],
      [0.5, 0.3, 0.1, 0.6, -12],
      [-0.2, 1.2, 0.05, 0.6, 20],
    ] as const) {
      mesh.within(placed([x, y, z], [0, turn + random(1) * 10, 0]), (it) => {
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
    mesh.surface("planks", "#bc855c").box([0, 0.24, 0], [1.1, 0.48, 0.62], "-y");
    // The lid is a full cylinder. The inner placement centres its length of 1.1, then the outer
    // one lays its axis along x. The lower half disappears in the body, which is 0.62 deep, twice
    // the radius.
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
    mesh.surface("metal", IRON);
    for (const x of [-0.36, 0, 0.36]) mesh.box([x, 0.25, 0], [0.07, 0.5, 0.65], "-y");
    mesh.surface("metal", BRASS).box([0, 0.5, -0.33], [0.16, 0.18, 0.04]);
  },
};

/** Nailed up, so that players don't take it for a hide point. */
const closet: Piece = {
  size: [1.9, 2.4, 1.2],
  build({ mesh }) {
    mesh.surface("planks", "#bc906d").box([0, 1.18, 0], [1.76, 2.16, 1.04], "-y+y").box([0, 0.08, 0], [1.9, 0.16, 1.16], "-y");
    mesh.surface("panelling", "#efd1bc");
    for (const side of [-1, 1]) mesh.box([side * 0.4, 1.2, -0.54], [0.76, 2.04, 0.05], "+z-y+y");
    mesh.surface("planks", DARK_WOOD).box([0, 2.29, -0.01], [1.86, 0.08, 1.12], "+y").box([0, 2.37, -0.02], [2, 0.08, 1.24]);
    addBoard(mesh, [[-0.8, 2.41], [0.8, 2.41], [0.5, 2.52], [0.2, 2.66], [0, 2.7], [-0.2, 2.66], [-0.5, 2.52]], 0.06, -0.54);
    for (const side of [-1, 1]) mesh.tube([[side * 0.84, 0.16, -0.54], [side * 0.84, 1.2, -0.54], [side * 0.84, 2.26, -0.54]], [0.05, 0.038, 0.05], 6);
    // The boards lie in front of the doors and reach across both corner posts. The nails share a
    // board's placement and so turn with it.
    for (const [y, turn] of [[1.68, 14], [1.16, -19], [0.62, 8]] as const)
      mesh.within(placed([0, y, -0.6], [0, 0, turn]), (it) => {
        it.surface("planks", "#f0d6b4").box([0, 0, 0], [1.86, 0.19, 0.04]);
        it.surface("metal", IRON);
        for (const x of [-0.84, 0.84]) it.sphere([x, 0.03, -0.025], 0.024, 5, 3);
      });
  },
};

/** Cupboards and shelves. */
export const CUPBOARDS = { bookcase: bookcase(3, 3), lowBookcase: bookcase(2.4, 1.4), rowOfBooks: bookcase(3, 2.1, 3), barrel, crates, chest, closet } satisfies Record<string, Piece>;
