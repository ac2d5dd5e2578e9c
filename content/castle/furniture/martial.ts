/*
 * Draws a rack with seven upright shafts, and exports it together with the armour that is built
 * elsewhere. Surfaces apply to whatever is drawn next, so each shaft selects wood first and leaves
 * steel selected for its head.
 */
import type { Point } from "../../gltf/MeshBuilder.ts";
import { armour } from "./armour.ts";
import { STEEL } from "./metals.ts";
import type { Piece } from "./Piece.ts";

const SHAFT_TINT = "#96807a";
/** A rack of spears and axes. */
const weapons: Piece = {
  size: [2.4, 2, 0.5],
  build({ mesh }) {
    mesh.surface("planks", "#bc906d").box([0, 0.14, 0], [2.3, 0.12, 0.45]).box([0, 1.25, 0.1], [2.3, 0.1, 0.1]);
    for (const side of [-1, 1]) mesh.box([side * 1.1, 0.7, 0.1], [0.1, 1.4, 0.1], "-y").sphere([side * 1.1, 1.44, 0.1], 0.07, 6, 4);
    for (let i = 0; i < 7; i += 1) {
      const x = -0.9 + i * 0.3;
      mesh.surface("planks", SHAFT_TINT).tube([[x, 0.2, -0.08], [x, 1.75, 0.08]], [0.018, 0.018], 5).surface("metal", STEEL);
      // Shafts 0, 3 and 6 become axes. The blade is a flat outline, added in both windings to show
      // from both sides; the point below is added to all seven.
      if (i % 3 === 0) {
        // A broad edge on one side, a hook on the other.
        const head: Point[] = [[x, 1.52, 0.06], [x + 0.2, 1.42, 0.06], [x + 0.24, 1.62, 0.07], [x + 0.18, 1.8, 0.08], [x, 1.7, 0.08], [x - 0.13, 1.6, 0.07]];
        mesh.face(...head).face(...head.toReversed());
      }
      mesh.tube([[x, 1.72, 0.08], [x, 1.8, 0.09], [x, 2.05, 0.11]], [0.02, 0.045, 0.002], 4);
    }
  },
};

export const MARTIAL = { armour, weapons } satisfies Record<string, Piece>;
