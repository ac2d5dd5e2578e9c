import type { Point } from "../gltf/MeshBuilder.ts";
import type { CastleMesh } from "./CastleMesh.ts";

/** Metres: half its width, and how far it stands out of the wall. */
const [HALF, DEEP] = [0.12, 0.1];
/** Where its brace leaves it and where that ends: metres from the wall, and below the beam that it holds. */
const BRACE = [[DEEP, 1.05], [0.34, 0.52], [0.86, 0]] as const;
const THICK = 0.17;
/** Metres in which the lower end of a hanging one runs out into the wall. */
const TAPER = 0.26;

/**
 * A post of timber on papered walls, with a bent brace below its beam. From one height over the floor to another, where the
 * beam lies; the mesh' matrix stands at the wall, seen from -z. `hangs`: nothing carries it.
 */
export function wallPost(mesh: CastleMesh, from: number, to: number, hangs: boolean): void {
  const foot = hangs ? from + TAPER : from;
  mesh.box([0, (foot + to) / 2, -DEEP / 2], [HALF * 2, to - foot, DEEP], "+z+y-y");
  if (hangs) {
    const [tip, left, right]: Point[] = [[0, from, 0], [HALF, foot, -DEEP], [-HALF, foot, -DEEP]];
    mesh.face(tip, right, left).face(tip, left, [HALF, foot, 0]).face(tip, [-HALF, foot, 0], right);
  }
  BRACE.slice(1).forEach(([far, below], i) => {
    const [near, start] = BRACE[i];
    const at = (side: number, out: number, down: number): Point => [side * HALF * 0.8, to - down, -out];
    mesh.block(at(1, near, start), at(-1, near, start), at(-1, far, below), at(1, far, below));
    const upper = (out: number, down: number): [number, number] => [Math.max(0, out - THICK), Math.max(0, down - THICK * 0.6)];
    const [low, high] = [upper(near, start), upper(far, below)];
    mesh.block(at(-1, ...low), at(-1, near, start), at(-1, far, below), at(-1, ...high));
    mesh.block(at(1, near, start), at(1, ...low), at(1, ...high), at(1, far, below));
  });
}
