import { type Matrix4, Vector3 } from "three";
import { pieceOf } from "./furniture/furniture.ts";
import { TRACES } from "./furniture/marks.ts";
import { type Plan, roomAt } from "./Plan.ts";
import { stairArea } from "./Solids.ts";

type Door = Plan["doors"][number];

/** Where a leaf is hung: at the left (-1) or right of its opening, on this side of the wall. */
export interface LeafPlace {
  hinge: 1 | -1;
  side: 1 | -1;
}

const PLACES: readonly LeafPlace[] = [
  { hinge: -1, side: 1 },
  { hinge: 1, side: -1 },
  { hinge: 1, side: 1 },
  { hinge: -1, side: -1 },
];
/** Metres from the wall that a leaf at rest needs. */
const DEPTH = 0.9;

/** Metres from the middle of a piece to its farthest side; marks lie flat behind a leaf. */
function reachOf(kind: string): number {
  if (kind in TRACES) return -Infinity;
  const [width, , depth] = pieceOf(kind).size ?? [0.5, 0, 0.5];
  return Math.max(width, depth) / 2;
}

/**
 * Where an open leaf can rest at the wall beside its door, in nobody's way. Undefined where something stands or hangs
 * everywhere. `place`: from the door's own space, which looks along z, to the world's.
 */
export function leafPlace(plan: Plan, door: Door, place: Matrix4): LeafPlace | undefined {
  const { storey, width } = door;
  const face = plan.wallThickness / 2;
  const inverse = place.clone().invert();
  const here = <Thing extends { storey: number }>(things: readonly Thing[]): Thing[] => things.filter((thing) => thing.storey === storey);

  return PLACES.find(({ hinge, side }) => {
    const roomBeside = (along: number) => {
      const { x, z } = new Vector3(hinge * along, 0, side * (face + 0.2)).applyMatrix4(place);
      return roomAt(plan, x, z, storey);
    };
    const isInWay = ([x, z]: readonly [number, number], reach: number): boolean => {
      const at = new Vector3(x, 0, z).applyMatrix4(inverse);
      const [along, away] = [at.x * hinge - width / 2, at.z * side - face];
      return along > -reach && along < width + reach && away > -0.3 && away < DEPTH + reach;
    };
    const middle = new Vector3(hinge * width, 0, side * face).applyMatrix4(place);
    const isOnStairs = plan.stairs.map(stairArea).some(([x0, z0, x1, z1]) => middle.x > x0 - width && middle.x < x1 + width && middle.z > z0 - width && middle.z < z1 + width);
    return (
      roomBeside(width / 2) === roomBeside(width * 1.5 + 0.4) &&
      !isOnStairs &&
      !here(plan.furniture).some(({ kind, at }) => isInWay(at, reachOf(kind))) &&
      !here(plan.hidePoints).some(({ at }) => isInWay(at, 1)) &&
      !here(plan.doors).some((other) => other !== door && isInWay(other.at, other.width / 2 + 0.3))
    );
  });
}
