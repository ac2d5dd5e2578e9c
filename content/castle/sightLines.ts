import { Box3, DoubleSide, Ray, Vector3 } from "three";
import type { MeshBuilder } from "../gltf/MeshBuilder.ts";
import { treeOf } from "../gltf/treeOf.ts";
import { leafMiddle } from "./leafMiddle.ts";
import type { Plan, Room } from "./Plan.ts";
import { GATE, GATE_WALL, PORCH } from "./porch.ts";
import { DOOR_HEIGHT, THIN_WALL, stairArea } from "./Solids.ts";
import { dice } from "../noise.ts";

export type Space = [x0: number, y0: number, z0: number, x1: number, y1: number, z1: number];

/** A space from which a room is seen, and one round the openings through which that happens. */
type Outlook = [...from: Space, ...through: Space];

/** A camera may come this far into a wall. */
const CAMERA = 0.4;
/** Looks start well inside a room, and end in the next one when they get past the middle of a wall. */
const INSIDE = -0.5;
const PAST = 0.2;
const PART = 4.5;
/** Looks through a door of the room, and at each other one in the castle: a third room is seen through two doors, by few. */
const RAYS = 600;
const FAR_RAYS = 80;
const FARTHEST = 90;

const grown = ([x0, y0, z0, x1, y1, z1]: Space, by: number): Space => [x0 - by, y0 - by, z0 - by, x1 + by, y1 + by, z1 + by];

const spaceOf = ({ area: [x0, z0, x1, z1], ceiling, storey }: Room, plan: Plan): Space => [x0, plan.storeys[storey], z0, x1, ceiling, z1];

/** Large rooms are looked out of part by part. */
function partsOf([x0, y0, z0, x1, y1, z1]: Space): Space[] {
  const cuts = (from: number, to: number): [number, number][] => {
    const count = Math.max(1, Math.round((to - from) / PART));
    return Array.from({ length: count }, (_, i) => [from + ((to - from) * i) / count, from + ((to - from) * (i + 1)) / count]);
  };
  return cuts(x0, x1).flatMap(([xa, xb]) =>
    cuts(y0, y1).flatMap(([ya, yb]) => cuts(z0, z1).map(([za, zb]): Space => [xa, ya, za, xb, yb, zb])),
  );
}

const boxOf = ([x0, y0, z0, x1, y1, z1]: Space): Box3 => new Box3(new Vector3(x0, y0, z0), new Vector3(x1, y1, z1));

const holds = ([x0, y0, z0, x1, y1, z1]: Space, { x, y, z }: Vector3): boolean =>
  x >= x0 && x <= x1 && y >= y0 && y <= y1 && z >= z0 && z <= z1;

/** The smallest space round two others. */
const round = (a: Space, b: Space): Space => [
  Math.min(a[0], b[0]), Math.min(a[1], b[1]), Math.min(a[2], b[2]), Math.max(a[3], b[3]), Math.max(a[4], b[4]), Math.max(a[5], b[5]),
];

interface Opening {
  hole: Space;
  /** With what belongs to the room behind it, or lets it shine through: frame and leaf. */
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
    return { hole, all: grown(round(hole, around(leafMiddle(plan, door) ?? { x, z })), THIN_WALL) };
  });
  const up = stairs.map(stairArea).map(([x0, z0, x1, z1]): Space => [x0, storeys[1] - 1, z0, x1, storeys[1] + 1, z1]);
  return [...through, ...up.map((hole) => ({ hole, all: grown(hole, THIN_WALL) }))];
}

/** Stairwells are open to the rooms above and below: what counts is a height within the room that looks out. */
function leadsOutOf(space: Space, opening: Space): boolean {
  const height = Math.max(opening[1] + 0.1, space[1]);
  return height < opening[4] && [0, 3].some((i) => holds(grown(space, CAMERA), new Vector3(opening[i], height, opening[i + 2])));
}

const pick = ([x0, y0, z0, x1, y1, z1]: Space, seed: number): Vector3 =>
  new Vector3(x0 + (x1 - x0) * dice(seed, 1), y0 + (y1 - y0) * dice(seed, 2), z0 + (z1 - z0) * dice(seed, 3));

/** For each room from where a part of it can be seen: found by looking out of every door and stairwell. */
export function sightLines(plan: Plan, walls: MeshBuilder): Map<string, Outlook[]> {
  const tree = treeOf(walls);
  const rooms = plan.rooms.map((room) => {
    const space = spaceOf(room, plan);
    return { name: room.name, space, reached: boxOf(grown(space, PAST)) };
  });
  const openings = openingsOf(plan);
  const ray = new Ray();
  const point = new Vector3();

  /** The rooms that a ray from one space to another passes before it meets a wall. */
  const look = (from: Space, to: Space, seed: number): string[] => {
    ray.origin.copy(pick(from, seed));
    ray.direction.copy(pick(to, seed + 3)).sub(ray.origin).normalize();
    const end = tree.raycastFirst(ray, DoubleSide, 0, FARTHEST)?.distance ?? FARTHEST;
    return rooms.filter(({ reached }) => (ray.intersectBox(reached, point)?.distanceTo(ray.origin) ?? Infinity) < end).map(({ name }) => name);
  };
  /** Each room that is seen from a space, with what is round the openings through which that happens. */
  const lookOut = (from: Space, near: readonly Opening[]): Map<string, Space> => {
    const through = new Map<string, Space>();
    openings.forEach((aim, i) => {
      const rays = near.includes(aim) ? RAYS : FAR_RAYS;
      for (let seed = i * RAYS * 7 + 1; seed < (i * RAYS + rays) * 7; seed += 7) {
        const seen = look(from, aim.hole, seed);
        const passed = near.filter(({ hole }) => ray.intersectsBox(boxOf(hole)));
        for (const name of seen) for (const { all } of passed) through.set(name, round(through.get(name) ?? all, all));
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
      const from = grown(part, CAMERA);
      // Whoever is in a room sees it wherever he looks.
      keep(from, lookOut(grown(part, INSIDE), near).set(name, from));
    }
    // From within a door one sees more of the room, and through its other doors.
    for (const { hole } of near) keep(hole, lookOut(hole, near.filter((other) => other.hole !== hole)));
  }
  // Looks in through the open gate.
  const half = GATE.width / 2;
  const gate: Space = [-half, 0, GATE_WALL[0], half, GATE.height, GATE_WALL[1]];
  const inside = Array.from({ length: RAYS }, (_, i) => look(grown(PORCH, INSIDE), gate, i * 7 + 1)).flat();
  for (const name of new Set(inside)) outlooks.get(name)?.push([...PORCH, ...grown(gate, THIN_WALL)]);
  outlooks.set("porch", [[...PORCH, ...PORCH]]);
  return outlooks;
}
