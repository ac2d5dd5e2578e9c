import type { Point } from "../../gltf/MeshBuilder.ts";
import { placed } from "../../gltf/placed.ts";
import type { CastleMesh } from "../CastleMesh.ts";
import { BRASS, STEEL } from "./metals.ts";
import type { Piece } from "./Piece.ts";

const BARK = "#96807a";
const BLACK = "#060508";

function leg(mesh: CastleMesh, side: number): void {
  mesh.tube([[side * 0.13, 0.05, 0.07], [side * 0.14, 0.07, -0.06], [side * 0.16, 0.03, -0.25]], [0.06, 0.065, 0.012], 4);
  mesh.tube([[side * 0.13, 0.06, 0.02], [side * 0.135, 0.32, 0.03], [side * 0.12, 0.5, 0], [side * 0.1, 0.86, 0]], [0.055, 0.078, 0.06, 0.105], 5);
  mesh.sphere([side * 0.12, 0.52, -0.03], [0.08, 0.07, 0.08], 5, 2);
}

/** Shoulder plates, and an arm whose hand rests on the sword. */
function arm(mesh: CastleMesh, side: number): void {
  mesh.sphere([side * 0.28, 1.38, 0], [0.14, 0.12, 0.15], 8, 4);
  mesh.tube([[side * 0.29, 1.34, 0], [side * 0.34, 1.09, -0.02], [side * 0.05, 1.03, -0.3]], [0.08, 0.068, 0.05], 5);
}

/** Stands on its point; the hands lie on its pommel. */
function sword(mesh: CastleMesh): void {
  const [y0, y1, z] = [0.02, 0.86, -0.31];
  const blade: Point[] = [[0, y0, z], [0.035, y0 + 0.1, z], [0.035, y1, z], [-0.035, y1, z], [-0.035, y0 + 0.1, z]];
  mesh.wear("metal", "#b4b8c4").face(...blade).face(...blade.toReversed());
  mesh.wear("metal", BRASS).box([0, 0.875, z], [0.3, 0.03, 0.035]).tube([[0, 0.88, z], [0, 1.03, z]], [0.018, 0.018], 4);
}

/** An empty suit of armour on a step, its hands on its sword. */
const armour: Piece = {
  size: [0.8, 2.2, 0.8],
  build({ mesh, glow, dice }) {
    mesh.wear("ashlar", "#a49c9c").box([0, 0.13, 0], [0.8, 0.26, 0.8], "-y").wear("plaster", "#b0a6a2").box([0, 0.28, 0], [0.84, 0.05, 0.84], "-y");
    mesh.wear("metal", STEEL).within(placed([0, 0.3, 0], [0, dice(1) * 16 - 8, 0]), (it) => {
      for (const side of [-1, 1]) {
        leg(it, side);
        arm(it, side);
      }
      // Skirt, waist and breast: flat in front like a beetle.
      it.within(placed([0, 0.78, 0]), (body) => body.lathe([[0.25, 0], [0.155, 0.2], [0.235, 0.48], [0.2, 0.64], [0.09, 0.7]], 8));
      it.within(placed([0, 1.47, 0]), (helmet) => helmet.lathe([[0.1, 0], [0.125, 0.08], [0.122, 0.18], [0.085, 0.3], [0, 0.4]], 10));
      it.tube([[0, 1.6, -0.06], [0, 1.555, -0.245]], [0.105, 0.012], 8);
      it.wear("plain", BLACK);
      for (const side of [-1, 1]) it.box([side * 0.055, 1.665, -0.115], [0.075, 0.018, 0.03], "+z");
      it.wear("metal", BRASS).within(placed([0, 0.96, 0]), (belt) => belt.lathe([[0.165, 0], [0.17, 0.045]], 8));
      it.wear("crimson", "#c08080").tube([[0, 1.83, 0.01], [0, 1.95, 0.07], [0, 1.92, 0.2], [0, 1.74, 0.27], [0, 1.58, 0.25]], [0.012, 0.05, 0.06, 0.05, 0.008], 6);
      sword(it);
    });
    if (dice(2) > 0.7) for (const side of [-1, 1]) glow.colour("#a01424").sphere([side * 0.055, 1.965, -0.13], 0.013, 4, 3);
  },
};

/** A rack of spears and axes. */
const weapons: Piece = {
  size: [2.4, 2, 0.5],
  build({ mesh }) {
    mesh.wear("planks", "#8a6a50").box([0, 0.14, 0], [2.3, 0.12, 0.45]).box([0, 1.25, 0.1], [2.3, 0.1, 0.1]);
    for (const side of [-1, 1]) mesh.box([side * 1.1, 0.7, 0.1], [0.1, 1.4, 0.1], "-y").sphere([side * 1.1, 1.44, 0.1], 0.07, 6, 4);
    for (let i = 0; i < 7; i += 1) {
      const x = -0.9 + i * 0.3;
      mesh.wear("planks", BARK).tube([[x, 0.2, -0.08], [x, 1.75, 0.08]], [0.018, 0.018], 5).wear("metal", STEEL);
      if (i % 3 === 0) {
        // The broad edge of an axe on one side, a hook on the other.
        const head: Point[] = [[x, 1.52, 0.06], [x + 0.2, 1.42, 0.06], [x + 0.24, 1.62, 0.07], [x + 0.18, 1.8, 0.08], [x, 1.7, 0.08], [x - 0.13, 1.6, 0.07]];
        mesh.face(...head).face(...head.toReversed());
      }
      mesh.tube([[x, 1.72, 0.08], [x, 1.8, 0.09], [x, 2.05, 0.11]], [0.02, 0.045, 0.002], 4);
    }
  },
};

export const MARTIAL = { armour, weapons } satisfies Record<string, Piece>;
