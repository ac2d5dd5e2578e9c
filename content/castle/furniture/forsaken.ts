/*
 * Builds worn, broken and abandoned things, many of them varied by random. The number passed to
 * random is mostly the loop index plus an offset, which lets one item draw separate values for its
 * place, its kind and its turn. Repeated items are drawn by loops from a few formulas, and the
 * heights in these must agree with the boards they stand on. Remains and chains come from shared
 * helpers.
 */
import type { Point } from "../../gltf/MeshBuilder.ts";
import { placed } from "../../gltf/placed.ts";
import { bone, skull } from "./bones.ts";
import { chain } from "./chain.ts";
import { BRASS, IRON } from "./metals.ts";
import type { Piece } from "./Piece.ts";

const DARK_WOOD = "#a67a5c";
const STONE_TINT = "#a49c9c";

/** Three shelves of bones in a stone frame. */
const ossuary: Piece = {
  size: [3, 2.3, 0.6],
  build({ mesh, random }) {
    mesh.surface("ashlar", STONE_TINT);
    for (const x of [-1.42, 0, 1.42]) mesh.box([x, 1.15, 0], [0.16, 2.3, 0.6], "-y");
    // The surface set at the end of this line is for the shelf boards in the loop below.
    mesh.box([0, 2.3, 0], [3.1, 0.16, 0.66]).surface("rubble", "#6a6264");
    for (const y of [0.1, 0.82, 1.54]) mesh.box([0, y, 0.02], [2.8, 0.08, 0.52], "-y+z-x+x");
    mesh.surface("plain", "#181418").sheet([1.4, 0.1, 0.26], [-1, 0, 0], [0, 1, 0], 2.8, 2.1);
    for (let i = 0; i < 15; i += 1) {
      // Fifteen places make five columns on three shelves. Place 8 is column 3 of row 1, so it
      // lies around x 0.56 at y 0.86, which is the top of the middle board.
      const [column, row] = [i % 5, Math.floor(i / 5)];
      const x = -1.12 + column * 0.56 + (random(i) - 0.5) * 0.16;
      const y = 0.14 + row * 0.72;
      if (random(i + 40) > 0.3) skull(mesh, [x, y, -0.08], (random(i + 60) - 0.5) * 80);
      else for (const k of [0, 1]) bone(mesh, [x, y + 0.04 + k * 0.05, -0.06 - k * 0.03], (random(i + k) - 0.5) * 40);
    }
  },
};

/** A coffin that was opened from inside. */
const coffin: Piece = {
  size: [0.95, 0.62, 2.2],
  build({ mesh, random }) {
    // Corners in order around the floor plan, widest at the shoulders at z 0.5. Walls, lining and
    // lid all use this list, so its order also decides which way their faces look.
    const outline: Point[] = [
      [-0.24, 0, -1],
      [0.24, 0, -1],
      [0.42, 0, 0.5],
      [0.28, 0, 1],
      [-0.28, 0, 1],
      [-0.42, 0, 0.5],
    ];
    mesh.surface("planks", DARK_WOOD);
    outline.forEach(([x, , z], i) => {
      // The remainder joins the last corner to the first. The fallback is never used, as the index
      // stays within the list, but the type of an indexed element can require it.
      const [nx, , nz] = outline[(i + 1) % outline.length] ?? [0, 0, 0];
      // Each wall is two faces with opposite windings, one for the outside and one for the inside.
      // The inner one starts at 0.06, just under the lining at 0.07.
      mesh.face([nx, 0, nz], [x, 0, z], [x, 0.46, z], [nx, 0.46, nz]).face([x, 0.06, z], [nx, 0.06, nz], [nx, 0.46, nz], [x, 0.46, z]);
    });
    // In its own order the outline faces down, so it is reversed to make the lining face up.
    mesh.surface("crimson", "#685050").face(...outline.map(([x, , z]): Point => [x, 0.07, z]).reverse());
    mesh.within(placed([0.46, 0.36, 0.1], [0, 16 + random(1) * 10, -48]), (lid) => {
      // The lid's top is the reversed outline at 0.04, and its underside the outline as it stands,
      // at 0.
      lid.surface("planks", "#bc906d").face(...outline.map(([x, , z]): Point => [x, 0.04, z]).reverse()).face(...outline);
      lid.surface("metal", BRASS).box([0, 0.05, 0.2], [0.05, 0.02, 0.9], "-y").box([0, 0.05, 0.36], [0.34, 0.02, 0.05], "-y");
    });
    skull(mesh, [-0.06, 0.08, 0.62], 160);
    // The bones follow the skull towards the narrow end, at z -0.7, -0.4, -0.1 and 0.2.
    for (const i of [0, 1, 2, 3]) bone(mesh, [(random(i) - 0.5) * 0.3, 0.12, -0.7 + i * 0.3], 60 + random(i + 4) * 70);
  },
};

