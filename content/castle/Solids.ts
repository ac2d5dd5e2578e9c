import type { MeshBuilder, Point } from "../gltf/MeshBuilder.ts";
import { pieceOf } from "./furniture/furniture.ts";
import { archSpring, archWidth } from "./openings.ts";
import type { Area, Plan, Stairs } from "./Plan.ts";
import { GATE, GATE_WALL } from "./porch.ts";
import { type WallRun, wallRuns } from "./wallRuns.ts";

export interface Box {
  low: Point;
  high: Point;
}

export interface Floor {
  /** Name of the room, also for its balconies. */
  room: string;
  area: Area;
  y: number;
}

/** Height of a doorway up to its tip, in metres. Cameras behind tall hunters still pass through it. */
export const DOOR_HEIGHT = 3.7;
/**
 * Width of the wall on each side of a door that a camera may pass, in metres. Otherwise it would fill the view of a
 * player who turns in the doorway.
 */
export const JAMB_WIDTH = 0.6;
/** Width of the wall beside a door that thins out, in metres, the farther half gradually. */
export const THIN_WIDTH = 1.2;
/** Height of doorways for characters, raycasts and blows, in metres. Matches with a fixed seed depend on it. */
const COLLIDER_DOOR_HEIGHT = 3;
/** Distance from an upper floor to the lower side of its beams, in metres. */
const BEAM_DEPTH = 0.97;
const ARCH_STEPS = 4;
const RAILING_HEIGHT = 1.1;
/**
 * Distance from the upper end of stairs within which characters on them are visible from the floor beside them, in
 * metres.
 */
const STAIR_HEAD_LENGTH = 2.5;
const RAILING_THICKNESS = 0.2;

const box = (x0: number, y0: number, z0: number, x1: number, y1: number, z1: number): Box => ({
  low: [Math.min(x0, x1), Math.min(y0, y1), Math.min(z0, z1)],
  high: [Math.max(x0, x1), Math.max(y0, y1), Math.max(z0, z1)],
});

export function stairArea({ foot, top, width }: Stairs): Area {
  const half = width / 2;
  const [x0, x1] = [Math.min(foot[0], top[0]), Math.max(foot[0], top[0])];
  const [z0, z1] = [Math.min(foot[1], top[1]), Math.max(foot[1], top[1])];
  return foot[0] === top[0] ? [x0 - half, z0, x1 + half, z1] : [x0, z0 - half, x1, z1 + half];
}

/** Whether a door's wall runs from west to east. */
export const runsAlongX = ({ rooms }: Plan, { at: [x, z] }: Plan["doors"][number]): boolean =>
  rooms.some(({ area }) => area[1] === z || area[3] === z) &&
  !rooms.some(({ area }) => (area[0] === x || area[2] === x) && z > area[1] && z < area[3]);

/** The parts of an area outside of some holes. */
export const subtract = (area: Area, holes: readonly Area[]): Area[] =>
  holes.reduce((pieces, hole) => pieces.flatMap((piece) => subtractOne(piece, hole)), [area]);

function subtractOne([x0, z0, x1, z1]: Area, [a0, b0, a1, b1]: Area): Area[] {
  if (a0 >= x1 || a1 <= x0 || b0 >= z1 || b1 <= z0) return [[x0, z0, x1, z1]];
  const [low, high] = [Math.max(z0, b0), Math.min(z1, b1)];
  const pieces: Area[] = [
    [x0, z0, x1, low],
    [x0, high, x1, z1],
    [x0, low, Math.max(x0, a0), high],
    [Math.min(x1, a1), low, x1, high],
  ];
  return pieces.filter(([w, s, e, n]) => e - w > 0.01 && n - s > 0.01);
}

/** The geometry of the plan as floors, slopes and boxes, for colliders and the navigation mesh. */
export class Solids {
  readonly plan: Plan;

  constructor(plan: Plan) {
    this.plan = plan;
  }

