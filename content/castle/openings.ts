import type { Point } from "../gltf/MeshBuilder.ts";
import type { CastleMesh } from "./CastleMesh.ts";

const BEND = 2.1;
/** Half the width of a pointed arch at a share of its height, from the foot of the arch to its tip. */
export const archWidth = (share: number): number => 1 - share ** BEND;
/** The other way round: the share of its height at which the arch is so far from its side, as a share of half its width. */
export const archHeight = (aside: number): number => aside ** (1 / BEND);
/** Height at which an opening's sides begin to lean together. */
export const archSpring = (width: number, height: number): number => height - Math.min(width * 0.62, height * 0.45);
const STEPS = 7;

/**
 * The stone frame of a door or window: a pointed arch in an opening with square corners. Stands on the origin of the
 * mesh' matrix, seen from -z; `depth` runs from `front` to `back` along z.
 */
export function archway(mesh: CastleMesh, width: number, height: number, front: number, back: number, bothSides: boolean): void {
  const rim = 0.24;
  const spring = archSpring(width, height);
  const [half, outer, top] = [width / 2, width / 2 + rim, height + rim];
  // Pairs of points on the arch and on the square border round it, from the left foot to the tip.
  const left: [number, number, number, number][] = [
    [-half, 0, -outer, 0],
    [-half, spring, -outer, spring],
  ];
  for (let i = 1; i <= STEPS; i += 1) {
    const share = i / STEPS;
    const x = -half * archWidth(share);
    const onSide = share < 0.5;
    left.push([
      x,
      spring + (height - spring) * share,
      onSide ? -outer : -outer * (2 - share * 2),
      onSide ? spring + (top - spring) * share * 2 : top,
    ]);
  }
  const right = left.map(([x, y, ox, oy]): [number, number, number, number] => [-x, y, -ox, oy]).reverse();
  const line = [...left, ...right.slice(1)];
  mesh.wear("plaster", "#b4aaa8");
  line.forEach(([x1, y1, ox1, oy1], i) => {
    const [x0, y0, ox0, oy0] = line[i - 1] ?? [x1, y1, ox1, oy1];
    if (i === 0) return;
    const at = (x: number, y: number, z: number): Point => [x, y, z];
    mesh.face(at(ox0, oy0, front), at(ox1, oy1, front), at(x1, y1, front), at(x0, y0, front));
    if (bothSides) mesh.face(at(x0, y0, back), at(x1, y1, back), at(ox1, oy1, back), at(ox0, oy0, back));
    mesh.face(at(x0, y0, front), at(x1, y1, front), at(x1, y1, back), at(x0, y0, back));
  });
}

/** A door leaf of planks with iron bands, hung at the origin and running towards +x. */
export function doorLeaf(mesh: CastleMesh, width: number, height: number): void {
  mesh.wear("planks", "#8a6a52").box([width / 2, height / 2, 0], [width, height, 0.07], "-y");
  mesh.wear("plain", "#3c3844");
  for (const y of [0.18, 0.5, 0.82]) mesh.box([width / 2, height * y, 0], [width * 0.96, 0.07, 0.1]);
  mesh.sphere([width * 0.86, height * 0.42, -0.08], 0.05, 6, 4).sphere([width * 0.86, height * 0.42, 0.08], 0.05, 6, 4);
}
