/*
 * Builds a wardrobe and a curtained niche through `wear`, without helper functions. Each piece
 * repeats its side parts for -1 and 1 and then adds the parts that span the whole width. Surfaces
 * stay in force until the next `wear`, so the order of the chained calls decides which shape gets
 * which tint.
 */
import { placed } from "../../gltf/placed.ts";
import type { Piece } from "./Piece.ts";

/** A wardrobe with its doors ajar. There is room to stand between the coats. */
const wardrobe: Piece = {
  build({ mesh }) {
    mesh.wear("planks", "#8a6a50").box([0, 1.15, 0.72], [1.9, 2.3, 0.08], "-y").box([0, 2.3, 0.12], [2, 0.14, 1.4]);
    for (const side of [-1, 1]) {
      mesh.wear("planks", "#8a6a50").box([side * 0.91, 1.15, 0.12], [0.08, 2.3, 1.26], "-y");
      // The door hangs from its hinge at the origin, and 112 degrees leaves it standing out in
      // front of the wardrobe.
      mesh.within(placed([side * 0.93, 1.15, -0.52], [0, side * -112, 0]), (it) =>
        it.wear("panelling", "#b09a8a").box([side * -0.43, 0, 0], [0.86, 2.1, 0.05]),
      );
      for (const [i, tint] of ["#4a2430", "#26303c"].entries()) {
        mesh.wear("plain", tint).within(placed([side * (0.62 + i * 0.12), 0.6, 0.3 - i * 0.2], [0, 90, 0]), (it) =>
          it.lathe(
            [
              [0.2, 0],
              [0.17, 0.7],
              [0.2, 1.2],
              [0.05, 1.4],
            ],
            7,
          ),
        );
      }
    }
    mesh.wear("plain", "#6a6470").tube(
      [
        [-0.88, 2.05, 0.2],
        [0.88, 2.05, 0.2],
      ],
      [0.02, 0.02],
      5,
    );
  },
};

/** A niche behind heavy curtains. */
const curtain: Piece = {
  build({ mesh }) {
    mesh.wear("planks", "#6a4a34").tube(
      [
        [-1.05, 2.36, -0.5],
        [1.05, 2.36, -0.5],
      ],
      [0.04, 0.04],
      6,
    );
    for (const side of [-1, 1]) {
      mesh.wear("ashlar", "#a49c9c").box([side * 0.92, 1.25, 0.14], [0.12, 2.5, 1.3], "-y");
      mesh.wear("crimson", "#c0a8a8");
      const folds = 6;
      for (let i = 0; i < folds; i += 1) {
        const at = (fold: number): [number, number] => [side * (0.98 - fold * 0.11), -0.5 - (fold % 2) * 0.12];
        // Swapping the ends on the left side keeps a at the greater x on both sides, so the first
        // face below looks to -z and the second, with reversed corners, looks inside.
        const [a, b] = side < 0 ? [at(i + 1), at(i)] : [at(i), at(i + 1)];
        mesh.face([a[0], 0.02, a[1]], [b[0], 0.02, b[1]], [b[0], 2.36, b[1]], [a[0], 2.36, a[1]]);
        mesh.face([b[0], 0.02, b[1]], [a[0], 0.02, a[1]], [a[0], 2.36, a[1]], [b[0], 2.36, b[1]]);
      }
    }
    mesh
      .wear("ashlar", "#a49c9c")
      .box([0, 2.56, 0.1], [2.1, 0.2, 1.3])
      .wear("plaster", "#3a3238")
      .sheet([0.86, 0, 0.7], [-1, 0, 0], [0, 1, 0], 1.72, 2.46);
  },
};

export const HIDEOUTS = { wardrobe, curtain } satisfies Record<string, Piece>;