  /** All level floors, without the stairwells. */
  floors(): Floor[] {
    const { rooms, balconies, stairs, storeys } = this.plan;
    const holes = stairs.map(stairArea);
    const upper = [...rooms.filter(({ storey }) => storey === 1).map(({ name, area }) => ({ room: name, area })), ...balconies];
    return [
      ...rooms.filter(({ storey }) => storey === 0).map(({ name, area }) => ({ room: name, area, y: storeys[0] })),
      ...upper.flatMap(({ room, area }) => subtract(area, holes).map((piece) => ({ room, area: piece, y: storeys[1] }))),
    ];
  }

  /** Height of the ground at a point: that of the stairs, or of the storey nearest to `y`. */
  groundAt(x: number, z: number, y: number): number {
    const [lower, upper] = this.plan.storeys;
    for (const stairs of this.plan.stairs) {
      const [x0, z0, x1, z1] = stairArea(stairs);
      if (x < x0 - 0.3 || x > x1 + 0.3 || z < z0 || z > z1) continue;
      const [run, rise] = [stairs.top[1] - stairs.foot[1], upper - lower];
      const height = lower + ((z - stairs.foot[1]) / run) * rise;
      if (Math.abs(height - y) < 0.6) return height;
    }
    return y < (lower + upper) / 2 ? lower : upper;
  }

  /** Walls between rooms, with their doorways. */
  walls(doorHeight = COLLIDER_DOOR_HEIGHT): Box[] {
    return wallRuns(this.plan).flatMap((run) => this.withDoors(run, doorHeight));
  }

  /** Walls with an open gate, through which the camera may look in from outside. */
  openWalls(): Box[] {
    const half = GATE.width / 2;
    return this.walls(DOOR_HEIGHT).flatMap((wall) => {
      const [[x0, y0, z0], [x1, y1, z1]] = [wall.low, wall.high];
      if (z0 > GATE_WALL[0] + 0.01 || x0 > -half || x1 < half || y0 > 0) return [wall];
      return subtract([x0, y0, x1, y1], [[-half, 0, half, GATE.height]]).map(([a, b, c, d]) => box(a, b, z0, c, d, z1));
    });
  }

  /**
   * Boxes that stop the camera: walls except for those beside doors, ceilings, partitions, and the backs of hide
   * points.
   */
  cameraWalls(): Box[] {
    const doors = this.plan.doors.map((door) => ({ ...door, width: door.width + JAMB_WIDTH * 2 }));
    const walls = new Solids({ ...this.plan, doors }).openWalls();
    const bearing = this.plan.furniture.filter(({ kind }) => pieceOf(kind).stopsCamera);
    return [...walls, ...this.slabs(BEAM_DEPTH), ...this.furniture(bearing), ...this.hidePointBacks()];
  }

  /** The stone in the upper corners of pointed doorways. Only cameras come so high. */
  arches(): Box[] {
    const deep = this.plan.wallThickness / 2;
    return this.plan.doors.flatMap((door) => {
      const { at: [x, z], storey, width } = door;
      const [spring, y] = [archSpring(width, DOOR_HEIGHT), this.plan.storeys[storey]];
      const rise = (DOOR_HEIGHT - spring) / ARCH_STEPS;
      return Array.from({ length: ARCH_STEPS * 2 }, (_, i) => {
        const [side, step] = [i % 2 ? 1 : -1, Math.floor(i / 2)];
        const [from, to] = [side * archWidth((step + 0.5) / ARCH_STEPS), side].map((share) => (share * width) / 2);
        const [low, high] = [y + spring + step * rise, y + spring + (step + 1) * rise];
        return runsAlongX(this.plan, door)
          ? box(x + from, low, z - deep, x + to, high, z + deep)
          : box(x - deep, low, z + from, x + deep, high, z + to);
      });
    });
  }

  railings(): Box[] {
    const half = RAILING_THICKNESS / 2;
    return this.plan.railings.map(({ storey, from, to }) => {
      const y = this.plan.storeys[storey];
      const [x0, x1] = from[0] === to[0] ? [from[0] - half, from[0] + half] : [from[0], to[0]];
      const [z0, z1] = from[1] === to[1] ? [from[1] - half, from[1] + half] : [from[1], to[1]];
      return box(x0, y, z0, x1, y + RAILING_HEIGHT, z1);
    });
  }

