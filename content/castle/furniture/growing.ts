import type { Point } from "../../gltf/MeshBuilder.ts";
import { placed } from "../../gltf/placed.ts";
import type { Piece } from "./Piece.ts";

const BARK = "#96807a";

const deadTree: Piece = {
  size: [0.8, 4, 0.8],
  build({ mesh, dice }) {
    mesh.wear("planks", BARK);
    const branch = (from: Point, lean: number, turn: number, length: number, thick: number, depth: number): void => {
      const [x, y, z] = from;
      const bend = (share: number): Point => [
        x + Math.sin(turn + share) * lean * length * share,
        y + length * share * (1 - lean * 0.35),
        z + Math.cos(turn + share) * lean * length * share,
      ];
      mesh.tube([from, bend(0.5), bend(1)], [thick, thick * 0.75, thick * 0.5], 6 - depth);
      if (depth > 1) return;
      for (const i of [0, 1, 2])
        branch(
          bend(i === 2 ? 0.6 : 1),
          0.5 + dice(depth * 7 + i) * 0.5,
          turn + i * 2.2 + dice(i + depth * 3),
          length * 0.62,
          thick * 0.48,
          depth + 1,
        );
    };
    branch([0, -0.1, 0], 0.1, dice(9) * 6, 2, 0.24, 0);
  },
};

/** They grow where the roof lets the rain in, and glow. */
const mushrooms: Piece = {
  build({ mesh, glow, light, dice }) {
    for (let i = 0; i < 7; i += 1) {
      const [turn, out, tall] = [i * 2.4, 0.15 + dice(i) * 0.5, 0.12 + dice(i + 9) * 0.3];
      const [x, z] = [Math.sin(turn) * out, Math.cos(turn) * out];
      mesh.wear("plain", "#a8c4b8").tube(
        [
          [x, 0, z],
          [x * 1.1, tall, z * 1.1],
        ],
        [0.03, 0.02],
        5,
      );
      glow.colour("#2f9a8a").within(placed([x * 1.1, tall, z * 1.1]), (it) =>
        it.lathe(
          [
            [0.02, -0.02],
            [tall * 0.45, 0],
            [tall * 0.3, tall * 0.2],
            [0, tall * 0.28],
          ],
          7,
        ),
      );
    }
    light([0, 0.6, 0], "#4ad8b8", 1.1, 7);
  },
};

export const GROWING = { deadTree, mushrooms } satisfies Record<string, Piece>;
