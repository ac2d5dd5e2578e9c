/*
 * Builds two places to hide in, a wardrobe and a curtained alcove, each open towards -z with its
 * back near z = 0.7. Both are made symmetrical by running the same code for the sides -1 and 1,
 * with coat and drape as helpers that add to the mesh they are given. Mirroring x also reverses
 * the winding of faces, which drape has to undo.
 */
import { Matrix4 } from "three";
import { fluted } from "../../gltf/fluted.ts";
import type { Point } from "../../gltf/MeshBuilder.ts";
import { placed } from "../../gltf/placed.ts";
import type { CastleMesh } from "../CastleMesh.ts";
import type { Piece } from "./Piece.ts";

const SIDES = [-1, 1] as const;

/** A coat on a rail that runs along x. `length`: metres, with its sleeves. */
function coat(mesh: CastleMesh, rail: Point, turn: number, tint: string, length: number): void {
  // The scale is the rightmost factor, so it acts before the turn: the coat gets thin along the
  // rail while its sleeves keep their spread across it. y = 0 is the rail, and the hem hangs at
  // -length.
  const place = placed(rail, [0, turn, 0]).multiply(new Matrix4().makeScale(0.45, 1, 1));
  mesh.surface("plain", tint).within(place, (it) => {
    fluted(it, [[0.27, -length, 0.1], [0.21, -0.6, 0.04], [0.19, -0.16], [0.05, 0]], 5, 10);
    for (const side of [-1, 1]) it.tube([[0, -0.17, side * 0.16], [0.03, -0.42, side * 0.25], [0, -0.78, side * 0.25]], [0.06, 0.07, 0.085], 4);
  });
}

/**
 * A hide point: a wardrobe whose doors are folded back along its sides, out of the way of a hider who climbs out.
 * Between the coats is room to stand.
 */
const wardrobe: Piece = {
  build({ mesh }) {
    mesh.surface("planks", "#bc906d").box([0, 1.15, 0.72], [1.9, 2.3, 0.08], "-y").box([0, 2.3, 0.12], [2, 0.14, 1.4]);
    for (const side of SIDES) {
      coat(mesh, [side * 0.58, 2.02, 0.34], side * 12, "#5c2c38", 1.5);
      coat(mesh, [side * 0.74, 2.02, 0.06], side * -7, "#333f4e", 1.25);
    }
    mesh.surface("plain", "#6a6470").tube(
      [
        [-0.88, 2.05, 0.2],
        [0.88, 2.05, 0.2],
      ],
      [0.02, 0.02],
      5,
    );
    for (const side of SIDES) {
      mesh.surface("planks", "#bc906d").box([side * 0.91, 1.15, 0.12], [0.08, 2.3, 1.26], "-y");
      // The origin is the hinge at the front edge, and the box is shifted by half its width of
      // 0.86 so that it swings about that edge. A turn of 258 degrees brings the door round to the
      // outside of the side wall.
      mesh.within(placed([side * 0.93, 1.15, -0.52], [0, side * -258, 0]), (it) =>
        it.surface("panelling", "#efd1bc").box([side * -0.43, 0, 0], [0.86, 2.1, 0.05]),
      );
    }
  },
};

/** A wooden post with a curtain that is gathered by a cord. */
function drape(mesh: CastleMesh, side: number): void {
  mesh.surface("planks", "#a67a5c").box([side * 0.94, 1.2, 0.15], [0.08, 2.4, 1.24], "-y+y");
  mesh.tube([[side * 0.95, 0, -0.5], [side * 0.95, 1.2, -0.5], [side * 0.95, 2.4, -0.5]], [0.075, 0.055, 0.075], 7);
  mesh.surface("crimson", "#c0a8a8");
  const folds = 7;
  // Fold 0 is at the post and higher numbers lie further inwards; odd ones stand out to the front.
  // A smaller `narrow` gathers the cloth: the inner edge is at 0.50 by the floor, 0.60 at the cord
  // and 0.26 at the top.
  const at = (fold: number, y: number, narrow: number): Point => [side * (0.94 - fold * 0.115 * narrow), y, -0.44 - (fold % 2) * 0.12 * narrow];
  for (let fold = 0; fold < folds; fold += 1) {
    // Both strips use height 1.05 with 0.42, so they join at the cord without a gap.
    for (const [low, from, high, to] of [[0.02, 0.55, 1.05, 0.42], [1.05, 0.42, 2.4, 0.85]] as const) {
      const cloth = [at(fold + 1, low, from), at(fold, low, from), at(fold, high, to), at(fold + 1, high, to)];
      // The cloth is added once for each direction, so it shows from the front and from inside.
      // The order depends on the side because mirrored points wind the other way.
      mesh.face(...(side > 0 ? cloth.toReversed() : cloth)).face(...(side > 0 ? cloth : cloth.toReversed()));
    }
  }
  const cord: Point[] = [[0.95, 1.12, -0.44], [0.87, 1.06, -0.55], [0.73, 1.03, -0.56], [0.6, 1.05, -0.49]];
  mesh.surface("plain", "#8a6a38").tube(cord.map(([x, y, z]): Point => [side * x, y, z]), 0.017, 5);
  mesh.within(placed([side * 0.7, 0.78, -0.6]), (it) => it.lathe([[0.036, 0], [0.026, 0.15], [0.03, 0.19], [0.01, 0.25]], 5));
}

/** A hide point: a wooden alcove behind heavy curtains. */
const curtain: Piece = {
  build({ mesh }) {
    mesh.surface("planks", "#a67a5c").box([0, 2.44, 0.1], [2.06, 0.1, 1.34]).box([0, 2.53, 0.1], [2.18, 0.09, 1.46]);
    mesh.surface("panelling", "#dabca3").sheet([0.9, 0, 0.74], [-1, 0, 0], [0, 1, 0], 1.8, 2.4).sheet([-0.9, 0, 0.78], [1, 0, 0], [0, 1, 0], 1.8, 2.4);
    // A pelmet over both curtains.
    mesh.surface("crimson", "#a08888");
    for (let i = 0; i < 6; i += 1) {
      const x = 0.93 - i * 0.31;
      mesh.face([x, 2.4, -0.6], [x, 2.16, -0.6], [x - 0.155, 2.06, -0.61], [x - 0.31, 2.16, -0.6], [x - 0.31, 2.4, -0.6]);
    }
    for (const side of SIDES) drape(mesh, side);
  },
};

export const HIDE_POINTS = { wardrobe, curtain } satisfies Record<string, Piece>;