  /** Back and sides of the hide points, which are open to the south. */
  hidePointBoxes(): Box[] {
    const backs = this.hidePointBacks();
    return this.plan.hidePoints.flatMap(({ at: [x, z], storey }, i) => {
      const y = this.plan.storeys[storey];
      return [
        backs[i],
        box(x - 0.95, y, z - 0.5, x - 0.85, y + 2.3, z + 0.8),
        box(x + 0.85, y, z - 0.5, x + 0.95, y + 2.3, z + 0.8),
      ];
    });
  }

  /** Backs of the hide points, since a camera behind a free-standing wardrobe would see only wood. */
  hidePointBacks(): Box[] {
    return this.plan.hidePoints.map(({ at: [x, z], storey }) => {
      const y = this.plan.storeys[storey];
      return box(x - 0.95, y, z + 0.7, x + 0.95, y + 2.3, z + 0.8);
    });
  }

  /** Roofs of the hide points, which keep cameras from rising over them. */
  hidePointRoofs(): Box[] {
    return this.plan.hidePoints.map(({ at: [x, z], storey }) => {
      const y = this.plan.storeys[storey];
      return box(x - 1.05, y + 2.23, z - 0.6, x + 1.05, y + 2.58, z + 0.82);
    });
  }

  /** The gathered curtains of hide points. */
  hidePointCurtains(): Box[] {
    return this.plan.hidePoints.flatMap(({ at: [x, z], storey, kind }) => {
      const y = this.plan.storeys[storey];
      if (kind !== "curtain") return [];
      return [-1, 1].map((side) => box(x + side * 0.45, y, z - 0.62, x + side * 0.97, y + 2.4, z - 0.42));
    });
  }

  /** Boxes round the furniture that stops characters, or round some pieces of it. */
  furniture(pieces = this.plan.furniture): Box[] {
    return pieces.flatMap(({ kind, storey, at: [x, z], turn, above }) => {
      const { size } = pieceOf(kind);
      if (!size) return [];
      const [sin, cos] = [Math.abs(Math.sin((turn * Math.PI) / 180)), Math.abs(Math.cos((turn * Math.PI) / 180))];
      const [w, d] = [(size[0] * cos + size[2] * sin) / 2, (size[2] * cos + size[0] * sin) / 2];
      const y = this.plan.storeys[storey] + above;
      return [box(x - w, y, z - d, x + w, y + size[1], z + d)];
    });
  }

  /** Ceilings and the roof. */
  slabs(thickness = 0.4): Box[] {
    const upper = this.floors()
      .filter(({ y }) => y > 0)
      .map(({ area: [x0, z0, x1, z1], y }) => box(x0, y - thickness, z0, x1, y - 0.01, z1));
    const roofs = this.plan.rooms
      .filter(({ ceiling }) => ceiling > this.plan.storeys[1])
      .map(({ area: [x0, z0, x1, z1], ceiling }) => box(x0, ceiling, z0, x1, ceiling + thickness, z1));
    return [...upper, ...roofs];
  }

  /** All boxes that stop characters. */
  boxes(doorHeight = COLLIDER_DOOR_HEIGHT): Box[] {
    return [...this.walls(doorHeight), ...this.railings(), ...this.hidePointBoxes(), ...this.furniture()];
  }

  /** Adds the floors and the slopes of the stairs. */
  addGround(mesh: MeshBuilder): void {
    for (const {
      area: [x0, z0, x1, z1],
      y,
    } of this.floors()) {
      mesh.face([x0, y, z1], [x1, y, z1], [x1, y, z0], [x0, y, z0]);
    }
    this.addSlopes(mesh);
  }

  /** Adds the slopes of the stairs, `above` metres over their steps. */
  addSlopes(mesh: MeshBuilder, above = 0): void {
    const [lower, upper] = this.plan.storeys.map((y) => y + above);
    for (const stairs of this.plan.stairs) {
      const [x0, , x1] = stairArea(stairs);
      const [foot, top] = [stairs.foot[1], stairs.top[1]];
      if (top > foot) mesh.face([x0, upper, top], [x1, upper, top], [x1, lower, foot], [x0, lower, foot]);
      else mesh.face([x0, lower, foot], [x1, lower, foot], [x1, upper, top], [x0, upper, top]);
    }
  }

