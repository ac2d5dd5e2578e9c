import type { Point } from "../gltf/MeshBuilder.ts";
import { placed } from "../gltf/placed.ts";
import { UP } from "../gltf/up.ts";
import type { CastleMesh } from "./CastleMesh.ts";
import { pieceOf } from "./furniture/furniture.ts";
import { leafMiddle } from "./leafMiddle.ts";
import { archFrame } from "./openings.ts";
import type { Area, Plan } from "./Plan.ts";
import { stairArea, THIN_WIDTH } from "./Solids.ts";
import type { Zone } from "./Zone.ts";

const STONE_TINT = "#bcb0aa";
/** Half width of a pier's foot, in metres. */
const PIER_HALF_WIDTH = 0.3;
/** Distance by which a pier projects from its wall, in metres. */
const PIER_DEPTH = 0.17;
/** Free space beside doors and furniture, in metres. */
const PIER_CLEARANCE = 0.12;

/**
 * Whether a wall is free of furniture up to the ceiling at a point (x, z) of its surface. `normal` points out of the
 * wall.
 */
export function isWallFree(plan: Plan, storey: 0 | 1, [x, , z]: Point, normal: Point): boolean {
  /** Metres along the wall, and away from it. */
  const distance = (at: readonly [number, number]): [number, number] => {
    const [dx, dz] = [at[0] - x, at[1] - z];
    return [Math.abs(dx * normal[2] - dz * normal[0]), dx * normal[0] + dz * normal[2]];
  };
  const isNear = (at: readonly [number, number], wide: number, deep: number): boolean => {
    const [along, away] = distance(at);
    return along < wide / 2 + PIER_HALF_WIDTH + PIER_CLEARANCE && away > -1 && away < deep / 2 + PIER_DEPTH + 0.05;
  };
  const doors = plan.doors.some((door) => door.storey === storey && isNear(door.at, door.width + 0.6, 0.6));
  const leaves = plan.doors.some((door) => {
    const middle = door.storey === storey && leafMiddle(plan, door);
    if (!middle) return false;
    const [along, away] = distance([middle.x, middle.z]);
    return along < door.width / 2 + PIER_HALF_WIDTH + PIER_CLEARANCE && Math.abs(away) < PIER_DEPTH;
  });
  const hideouts = plan.hidePoints.some((point) => point.storey === storey && isNear(point.at, 2, 2));
  const furniture = plan.furniture.some(({ kind, storey: own, at, turn }) => {
    if (own !== storey) return false;
    const { size } = pieceOf(kind);
    if (!size) return Math.abs(distance(at)[1]) < 0.1 && isNear(at, kind === "sconce" ? 0.3 : 2, 0.2);
    const isAcross = Math.abs(Math.sin((turn * Math.PI) / 180) * normal[2]) + Math.abs(Math.cos((turn * Math.PI) / 180) * normal[0]) > 0.7;
    return isAcross ? isNear(at, size[2], size[0]) : isNear(at, size[0], size[2]);
  });
  const stairs = plan.stairs.map(stairArea).some(([x0, z0, x1, z1]) => x > x0 - 0.5 && x < x1 + 0.5 && z > z0 - 0.5 && z < z1 + 0.5);
  return !doors && !leaves && !hideouts && !furniture && !stairs;
}

/** Adds half of an octagonal shaft before a wall that lies on the origin and faces -z. */
function shaft(mesh: CastleMesh, half: number, deep: number, from: number, to: number): void {
  const edge: [number, number][] = [[half, 0], [half * 0.55, -deep], [-half * 0.55, -deep], [-half, 0]];
  edge.slice(1).forEach(([x1, z1], i) => {
    const [x0, z0] = edge[i] ?? [0, 0];
    const length = Math.hypot(x1 - x0, z1 - z0);
    mesh.sheet([x0, from, z0], [(x1 - x0) / length, 0, (z1 - z0) / length], UP, length, to - from, [0, from]);
  });
}

/** A ring of a carved stone: half width, depth, and distance below the arch, in metres. */
type Ring = readonly [half: number, deep: number, below: number];

/** Capital of a pier, below the slab that carries an arch. */
const CAPITAL_RINGS: readonly Ring[] = [[0.3, 0.22, 0.12], [0.24, 0.15, 0.28]];
/** Corbel that carries an arch without a pier and tapers into the wall. */
const CORBEL_RINGS: readonly Ring[] = [[0.3, 0.22, 0.12], [0.25, 0.13, 0.25], [0.12, 0.09, 0.4], [0.05, 0, 0.52]];

/** Adds half of an octagonal stone before a wall. */
function carved(mesh: CastleMesh, spring: number, rings: readonly Ring[]): void {
  const corner = ([half, deep, below]: Ring, i: number): Point => [half * ([1, 0.55, -0.55][i] ?? -1), spring - below, i % 3 ? -deep : 0];
  rings.slice(1).forEach((lower, ring) => {
    const upper = rings[ring] ?? lower;
    for (let i = 0; i < 3; i += 1) mesh.block(corner(lower, i), corner(lower, i + 1), corner(upper, i + 1), corner(upper, i));
  });
}

