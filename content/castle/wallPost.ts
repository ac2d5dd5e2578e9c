import type { Point } from "../gltf/MeshBuilder.ts";
import type { CastleMesh } from "./CastleMesh.ts";

/** Half width of a post, in metres. */
const POST_HALF_WIDTH = 0.12;
/** Distance by which a post projects from its wall, in metres. */
const POST_DEPTH = 0.1;
/** Curve of the brace: metres from the wall, and below the beam. */
const BRACE_CURVE = [[POST_DEPTH, 1.05], [0.34, 0.52], [0.86, 0]] as const;
/** Thickness of the brace in metres. */
const BRACE_THICKNESS = 0.17;
/** Length over which the lower end of a hanging post tapers, in metres. */
const TAPER_LENGTH = 0.26;

/**
 * Adds a timber post with a curved brace below a beam, on a wall that lies on the origin and faces -z. `from` and `to`:
 * heights above the floor; `hangs`: whether it ends above the floor.
 */
export function wallPost(mesh: CastleMesh, from: number, to: number, hangs: boolean): void {
  const foot = hangs ? from + TAPER_LENGTH : from;
  mesh.box([0, (foot + to) / 2, -POST_DEPTH / 2], [POST_HALF_WIDTH * 2, to - foot, POST_DEPTH], "+z+y-y");
  if (hangs) {
    const [tip, left, right]: Point[] = [[0, from, 0], [POST_HALF_WIDTH, foot, -POST_DEPTH], [-POST_HALF_WIDTH, foot, -POST_DEPTH]];
    mesh.face(tip, right, left).face(tip, left, [POST_HALF_WIDTH, foot, 0]).face(tip, [-POST_HALF_WIDTH, foot, 0], right);
  }
  BRACE_CURVE.slice(1).forEach(([far, below], i) => {
    const [near, start] = BRACE_CURVE[i];
    const at = (side: number, out: number, down: number): Point => [side * POST_HALF_WIDTH * 0.8, to - down, -out];
    mesh.block(at(1, near, start), at(-1, near, start), at(-1, far, below), at(1, far, below));
    const upper = (out: number, down: number): [number, number] => [Math.max(0, out - BRACE_THICKNESS), Math.max(0, down - BRACE_THICKNESS * 0.6)];
    const [low, high] = [upper(near, start), upper(far, below)];
    mesh.block(at(-1, ...low), at(-1, near, start), at(-1, far, below), at(-1, ...high));
    mesh.block(at(1, near, start), at(1, ...low), at(1, ...high), at(1, far, below));
  });
}
