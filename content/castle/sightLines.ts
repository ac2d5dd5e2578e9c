import { Box3, DoubleSide, Ray, Vector3 } from "three";
import type { MeshBuilder } from "../gltf/MeshBuilder.ts";
import { buildBvh } from "../gltf/buildBvh.ts";
import { leafMiddle } from "./leafMiddle.ts";
import type { Plan, Room } from "./Plan.ts";
import { GATE, GATE_WALL, PORCH } from "./porch.ts";
import { DOOR_HEIGHT, THIN_WIDTH, stairArea } from "./Solids.ts";
import { randomAt } from "../noise.ts";

export type Space = [x0: number, y0: number, z0: number, x1: number, y1: number, z1: number];

/** A space from which a room is visible, and the box round the openings through which it is. */
type Outlook = [...from: Space, ...through: Space];

/** Distance by which a camera may enter a wall, in metres. */
const CAMERA_MARGIN = 0.4;
/** Margin round a room's parts for the origins of rays, in metres. Negative, since rays start well inside. */
const START_MARGIN = -0.5;
/** Margin round a room within which a ray counts as reaching it, in metres. */
const TARGET_MARGIN = 0.2;
/** Size of the parts into which large rooms are divided, in metres. */
const PART_SIZE = 4.5;
/** Number of rays through each door of the room. */
const NEAR_RAYS = 600;
/** Number of rays through each other door of the castle. */
const FAR_RAYS = 80;
/** Length of a ray in metres. */
const RAY_LENGTH = 90;

const expanded = ([x0, y0, z0, x1, y1, z1]: Space, by: number): Space => [x0 - by, y0 - by, z0 - by, x1 + by, y1 + by, z1 + by];

const spaceOf = ({ area: [x0, z0, x1, z1], ceiling, storey }: Room, plan: Plan): Space => [x0, plan.storeys[storey], z0, x1, ceiling, z1];

/** Divides a large room into parts. */
function partsOf([x0, y0, z0, x1, y1, z1]: Space): Space[] {
  const cuts = (from: number, to: number): [number, number][] => {
    const count = Math.max(1, Math.round((to - from) / PART_SIZE));
    return Array.from({ length: count }, (_, i) => [from + ((to - from) * i) / count, from + ((to - from) * (i + 1)) / count]);
  };
  return cuts(x0, x1).flatMap(([xa, xb]) =>
    cuts(y0, y1).flatMap(([ya, yb]) => cuts(z0, z1).map(([za, zb]): Space => [xa, ya, za, xb, yb, zb])),
  );
}

const boxOf = ([x0, y0, z0, x1, y1, z1]: Space): Box3 => new Box3(new Vector3(x0, y0, z0), new Vector3(x1, y1, z1));

const contains = ([x0, y0, z0, x1, y1, z1]: Space, { x, y, z }: Vector3): boolean =>
  x >= x0 && x <= x1 && y >= y0 && y <= y1 && z >= z0 && z <= z1;

/** The smallest box round two others. */
const union = (a: Space, b: Space): Space => [
  Math.min(a[0], b[0]), Math.min(a[1], b[1]), Math.min(a[2], b[2]), Math.max(a[3], b[3]), Math.max(a[4], b[4]), Math.max(a[5], b[5]),
];

interface Opening {
  hole: Space;
  /** The opening with its frame and the door leaf, through which the next room is visible when they thin out. */
  all: Space;
}

/** Doors and stairwells. */
function openingsOf(plan: Plan): Opening[] {
  const { doors, stairs, storeys } = plan;
  const through = doors.map((door): Opening => {
    const { at: [x, z], storey, width } = door;
    const [half, foot] = [width / 2, storeys[storey]];
    const around = (middle: { x: number; z: number }): Space => [middle.x - half, foot, middle.z - half, middle.x + half, foot + DOOR_HEIGHT, middle.z + half];
    const hole = around({ x, z });
    return { hole, all: expanded(union(hole, around(leafMiddle(plan, door) ?? { x, z })), THIN_WIDTH) };
  });
  const up = stairs.map(stairArea).map(([x0, z0, x1, z1]): Space => [x0, storeys[1] - 1, z0, x1, storeys[1] + 1, z1]);
  return [...through, ...up.map((hole) => ({ hole, all: expanded(hole, THIN_WIDTH) }))];
}

