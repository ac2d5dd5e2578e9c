/*
 * Builds a cage with bones, three hooked chains and a wall carpet. The cage and the chains pass
 * the fixed height 2.98 to chain as their upper end, so both suit one ceiling height. The tapestry
 * writes its own vertices and triangles, which gives each column its own torn edge and normal.
 */
import type { Point } from "../../gltf/MeshBuilder.ts";
import { BONE, bone, skull } from "./bones.ts";
import { chain } from "./chain.ts";
import type { Piece } from "./Piece.ts";

const RUST_TINT = "#5c4438";

/** An iron cage with a skeleton below the ceiling of the lower storey. The origin is its floor. */
const gibbet: Piece = {
  build({ mesh, random }) {
    const [radius, tall, ceiling, bars] = [0.34, 1.25, 2.98, 7];
    const turn = random(1) * 6;
    // Takes fractions as well: at(2.5) lies midway between bars 2 and 3, which is where the arm
    // reaches out.
    const at = (i: number, out = radius): [number, number] => [Math.sin(turn + (i / bars) * Math.PI * 2) * out, Math.cos(turn + (i / bars) * Math.PI * 2) * out];
    mesh.surface("plain", RUST_TINT);
    for (const [y, out] of [
      [0.02, radius],
      [tall, radius * 0.8],
    ] as const) {
      // One point more than there are bars: the last has the angle of the first plus a full turn,
      // which closes the ring.
      const ring = Array.from({ length: bars + 1 }, (_, i): Point => [at(i, out)[0], y, at(i, out)[1]]);
      mesh.tube(ring, 0.022, 3);
    }
    for (let i = 0; i < bars; i += 1) {
      const [[x0, z0], [x1, z1]] = [at(i), at(i, radius * 0.8)];
      mesh.tube([[x0, 0, z0], [x1, tall, z1], [0, tall + 0.3, 0]], [0.014, 0.014, 0.014], 3);
    }
    mesh.surface("planks", "#654f44").cylinder(radius, 0.03, 8);
    // The chain starts at 1.53, just below the point at 1.55 where the bars meet, so that no gap
    // shows.
    chain(mesh, [0, tall + 0.28, 0], ceiling);
    skull(mesh, [at(1, 0.2)[0], 0.46, at(1, 0.2)[1]], random(2) * 360);
    for (let i = 0; i < 4; i += 1) bone(mesh, [(random(i + 3) - 0.5) * 0.24, 0.07 + i * 0.085, (random(i + 9) - 0.5) * 0.24], random(i + 15) * 180, 0.4);
    // One arm hangs out between the bars.
    const [x, z] = at(2.5, radius + 0.04);
    mesh.surface("plain", BONE).tube([[x * 0.6, 0.42, z * 0.6], [x, 0.3, z], [x * 1.08, -0.14, z * 1.08]], [0.018, 0.02, 0.012], 4);
  },
};

/** Three chains with hooks below the ceiling of the lower storey. */
const chains: Piece = {
  build({ mesh, random }) {
    for (let i = 0; i < 3; i += 1) {
      const [x, end, z] = [(i - 1) * 0.42 + (random(i) - 0.5) * 0.2, random(i + 3) * 0.9, (random(i + 6) - 0.5) * 0.5];
      chain(mesh, [x, end, z], 2.98);
      mesh.tube([[x, end, z], [x, end - 0.1, z], [x + 0.07, end - 0.17, z], [x + 0.13, end - 0.08, z]], [0.014, 0.016, 0.014, 0.002], 4);
    }
  },
};

/** A worn carpet on a wall. `above` is the height of its lower edge. */
const tapestry: Piece = {
  build({ mesh, random }) {
    const [width, height, columns] = [1.8, 2.4, 8];
    mesh.surface("planks", "#906547").tube([[-1.05, height + 0.03, -0.09], [1.05, height + 0.03, -0.09]], [0.035, 0.035], 5);
    mesh.surface("carpet", ["#d8c8c0", "#a8b0c8", "#b8c0a0"][Math.floor(random(1) * 3)]);
    const first = mesh.vertexCount;
    for (let i = 0; i <= columns; i += 1) {
      const [x, fold] = [width / 2 - (i / columns) * width, Math.sin(i * 1.7 + random(2) * 6)];
      // The cube keeps most tears short: 0.5 gives 0.056 m, 1 would give 0.45 m. The two outer
      // columns stay whole.
      const torn = i > 0 && i < columns ? random(i + 3) ** 3 * 0.45 : 0;
      mesh.vertex([x, torn, -0.09 - fold * 0.035], [fold * 0.5, 0, -1], [i / columns, 1 - torn / height]);
      mesh.vertex([x, height, -0.09 - fold * 0.015], [fold * 0.5, 0.1, -1], [i / columns, 0]);
    }
    for (let i = 0; i < columns; i += 1) {
      // Each column added two vertices, the lower one first, so a and a + 1 are one column, a + 2
      // and a + 3 the next. Counting from `first` skips the vertices of the rod.
      const a = first + i * 2;
      mesh.triangle(a, a + 2, a + 3).triangle(a, a + 3, a + 1);
    }
  },
};

export const HANGING = { gibbet, chains, tapestry } satisfies Record<string, Piece>;