/**
 * Adds a half pier below an arch, or only a corbel if something stands in the way. Heights are metres above the room's
 * floor.
 */
export function wallPier(mesh: CastleMesh, spring: number, isFree: boolean): void {
  mesh.surface("plaster", STONE_TINT).box([0, spring - 0.06, -0.125], [0.66, 0.12, 0.25], "+z+y");
  carved(mesh, spring, isFree ? CAPITAL_RINGS : CORBEL_RINGS);
  if (!isFree) return;
  mesh.surface("ashlar", STONE_TINT);
  shaft(mesh, 0.24, 0.15, 0.36, spring - 0.28);
  mesh.box([0, 0.18, -(PIER_DEPTH + 0.05) / 2], [PIER_HALF_WIDTH * 2, 0.36, PIER_DEPTH + 0.05], "+z-y");
}

/** Runs `add` for a pier, as a piece that thins out if the wall beside a door does. */
export function addPier(zone: Zone, plan: Plan, storey: 0 | 1, [x, , z]: Point, add: () => void): void {
  const isBesideDoor = plan.doors.some(({ storey: own, at, width }) => own === storey && Math.hypot(at[0] - x, at[1] - z) < width / 2 + THIN_WIDTH + PIER_HALF_WIDTH);
  if (isBesideDoor) zone.addPiece(add, 1);
  else add();
}

/** Distance from an arch to the lower end of its corbel, in metres. */
const CORBEL_HEIGHT = 0.52;
/** Least distance of a pier from a corner, in metres. */
const CORNER_DISTANCE = 1.2;
/** Distance from a doorway to the outer edge of its frame, in metres. */
export const FRAME_WIDTH = 0.3;

/**
 * Finds the place nearest to `wanted` for a pier: not above a door, except for a corbel right over its tip. Undefined
 * if the wall has none. `doors`: from, foot, to and head of each opening and each open leaf; `spring`: height at which
 * the arches begin. Metres.
 */
export function pierPlace(wanted: number, length: number, doors: readonly Area[], spring: number): number | undefined {
  const EPSILON = 1e-3;
  const inWay = doors
    .filter(([, foot]) => foot < spring)
    .map(([from, , to, head]) => ({ middle: (from + to) / 2, beside: (to - from) / 2 + FRAME_WIDTH + PIER_HALF_WIDTH + PIER_CLEARANCE + EPSILON, isLow: head <= spring - CORBEL_HEIGHT }));
  const isClear = (place: number): boolean =>
    place > CORNER_DISTANCE && place < length - CORNER_DISTANCE &&
    inWay.every(({ middle, beside, isLow }) => Math.abs(place - middle) > beside - EPSILON / 2 || (isLow && Math.abs(place - middle) < EPSILON));
  const places = [wanted, ...inWay.flatMap(({ middle, beside }) => [middle, middle - beside, middle + beside])].filter(isClear);
  return places.sort((a, b) => Math.abs(a - wanted) - Math.abs(b - wanted))[0];
}

export interface Bays {
  storey: 0 | 1;
  /** Height above the floor at which the arches begin, in metres. */
  spring: number;
  /** Height above the floor of their tips, in metres. */
  tip: number;
  /** Angle that turns furniture towards the room, in degrees. Its front is -z. */
  turn: number;
  normal: Point;
}

/** Adds a pointed arch on a wall between two points of its foot. */
export function wallArch(mesh: CastleMesh, from: Point, to: Point, { spring, tip, turn }: Pick<Bays, "spring" | "tip" | "turn">): void {
  const [x, z, width] = [(from[0] + to[0]) / 2, (from[2] + to[2]) / 2, Math.hypot(to[0] - from[0], to[2] - from[2])];
  const frame = { width: width - 0.4, height: tip - spring, front: -0.16, back: 0, hasFeet: false };
  mesh.within(placed([x, from[1] + spring, z], [0, turn, 0]), (it) => archFrame(it, frame));
}

/** Adds a row of arches on a wall, between points of its foot. */
export function wallBays(zone: Zone, plan: Plan, places: readonly Point[], bays: Bays): void {
  const { mesh } = zone;
  places.forEach((place, i) => {
    const isEnd = i === 0 || i === places.length - 1;
    const isFree = !isEnd && isWallFree(plan, bays.storey, place, bays.normal);
    addPier(zone, plan, bays.storey, place, () => mesh.within(placed(place, [0, bays.turn, 0]), (it) => wallPier(it, bays.spring, isFree)));
    const next = places[i + 1];
    if (next) wallArch(mesh, place, next, bays);
  });
}
