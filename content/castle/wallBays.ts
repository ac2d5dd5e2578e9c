import { Vector3 } from "three";
import type { Point } from "../gltf/MeshBuilder.ts";
import { placed } from "../gltf/placed.ts";
import { UP } from "../gltf/up.ts";
import type { CastleMesh } from "./CastleMesh.ts";
import { doorPlace } from "./doorPlace.ts";
import { pieceOf } from "./furniture/furniture.ts";
import { leafPlace } from "./leafPlace.ts";
import { archFrame } from "./openings.ts";
import type { Plan } from "./Plan.ts";
import { stairArea } from "./Solids.ts";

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
    const leaf = door.storey === storey && leafPlace(plan, door);
    if (!leaf) return false;
    const middle = new Vector3(leaf.hinge * door.width, 0, leaf.side * (plan.wallThickness / 2)).applyMatrix4(doorPlace(plan, door));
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

/** A half pier that carries an arch at `spring`; where something stands below, only a corbel does. Heights over the room's floor. */
export function wallPier(mesh: CastleMesh, spring: number, isFree: boolean): void {
  /** `unseen`: its upper or lower side. */
  const slab = (half: number, deep: number, from: number, to: number, unseen: "+y" | "-y"): void => {
    mesh.box([0, (from + to) / 2, -deep / 2], [half * 2, to - from, deep], `+z${unseen}`);
  };
  mesh.wear("plaster", STONE);
  slab(0.33, 0.25, spring - 0.14, spring, "+y");
  slab(0.27, 0.19, spring - 0.28, spring - 0.14, "+y");
  if (isFree) {
    mesh.wear("ashlar", STONE);
    shaft(mesh, 0.24, 0.15, 0.36, spring - 0.28);
    slab(HALF, DEEP + 0.05, 0, 0.36, "-y");
  } else {
    slab(0.19, 0.13, spring - 0.42, spring - 0.28, "+y");
    slab(0.1, 0.08, spring - 0.54, spring - 0.42, "+y");
  }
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
export function wallBays(mesh: CastleMesh, plan: Plan, places: readonly Point[], bays: Bays): void {
  places.forEach((place, i) => {
    const isEnd = i === 0 || i === places.length - 1;
    mesh.within(placed(place, [0, bays.turn, 0]), (it) => wallPier(it, bays.spring, !isEnd && isWallFree(plan, bays.storey, place, bays.normal)));
    const next = places[i + 1];
    if (next) wallArch(mesh, place, next, bays);
  });
}
