import type { Point } from "../gltf/MeshBuilder.ts";
import { placed } from "../gltf/placed.ts";
import { UP } from "../gltf/up.ts";
import type { CastleMesh } from "./CastleMesh.ts";
import { pieceOf } from "./furniture/furniture.ts";
import { leafMiddle } from "./leafMiddle.ts";
import { archFrame } from "./openings.ts";
import type { Area, Plan } from "./Plan.ts";
import { stairArea, THIN_WALL } from "./Solids.ts";
import type { Zone } from "./Zone.ts";

const STONE = "#bcb0aa";
/** Metres: half of a pier's foot, and how far it stands out of its wall. */
const HALF = 0.3;
const DEEP = 0.17;
/** Metres that stay free beside doors and furniture. */
const SPACE = 0.12;

/**
 * Whether nothing stands or hangs at this place of a wall, up to the room's ceiling. `normal` looks out of the wall; (x, z)
 * lies on its surface.
 */
export function isWallFree(plan: Plan, storey: 0 | 1, [x, , z]: Point, normal: Point): boolean {
  /** Metres along the wall, and away from it. */
  const distance = (at: readonly [number, number]): [number, number] => {
    const [dx, dz] = [at[0] - x, at[1] - z];
    return [Math.abs(dx * normal[2] - dz * normal[0]), dx * normal[0] + dz * normal[2]];
  };
  const isNear = (at: readonly [number, number], wide: number, deep: number): boolean => {
    const [along, away] = distance(at);
    return along < wide / 2 + HALF + SPACE && away > -1 && away < deep / 2 + DEEP + 0.05;
  };
  const doors = plan.doors.some((door) => door.storey === storey && isNear(door.at, door.width + 0.6, 0.6));
  const leaves = plan.doors.some((door) => {
    const middle = door.storey === storey && leafMiddle(plan, door);
    if (!middle) return false;
    const [along, away] = distance([middle.x, middle.z]);
    return along < door.width / 2 + HALF + SPACE && Math.abs(away) < DEEP;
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

/** Half of an eight-sided shaft before a wall, from one height to another; the mesh' matrix stands at the wall, seen from -z. */
function shaft(mesh: CastleMesh, half: number, deep: number, from: number, to: number): void {
  const edge: [number, number][] = [[half, 0], [half * 0.55, -deep], [-half * 0.55, -deep], [-half, 0]];
  edge.slice(1).forEach(([x1, z1], i) => {
    const [x0, z0] = edge[i] ?? [0, 0];
    const length = Math.hypot(x1 - x0, z1 - z0);
    mesh.sheet([x0, from, z0], [(x1 - x0) / length, 0, (z1 - z0) / length], UP, length, to - from, [0, from]);
  });
}

/** A ring of a carved stone: half its width, how far it stands out of the wall, and metres below the arch. */
type Ring = readonly [half: number, deep: number, below: number];

/** What carries the slab below an arch: on a pier its capital, alone a corbel that runs out into the wall. */
const CAPITAL: readonly Ring[] = [[0.3, 0.22, 0.12], [0.24, 0.15, 0.28]];
const CORBEL: readonly Ring[] = [[0.3, 0.22, 0.12], [0.25, 0.13, 0.25], [0.12, 0.09, 0.4], [0.05, 0, 0.52]];

/** Half of an eight-sided stone before a wall, as hollow as its rings. */
function carved(mesh: CastleMesh, spring: number, rings: readonly Ring[]): void {
  const corner = ([half, deep, below]: Ring, i: number): Point => [half * ([1, 0.55, -0.55][i] ?? -1), spring - below, i % 3 ? -deep : 0];
  rings.slice(1).forEach((lower, ring) => {
    const upper = rings[ring] ?? lower;
    for (let i = 0; i < 3; i += 1) mesh.block(corner(lower, i), corner(lower, i + 1), corner(upper, i + 1), corner(upper, i));
  });
}

/** A half pier that carries an arch at `spring`; where something stands below, only a corbel does. Heights over the room's floor. */
export function wallPier(mesh: CastleMesh, spring: number, isFree: boolean): void {
  mesh.wear("plaster", STONE).box([0, spring - 0.06, -0.125], [0.66, 0.12, 0.25], "+z+y");
  carved(mesh, spring, isFree ? CAPITAL : CORBEL);
  if (!isFree) return;
  mesh.wear("ashlar", STONE);
  shaft(mesh, 0.24, 0.15, 0.36, spring - 0.28);
  mesh.box([0, 0.18, -(DEEP + 0.05) / 2], [HALF * 2, 0.36, DEEP + 0.05], "+z-y");
}

/** The wall beside a door thins out: what stands before it goes with it. */
export function standPier(zone: Zone, plan: Plan, storey: 0 | 1, [x, , z]: Point, add: () => void): void {
  const isBesideDoor = plan.doors.some(({ storey: own, at, width }) => own === storey && Math.hypot(at[0] - x, at[1] - z) < width / 2 + THIN_WALL + HALF);
  if (isBesideDoor) zone.stand(add, 1);
  else add();
}

/** Metres below an arch to the lower end of its corbel. */
const CORBEL_HEIGHT = 0.52;
/** Metres from a corner to the first pier, at least. */
const NARROWEST = 1.2;
/** Metres from a door's opening to the outer edge of its frame. */
export const FRAME = 0.3;

/**
 * Where along a wall a pier goes that would stand at `wanted`, so that nothing hangs askew over a door: right above its tip
 * if there is room for a corbel, else beside its frame. Undefined if the wall has no such place. `doors`: from, foot, to and
 * head of each opening and each open leaf; `spring`: where the arches begin; all in metres.
 */
export function pierPlace(wanted: number, length: number, doors: readonly Area[], spring: number): number | undefined {
  const CLOSE = 1e-3;
  const inWay = doors
    .filter(([, foot]) => foot < spring)
    .map(([from, , to, head]) => ({ middle: (from + to) / 2, beside: (to - from) / 2 + FRAME + HALF + SPACE + CLOSE, isLow: head <= spring - CORBEL_HEIGHT }));
  const isClear = (place: number): boolean =>
    place > NARROWEST && place < length - NARROWEST &&
    inWay.every(({ middle, beside, isLow }) => Math.abs(place - middle) > beside - CLOSE / 2 || (isLow && Math.abs(place - middle) < CLOSE));
  const places = [wanted, ...inWay.flatMap(({ middle, beside }) => [middle, middle - beside, middle + beside])].filter(isClear);
  return places.sort((a, b) => Math.abs(a - wanted) - Math.abs(b - wanted))[0];
}

export interface Bays {
  storey: 0 | 1;
  /** Metres over the floor where arches begin, and their tips. */
  spring: number;
  tip: number;
  /** Degrees that turn a thing whose front is -z into the room. */
  turn: number;
  normal: Point;
}

/** A pointed arch before a wall, from one place on the room's floor to another; both lie at its foot. */
export function wallArch(mesh: CastleMesh, from: Point, to: Point, { spring, tip, turn }: Pick<Bays, "spring" | "tip" | "turn">): void {
  const [x, z, width] = [(from[0] + to[0]) / 2, (from[2] + to[2]) / 2, Math.hypot(to[0] - from[0], to[2] - from[2])];
  const frame = { width: width - 0.4, height: tip - spring, front: -0.16, back: 0, hasFeet: false };
  mesh.within(placed([x, from[1] + spring, z], [0, turn, 0]), (it) => archFrame(it, frame));
}

/** Arches along a wall, from each of these places on its foot to the next one. */
export function wallBays(zone: Zone, plan: Plan, places: readonly Point[], bays: Bays): void {
  const { mesh } = zone;
  places.forEach((place, i) => {
    const isEnd = i === 0 || i === places.length - 1;
    const isFree = !isEnd && isWallFree(plan, bays.storey, place, bays.normal);
    standPier(zone, plan, bays.storey, place, () => mesh.within(placed(place, [0, bays.turn, 0]), (it) => wallPier(it, bays.spring, isFree)));
    const next = places[i + 1];
    if (next) wallArch(mesh, place, next, bays);
  });
}
