/*
 * Draws a chain as a stack of flat boxes, each a quarter turn from the last.
 */
import type { Point } from "../../gltf/MeshBuilder.ts";
import type { CastleMesh } from "../CastleMesh.ts";
import { IRON } from "./metals.ts";

/** A vertical chain between two heights. */
export function chain(mesh: CastleMesh, [x, from, z]: Point, to: number): void {
  const LINK = 0.27;
  mesh.surface("metal", IRON);
  // Only whole links are drawn: a span of 1.05 takes four and ends slightly above it. Nothing is
  // drawn if to is not above from.
  for (let i = 0; i * LINK < to - from; i += 1) {
    const middle: Point = [x, from + (i + 0.5) * LINK, z];
    mesh.box(middle, i % 2 ? [0.07, LINK * 1.1, 0.02] : [0.02, LINK * 1.1, 0.07], "+y-y");
  }
}