  /**
   * Adds the edges of the upper floor beside stairs, facing the stairs, from its beams up to a height. Near the head of
   * the stairs the camera can see over them.
   */
  addStairwells(mesh: MeshBuilder, height: number): void {
    const upper = this.plan.storeys[1];
    const [low, high] = [upper - BEAM_DEPTH, upper + height];
    const hasFloor = (x: number, z: number): boolean => this.floors().some(({ y, area: [x0, z0, x1, z1] }) => y === upper && x > x0 && x < x1 && z > z0 && z < z1);
    for (const stairs of this.plan.stairs) {
      const head = Math.sign(stairs.foot[1] - stairs.top[1]) * STAIR_HEAD_LENGTH;
      const [x0, z0, x1, z1] = stairArea({ ...stairs, top: [stairs.top[0], stairs.top[1] + head] });
      const middle = (z0 + z1) / 2;
      if (hasFloor(x0 - RAILING_THICKNESS, middle)) mesh.face([x0, low, z1], [x0, low, z0], [x0, high, z0], [x0, high, z1]);
      if (hasFloor(x1 + RAILING_THICKNESS, middle)) mesh.face([x1, low, z0], [x1, low, z1], [x1, high, z1], [x1, high, z0]);
    }
  }

  /** Adds the sides of the stairs with a sloping parapet. */
  addStairSides(mesh: MeshBuilder, parapet = RAILING_HEIGHT): void {
    const [lower, upper] = this.plan.storeys;
    for (const stairs of this.plan.stairs) {
      const [x0, , x1] = stairArea(stairs);
      const [foot, top] = [stairs.foot[1], stairs.top[1]];
      for (const x of [x0, x1]) {
        const [west, east] = [x - 0.1, x + 0.1];
        const outline: [number, number][] = [
          [foot, lower],
          [foot, lower + parapet],
          [top, upper + parapet],
          [top, lower],
        ];
        if (top > foot) outline.reverse();
        const [a, b, c, d] = outline.map(([z, y]): [Point, Point] => [
          [west, y, z],
          [east, y, z],
        ]);
        if (!a || !b || !c || !d) continue;
        mesh.face(d[0], c[0], b[0], a[0]).face(a[1], b[1], c[1], d[1]);
        mesh.face(a[0], b[0], b[1], a[1]).face(b[0], c[0], c[1], b[1]).face(c[0], d[0], d[1], c[1]);
      }
      const behind = top > foot ? top - 0.1 : top + 0.1;
      addBox(mesh, box(x0, lower, behind, x1, upper - 0.05, top));
    }
  }

  private withDoors({ axis, line, from, to, bottom, top }: WallRun, doorHeight: number): Box[] {
    const half = this.plan.wallThickness / 2;
    const piece = (start: number, end: number, low: number): Box =>
      axis === "x" ? box(start, low, line - half, end, top, line + half) : box(line - half, low, start, line + half, top, end);
    const [across, along] = axis === "x" ? [1, 0] : [0, 1];
    const gaps = this.plan.doors
      .filter(({ storey, at }) => this.plan.storeys[storey] === bottom && at[across] === line && at[along] > from && at[along] < to)
      .map(({ at, width }) => [Math.max(from, at[along] - width / 2), Math.min(to, at[along] + width / 2)] as const)
      .sort((a, b) => a[0] - b[0]);
    const pieces: Box[] = [];
    let start = from;
    for (const [gapStart, gapEnd] of gaps) {
      pieces.push(piece(start, gapStart, bottom), piece(gapStart, gapEnd, bottom + doorHeight));
      start = gapEnd;
    }
    return [...pieces, piece(start, to, bottom)];
  }
}

export function addBox(mesh: MeshBuilder, { low, high }: Box): void {
  mesh.box(
    [(low[0] + high[0]) / 2, (low[1] + high[1]) / 2, (low[2] + high[2]) / 2],
    [high[0] - low[0], high[1] - low[1], high[2] - low[2]],
  );
}
