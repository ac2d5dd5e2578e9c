/*
 * Draws single human remains for other pieces to scatter. Both functions set their own surface, so
 * calls to them can be mixed freely.
 */
import type { Point } from "../../gltf/MeshBuilder.ts";
import { placed } from "../../gltf/placed.ts";
import type { CastleMesh } from "../CastleMesh.ts";

export const BONE = "#b8ac94";

/**
 * The point is where the skull rests, and at turn 0 the face looks towards -z. The eye sockets lie
 * at z -0.092, just in front of the sphere's foremost point at -0.085, or the bone would cover
 * them.
 */
export function skull(mesh: CastleMesh, at: Point, turn: number): void {
  mesh.within(placed(at, [0, turn, 0]), (it) =>
    it
      .surface("plain", BONE)
      .sphere([0, 0.1, 0.01], [0.075, 0.08, 0.095], 5, 3)
      .box([0, 0.03, -0.05], [0.07, 0.05, 0.06], "-y+z")
      .surface("plain", "#0a0608")
      .sheet([0.05, 0.075, -0.092], [-1, 0, 0], [0, 1, 0], 0.035, 0.03)
      .sheet([-0.015, 0.075, -0.092], [-1, 0, 0], [0, 1, 0], 0.035, 0.03),
  );
}

/**
 * The point is the middle of the shaft, not its underside. The ends have a radius of 0.032, so a
 * caller must add about that much to lay the bone on a board.
 */
export function bone(mesh: CastleMesh, [x, y, z]: Point, turn: number, length = 0.36): void {
  mesh.surface("plain", BONE).within(placed([x, y, z], [0, turn, 0]), (it) =>
    it.tube(
      [
        [-length / 2, 0, 0],
        [0, 0, 0],
        [length / 2, 0, 0],
      ],
      [0.032, 0.016, 0.032],
      4,
    ),
  );
}
