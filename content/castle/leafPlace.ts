import { Vector3 } from "three";
import { randomAt } from "../noise.ts";
import { doorPlace } from "./doorPlace.ts";
import { pieceOf } from "./furniture/furniture.ts";
import { TRACES } from "./furniture/marks.ts";
import { type Plan, roomAt } from "./Plan.ts";
import { RIBS } from "./ribs.ts";
import { DOOR_HEIGHT, stairArea } from "./Solids.ts";

type Door = Plan["doors"][number];

/** Position of a leaf: `hinge` is -1 for the left of its opening, `side` the side of the wall. */
export interface LeafPlace {
  hinge: 1 | -1;
  side: 1 | -1;
}

const LEAF_PLACES: readonly LeafPlace[] = [
  { hinge: -1, side: 1 },
  { hinge: 1, side: -1 },
  { hinge: 1, side: 1 },
  { hinge: -1, side: -1 },
];
/** Free space before a leaf, in metres from the wall. */
const LEAF_SPACE = 0.9;
/** Share of the doorways without a leaf. */
const LEAFLESS_SHARE = 0.5;

/** Half of a piece's largest side, in metres. Marks don't count, since they lie flat behind a leaf. */
function reachOf(kind: string): number {
  if (kind in TRACES) return -Infinity;
  const [width, , depth] = pieceOf(kind).size ?? [0.5, 0, 0.5];
  return Math.max(width, depth) / 2;
}

/** Whether a rib of the roof ends on the wall before a leaf. */
function isUnderRib(plan: Plan, { storey, width }: Door, { x, z }: Vector3): boolean {
  const name = roomAt(plan, x, z, storey)?.name;
  const ribs = name === "hall" || name === "chapel" ? RIBS[name] : undefined;
  return ribs !== undefined && ribs.spring < plan.storeys[storey] + DOOR_HEIGHT && ribs.places.some((place) => Math.abs(place - z) < width / 2 + 0.3);
}

/** Position of a door's open leaf at a free piece of wall. Undefined if the door has none, or no space for it. */
export function leafPlace(plan: Plan, door: Door): LeafPlace | undefined {
  if (randomAt(Math.round(door.at[0] * 10), Math.round(door.at[1] * 10), door.storey) < LEAFLESS_SHARE) return undefined;
  const place = doorPlace(plan, door);
  const { storey, width } = door;
  const face = plan.wallThickness / 2;
  const inverse = place.clone().invert();
  const here = <Thing extends { storey: number }>(things: readonly Thing[]): Thing[] => things.filter((thing) => thing.storey === storey);

  return LEAF_PLACES.find(({ hinge, side }) => {
    const roomBeside = (along: number) => {
      const { x, z } = new Vector3(hinge * along, 0, side * (face + 0.2)).applyMatrix4(place);
      return roomAt(plan, x, z, storey);
    };
    const isInWay = ([x, z]: readonly [number, number], reach: number): boolean => {
      const at = new Vector3(x, 0, z).applyMatrix4(inverse);
      const [along, away] = [at.x * hinge - width / 2, at.z * side - face];
      return along > -reach && along < width + reach && away > -0.3 && away < LEAF_SPACE + reach;
    };
    const middle = new Vector3(hinge * width, 0, side * face).applyMatrix4(place);
    const isOnStairs = plan.stairs.map(stairArea).some(([x0, z0, x1, z1]) => middle.x > x0 - width && middle.x < x1 + width && middle.z > z0 - width && middle.z < z1 + width);
    return (
      roomBeside(width / 2) === roomBeside(width * 1.5 + 0.4) &&
      !isOnStairs &&
      !isUnderRib(plan, door, new Vector3(hinge * width, 0, side * (face + 0.2)).applyMatrix4(place)) &&
      !here(plan.furniture).some(({ kind, at }) => isInWay(at, reachOf(kind))) &&
      !here(plan.hidePoints).some(({ at }) => isInWay(at, 1)) &&
      !here(plan.doors).some((other) => other !== door && isInWay(other.at, other.width / 2 + 0.3))
    );
  });
}