/** A leaning coffin, chained and locked, so that players don't take it for a hide point. */
const leaningCoffin: Piece = {
  size: [0.95, 2.1, 0.6],
  build({ mesh }) {
    // The whole coffin is built upright and then tilted by 10 degrees, which moves its top towards
    // +z. Everything inside this call uses upright coordinates.
    mesh.within(placed([0, 0.02, -0.14], [10, 0, 0]), (it) => {
      const outline: [number, number][] = [
        [-0.24, 0],
        [0.24, 0],
        [0.42, 1.5],
        [0.28, 2.02],
        [-0.28, 2.02],
        [-0.42, 1.5],
      ];
      it.surface("planks", "#936d57");
      outline.forEach(([x, y], i) => {
        const [nx, ny] = outline[(i + 1) % outline.length] ?? [0, 0];
        it.face([x, y, 0], [x, y, 0.36], [nx, ny, 0.36], [nx, ny, 0]);
      });
      it.surface("planks", "#bc906d").face(...outline.map(([x, y]): Point => [x, y, 0]).reverse());
      it.surface("metal", BRASS).box([0, 1.2, -0.01], [0.05, 1.2, 0.02], "-y+z").box([0, 1.45, -0.01], [0.36, 0.05, 0.02], "-y+z");
      // The helper can only draw upwards, so each chain is turned by 45 degrees as a whole. They
      // start at x 0.33 and -0.33 and cross in the middle at about y 0.89, where the padlock
      // hangs. A length of 1.05 gives four links each.
      for (const side of [-1, 1]) it.within(placed([side * 0.33, 0.56, -0.045], [0, 0, side * 45]), (way) => chain(way, [0, 0, 0], 1.05));
      it.surface("metal", IRON).box([0, 0.86, -0.1], [0.15, 0.15, 0.06]).tube([[-0.045, 0.92, -0.1], [-0.04, 1.01, -0.1], [0.04, 1.01, -0.1], [0.045, 0.92, -0.1]], [0.014, 0.014, 0.014, 0.014], 4);
    });
  },
};

/** Rubble of a collapsed vault. */
const rubble: Piece = {
  size: [1.6, 0.6, 1.4],
  build({ mesh, random }) {
    for (let i = 0; i < 9; i += 1) {
      // The first three stones form the raised heart of the heap, and the other six lie low around
      // it. Steps of 2.4 radians keep consecutive stones well apart.
      const [far, turn] = [i < 3 ? 0.22 : 0.55, i * 2.4];
      const size = 0.5 - i * 0.03;
      mesh
        .surface(i % 3 ? "rubble" : "ashlar", "#9a9294")
        .within(placed([Math.sin(turn) * far, size * (i < 3 ? 0.55 : 0.3), Math.cos(turn) * far * 0.85], [random(i) * 30, random(i + 9) * 90, random(i + 18) * 30]), (it) =>
          it.box([0, 0, 0], [size, size * 0.62, size * 0.8]),
        );
    }
  },
};