/**
 * Whether an opening leads out of a room. Stairwells also touch the rooms above and below, so the height must match.
 */
function leadsOutOf(space: Space, opening: Space): boolean {
  const height = Math.max(opening[1] + 0.1, space[1]);
  return height < opening[4] && [0, 3].some((i) => contains(expanded(space, CAMERA_MARGIN), new Vector3(opening[i], height, opening[i + 2])));
}

const randomPoint = ([x0, y0, z0, x1, y1, z1]: Space, seed: number): Vector3 =>
  new Vector3(x0 + (x1 - x0) * randomAt(seed, 1), y0 + (y1 - y0) * randomAt(seed, 2), z0 + (z1 - z0) * randomAt(seed, 3));

/**
 * Finds for each room the spaces from which a part of it is visible, by casting rays through all doors and stairwells.
 */
export function sightLines(plan: Plan, walls: MeshBuilder): Map<string, Outlook[]> {
  const tree = buildBvh(walls);
  const rooms = plan.rooms.map((room) => {
    const space = spaceOf(room, plan);
    return { name: room.name, space, reached: boxOf(expanded(space, TARGET_MARGIN)) };
  });
  const openings = openingsOf(plan);
  const ray = new Ray();
  const point = new Vector3();

  /** The rooms that a ray from one space to another passes before it hits a wall. */
  const roomsOnRay = (from: Space, to: Space, seed: number): string[] => {
    ray.origin.copy(randomPoint(from, seed));
    ray.direction.copy(randomPoint(to, seed + 3)).sub(ray.origin).normalize();
    const end = tree.raycastFirst(ray, DoubleSide, 0, RAY_LENGTH)?.distance ?? RAY_LENGTH;
    return rooms.filter(({ reached }) => (ray.intersectBox(reached, point)?.distanceTo(ray.origin) ?? Infinity) < end).map(({ name }) => name);
  };
  /** All rooms that are visible from a space, with the box round the openings through which they are. */
  const visibleRooms = (from: Space, near: readonly Opening[]): Map<string, Space> => {
    const through = new Map<string, Space>();
    openings.forEach((aim, i) => {
      const rays = near.includes(aim) ? NEAR_RAYS : FAR_RAYS;
      for (let seed = i * NEAR_RAYS * 7 + 1; seed < (i * NEAR_RAYS + rays) * 7; seed += 7) {
        const seen = roomsOnRay(from, aim.hole, seed);
        const passed = near.filter(({ hole }) => ray.intersectsBox(boxOf(hole)));
        for (const name of seen) for (const { all } of passed) through.set(name, union(through.get(name) ?? all, all));
      }
    });
    return through;
  };

  const outlooks = new Map(rooms.map(({ name }): [string, Outlook[]] => [name, []]));
  const keep = (from: Space, through: ReadonlyMap<string, Space>): void => {
    for (const [name, doors] of through) outlooks.get(name)?.push([...from, ...doors]);
  };
  for (const { name, space } of rooms) {
    const near = openings.filter(({ hole }) => leadsOutOf(space, hole));
    for (const part of partsOf(space)) {
      const from = expanded(part, CAMERA_MARGIN);
      // A room is always visible from inside.
      keep(from, visibleRooms(expanded(part, START_MARGIN), near).set(name, from));
    }
    // A doorway shows more of the room, also through its other doors.
    for (const { hole } of near) keep(hole, visibleRooms(hole, near.filter((other) => other.hole !== hole)));
  }
  // The view through the open gate from outside.
  const half = GATE.width / 2;
  const gate: Space = [-half, 0, GATE_WALL[0], half, GATE.height, GATE_WALL[1]];
  const inside = Array.from({ length: NEAR_RAYS }, (_, i) => roomsOnRay(expanded(PORCH, START_MARGIN), gate, i * 7 + 1)).flat();
  for (const name of new Set(inside)) outlooks.get(name)?.push([...PORCH, ...expanded(gate, THIN_WIDTH)]);
  outlooks.set("porch", [[...PORCH, ...PORCH]]);
  return outlooks;
}