const urns: Piece = {
  size: [1.2, 0.9, 0.5],
  build({ mesh }) {
    for (const [x, z, scale, tint] of [
      [-0.4, 0.05, 1, "#8a7264"],
      [0.02, -0.04, 0.78, "#6c6870"],
      [0.4, 0.06, 1.1, "#94806c"],
    ] as const)
      mesh.surface("plaster", tint).within(placed([x, 0, z], [0, 0, 0], scale), (it) =>
        it.lathe(
          [
            [0.1, 0],
            [0.2, 0.3],
            [0.17, 0.5],
            [0.08, 0.6],
            [0.12, 0.66],
            [0.1, 0.7],
            [0, 0.76],
          ],
          8,
        ),
      );
  },
};

/** Shelves of plates and pots, one of them broken. */
const dresser: Piece = {
  size: [2.2, 2.2, 0.6],
  build({ mesh, random }) {
    mesh.surface("planks", "#bc906d").box([0, 0.45, 0], [2.2, 0.9, 0.6], "-y+z").box([0, 2.14, 0.06], [2.24, 0.1, 0.46]);
    mesh.surface("panelling", "#dabca3").box([-0.52, 0.45, -0.31], [0.94, 0.76, 0.03], "+z").box([0.52, 0.45, -0.31], [0.94, 0.76, 0.03], "+z");
    mesh.surface("planks", DARK_WOOD).sheet([1.06, 0.9, 0.26], [-1, 0, 0], [0, 1, 0], 2.12, 1.24);
    for (const side of [-1, 1]) mesh.box([side * 1.06, 1.5, 0.08], [0.07, 1.22, 0.4], "-y");
    // The upper board is tipped by 7 degrees as if it had come loose, and nothing is put on it.
    mesh.box([0, 1.32, 0.1], [2.06, 0.04, 0.32]).within(placed([0, 1.7, 0.1], [0, 0, -7]), (it) => it.box([0, 0, 0], [2.06, 0.04, 0.32]));
    for (let i = 0; i < 11; i += 1) {
      // Places 0 to 5 stand on the cabinet at y 0.9, 0.34 apart. Places 6 to 10 stand on the
      // straight shelf, whose top is at 1.34, and are 0.42 apart.
      const row = i < 6 ? 0 : 1;
      const x = -0.85 + (row ? (i - 6) * 0.42 : i * 0.34);
      // Skipping leaves a gap in the row, because the position comes from the index and not from
      // what was drawn.
      if (random(i) < 0.2) continue;
      const y = row ? 1.34 : 0.9;
      if (random(i + 20) > 0.45)
        mesh.surface("plain", "#a8a49c").within(placed([x, y + 0.15, 0.2], [-102, 0, 0]), (it) =>
          it.lathe(
            [
              [0, 0],
              [0.06, 0],
              [0.15, 0.025],
            ],
            9,
          ),
        );
      else
        mesh.surface("plain", random(i + 30) > 0.5 ? "#8a5a34" : IRON).within(placed([x, y, 0.06]), (it) =>
          it.lathe(
            [
              [0.08, 0],
              [0.12, 0.08],
              [0.08, 0.2],
              [0.1, 0.24],
              [0, 0.2],
            ],
            7,
          ),
        );
    }
  },
};

const sacks: Piece = {
  size: [1.2, 0.75, 0.8],
  build({ mesh }) {
    for (const [x, z, lean, scale] of [
      [-0.3, 0.08, 6, 1],
      [0.32, 0.05, -9, 0.9],
      [0.02, -0.22, 74, 0.8],
    ] as const)
      mesh.surface("plaster", "#9c8868").within(placed([x, lean > 45 ? 0.2 : 0, z], [0, lean > 45 ? 60 : 0, lean], scale), (it) =>
        it.lathe(
          [
            [0.2, 0],
            [0.28, 0.2],
            [0.25, 0.5],
            [0.08, 0.66],
            [0.13, 0.76],
          ],
          8,
        ),
      );
  },
};

/** A butcher's block with a cleaver in it. */
const butchersBlock: Piece = {
  size: [1, 0.95, 0.8],
  build({ mesh }) {
    mesh.surface("planks", "#dab48d").box([0, 0.72, 0], [1, 0.3, 0.8]);
    for (const [x, z] of [
      [-0.4, -0.3],
      [0.4, -0.3],
      [-0.4, 0.3],
      [0.4, 0.3],
    ] as const)
      mesh.box([x, 0.29, z], [0.12, 0.58, 0.12], "-y+y");
    // The stains lie 0.004 off the wood, whose top is at 0.87 and whose front is at -0.4. In the
    // same plane the two surfaces would flicker.
    mesh.surface("plain", "#3c0c10").sheet([-0.36, 0.874, 0.26], [1, 0, 0], [0, 0, -1], 0.5, 0.44).sheet([-0.2, 0.4, -0.404], [-1, 0, 0], [0, 1, 0], 0.09, 0.46);
    // The tilt brings one lower corner of the blade down to about 0.87, the top of the block.
    // Untilted, the cleaver would float above it.
    mesh.within(placed([0.06, 0.9, -0.04], [0, 30, -14]), (it) =>
      it
        .surface("metal", "#a0a0ac")
        .box([0, 0.09, 0], [0.3, 0.17, 0.012])
        .surface("planks", DARK_WOOD)
        .box([0.25, 0.14, 0], [0.22, 0.045, 0.035]),
    );
  },
};

const washTub: Piece = {
  size: [1.1, 0.6, 1.1],
  build({ mesh }) {
    mesh
      .surface("planks", "#dab48d")
      .lathe(
        [
          [0.42, 0],
          [0.53, 0.56],
          [0.49, 0.56],
          [0.45, 0.36],
        ],
        12,
      )
      .surface("plain", "#141c20")
      .within(placed([0, 0.38, 0]), (it) => it.lathe([[0.47, 0], [0, 0.004]], 12));
    mesh.surface("metal", IRON).within(placed([0, 0.3, 0]), (it) =>
      it.lathe(
        [
          [0.488, 0],
          [0.5, 0.06],
        ],
        12,
      ),
    );
  },
};

/** Pans on a rail. Hangs on a wall. */
const pans: Piece = {
  build({ mesh, random }) {
    mesh.surface("metal", IRON).box([0, 0.6, 0], [1.7, 0.04, 0.04]);
    for (let i = 0; i < 5; i += 1) {
      const size = 0.11 + random(i) * 0.08;
      mesh
        .surface("metal", i % 2 ? "#b0683c" : IRON)
        .box([-0.68 + i * 0.34, 0.46, -0.03], [0.03, 0.26, 0.015], "-y")
        .within(placed([-0.68 + i * 0.34, 0.34 - size, 0], [-90, 0, 0]), (it) =>
          it.lathe(
            [
              [size, 0],
              [size * 0.9, 0.06],
              [0, 0.06],
            ],
            9,
          ),
        );
    }
  },
};

const toppledChair: Piece = {
  size: [0.9, 0.5, 1.15],
  build({ mesh }) {
    // The chair is built standing and then laid on its front. The 0.24 lifts it so that the seat's
    // front edge, at z -0.23, ends just above the floor.
    mesh.within(placed([0, 0.24, 0.42], [-90, 0, 0]), (it) => {
      it.surface("planks", DARK_WOOD);
      for (const [x, z] of [
        [-0.2, -0.2],
        [0.2, -0.2],
        [-0.2, 0.2],
        [0.2, 0.2],
      ] as const)
        it.box([x, z > 0 ? 0.6 : 0.22, z], [0.05, z > 0 ? 1.2 : 0.44, 0.05]);
      it.box([0, 0.46, 0], [0.48, 0.05, 0.46]).box([0, 0.9, 0.2], [0.36, 0.5, 0.03]);
      it.surface("crimson", "#a08888").box([0, 0.5, -0.01], [0.42, 0.05, 0.4], "-y");
    });
  },
};

/** Abandoned luggage with an open trunk. */
const luggage: Piece = {
  size: [1.5, 0.7, 0.9],
  build({ mesh, random }) {
    // Draws a closed trunk standing on the given point. The bands are 0.02 larger than the body in
    // height and depth, so they stand out by 0.01.
    const trunk = (at: Point, turn: number, [w, h, d]: Point, tint: string): void => {
      mesh.within(placed(at, [0, turn, 0]), (it) => {
        it.surface("planks", tint).box([0, h / 2, 0], [w, h, d], "-y");
        it.surface("metal", BRASS);
        for (const x of [-0.32, 0.32]) it.box([w * x, h / 2, 0], [0.05, h + 0.02, d + 0.02], "-y");
      });
    };
    trunk([-0.34, 0, 0.12], 6 + random(1) * 8, [0.74, 0.36, 0.5], "#7a4a34");
    // The height of 0.37 is the lower trunk's 0.36 plus the 0.01 by which its bands stand out.
    trunk([-0.3, 0.37, 0.1], -12, [0.56, 0.2, 0.36], "#4a4a5a");
    mesh.within(placed([0.4, 0, -0.06], [0, -18, 0]), (it) => {
      it.surface("planks", "#7d4f3c").box([0, 0.1, 0], [0.6, 0.2, 0.42], "-y+y").surface("crimson", "#907070").box([0, 0.13, 0], [0.54, 0.06, 0.36], "-y");
      it.within(placed([0, 0.2, 0.21], [-108, 0, 0]), (lid) => lid.surface("planks", "#7d4f3c").box([0, 0.04, -0.2], [0.6, 0.08, 0.42]));
      it.surface("plain", "#a8a090").within(placed([0.1, 0.2, -0.22], [24, 10, 0]), (shirt) => shirt.box([0, 0, -0.1], [0.26, 0.03, 0.4]));
    });
  },
};

/** Broken plates, without a collider. */
const shards: Piece = {
  build({ mesh, random }) {
    for (let i = 0; i < 14; i += 1) {
      // The angle advances evenly while the distance is random, which scatters the pieces in a
      // ring that leaves the very centre free.
      const [far, turn, size] = [0.06 + random(i) * 0.34, i * 2.4, 0.025 + random(i + 12) * 0.045];
      mesh.surface("plain", i % 3 ? "#aca89c" : "#6a7a94").within(placed([Math.sin(turn) * far, 0.012, Math.cos(turn) * far], [random(i + 24) * 14, random(i + 36) * 360, 0]), (it) =>
        it.face([-size, 0, size * 0.5], [size, 0, size * 0.7], [0.2 * size, 0, -size]),
      );
    }
  },
};

/** Fallen books, without a collider. */
const fallenBooks: Piece = {
  build({ mesh, random }) {
    const covers = ["#6a2a2a", "#2e4a3a", "#343a5a", "#6a4a2a"];
    for (let i = 0; i < 7; i += 1) {
      const [far, turn] = [0.15 + random(i) * 0.6, i * 2.4];
      mesh.within(placed([Math.sin(turn) * far, 0.03, Math.cos(turn) * far], [0, random(i + 9) * 360, 0]), (it) => {
        it.surface("plain", covers[i % covers.length] ?? "#555").box([0, 0, 0], [0.2, 0.05, 0.28], "-y");
        // Books 0, 3 and 6 get a pale block that sticks out 0.18 beyond the cover, as if they had
        // fallen open.
        if (i % 3 === 0) it.surface("plain", "#b0a890").box([0.19, -0.01, 0], [0.18, 0.03, 0.26], "-y");
      });
    }
  },
};

/** Things that the inhabitants of the castle left behind. */
export const FORSAKEN = {
  ossuary,
  coffin,
  leaningCoffin,
  rubble,
  urns,
  dresser,
  sacks,
  butchersBlock,
  washTub,
  pans,
  toppledChair,
  luggage,
  shards,
  fallenBooks,
} satisfies Record<string, Piece>;
