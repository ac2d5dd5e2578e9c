import { Vector3 } from "three";
import { placed } from "../gltf/placed.ts";
import { UP } from "../gltf/up.ts";
import { dice } from "../noise.ts";
import { cobweb, shadeAlong } from "./furniture/marks.ts";
import { leafMiddle } from "./leafMiddle.ts";
import type { Area, Plan, Room } from "./Plan.ts";
import { BEAM, RoomCeiling, WOOD } from "./RoomCeiling.ts";
import { RoomSide } from "./RoomSide.ts";
import { RoomWindows, WINDOWS_APART } from "./RoomWindows.ts";
import { DOOR_HEIGHT, cut, stairArea, THIN_WALL, type Solids } from "./Solids.ts";
import { FRAME, isWallFree, pierPlace, wallBays } from "./wallBays.ts";
import { wallPost } from "./wallPost.ts";
import type { Zone } from "./Zone.ts";

const PANEL_HEIGHT = 1.15;
const FOOT_RAIL = 0.16;
const LIGHT_STEP = 1;
/** Less isn't there. */
const NARROW = 0.01;
/** Of the stone inside walls: a bright end would stand there like a pillar. */
const INSIDE = "#7c7674";
/** Above this, metres from the floor, coarser light will do. */
const FINE_LIGHT_HEIGHT = 4;
/** Metres: how high the arches on stone walls are, how far below the ceiling they end, and where that is in high rooms. */
const BAY = { rise: 1.05, below: 0.42, highest: 5.7 };
const STONE: ReadonlySet<Room["walls"]> = new Set(["ashlar", "rubble", "brick", "cobbles", "blocks"]);
const BRACKET = 1.35;
const POST = "#a07a5c";
const PLINTH = "#c8c0b8";

/** Walls, ceiling, windows and the openings for doors of one room. */
export class RoomShell {
  private readonly plan: Plan;
  private readonly inner: Area;
  private readonly ground: number;
  private readonly ceiling: RoomCeiling;
  private readonly windows: RoomWindows;

  constructor(
    private readonly zone: Zone,
    private readonly room: Room,
    solids: Solids,
  ) {
    const half = solids.plan.wallThickness / 2;
    const [x0, z0, x1, z1] = room.area;
    this.plan = solids.plan;
    this.inner = [x0 + half, z0 + half, x1 - half, z1 - half];
    this.ground = solids.plan.storeys[room.storey];
    this.ceiling = new RoomCeiling(zone, solids.plan, room, this.inner);
    this.windows = new RoomWindows(zone, room, this.ground, solids);
  }

  build(): void {
    const { mesh } = this.zone;
    this.ceiling.build();
    for (const side of RoomSide.of(this.plan, this.room)) this.buildSide(side);
    mesh.step = 4;
    this.ceiling.buildBeams();
    mesh.step = 2;
    this.buildCobwebs();
  }

  private buildSide(side: RoomSide): void {
    const { mesh } = this.zone;
    const doors = this.doors(side);
    const windows = this.windows.places(side, doors);
    const jambs = this.jambs(side, doors);
    const open = [...windows, ...doors.map(([from, low, to, high]): Area => [from - THIN_WALL, low, to + THIN_WALL, high])];
    const all: Area = [0, this.ground, side.length, this.room.ceiling];
    mesh.step = LIGHT_STEP;
    this.buildWall(side, all, open);
    mesh.step = 4;
    this.buildRails(side, all, open);
    for (const jamb of jambs) {
      this.buildJamb(side, jamb, [...doors, ...windows]);
      // For the room on the other side, too.
      if (side.normal[0] + side.normal[2] > 0) this.buildRim(side, jamb, doors);
    }
    mesh.step = 2;
    if (STONE.has(this.room.walls)) this.buildBays(side, doors);
    else this.buildPosts(side, [...windows, ...doors.filter(([, , , head]) => head + FRAME > this.room.ceiling - BEAM - BRACKET)], jambs);
    mesh.step = LIGHT_STEP;
    for (const window of windows) this.windows.build(side, window);
  }

  /** The wall beside doors. */
  private jambs(side: RoomSide, doors: readonly Area[]): Area[] {
    return doors.flatMap(([from, low, to, high]) =>
      [[from - THIN_WALL, from], [to, to + THIN_WALL]].flatMap(([start, end]): Area[] => {
        const [left, right] = [Math.max(0, start), Math.min(side.length, end)];
        return right - left > NARROW ? [[left, low, right, high]] : [];
      }),
    );
  }

  /** A piece of its own: cameras look through it. */
  private buildJamb(side: RoomSide, jamb: Area, open: readonly Area[]): void {
    const { mesh, firm } = this.zone;
    const [from, , to, high] = jamb;
    const first = mesh.vertexCount;
    this.zone.stand(() => {
      mesh.step = LIGHT_STEP;
      this.buildWall(side, jamb, open);
      mesh.step = 4;
      this.buildRails(side, jamb, open);
    }, 1);
    const end = open.some(([start]) => Math.abs(start - to) < NARROW) ? from : to;
    for (let corner = first; corner < mesh.vertexCount; corner++) {
      const [x, y, z] = mesh.positions.slice(corner * 3, corner * 3 + 3);
      if (y > high - NARROW || Math.abs(side.along([x, z]) - end) < NARROW) firm.add(corner);
    }
  }

  /** The stone inside the wall round that piece: seen through it, the door seems wider. It is lit as what stands in the door. */
  private buildRim(side: RoomSide, [from, low, to, high]: Area, doors: readonly Area[]): void {
    const { mesh } = this.zone;
    const { normal } = side;
    const deep = this.plan.wallThickness;
    const isLeft = doors.some(([start]) => Math.abs(start - to) < NARROW);
    const [x, , z] = side.pointOn(isLeft ? to + THIN_WALL : from - THIN_WALL, low, -deep / 2);
    mesh.step = 2;
    mesh.wear("ashlar", INSIDE);
    this.zone.litAt([x, z], () => {
      if (isLeft) mesh.sheet(side.pointOn(from, low), [-normal[0], 0, -normal[2]], UP, deep, high - low);
      else mesh.sheet(side.pointOn(to, low, -deep), normal, UP, deep, high - low);
    });
  }

  /** Openings that doors leave in this wall. */
  private doors(side: RoomSide): Area[] {
    const { storeys } = this.plan;
    return this.plan.doors.flatMap(({ at, storey, width }): Area[] => {
      const [middle, foot] = [side.along(at), storeys[storey]];
      const isInWall = at[side.across] === side.line && middle > 0 && middle < side.length;
      if (!isInWall || foot < this.ground || foot >= this.room.ceiling) return [];
      return [[middle - width / 2, foot, middle + width / 2, foot + DOOR_HEIGHT]];
    });
  }

  /** What open leaves of doors cover of this wall. */
  private leaves(side: RoomSide): Area[] {
    return this.plan.doors.flatMap((door): Area[] => {
      const middle = door.storey === this.room.storey && leafMiddle(this.plan, door);
      if (!middle) return [];
      const along = side.along([middle.x, middle.z]);
      const isHere = along > 0 && along < side.length && middle.distanceTo(new Vector3(...side.pointOn(along, this.ground))) < 0.01;
      return isHere ? [[along - door.width / 2, this.ground, along + door.width / 2, this.ground + DOOR_HEIGHT]] : [];
    });
  }

  /** So much of it. */
  private buildWall(side: RoomSide, [from, low, to, upper]: Area, open: readonly Area[]): void {
    const { mesh } = this.zone;
    const fill = (bottom: number, top: number, surface: Room["walls"]): void => {
      mesh.wear(surface);
      const [foot, head] = [Math.max(low, bottom), Math.min(upper, top)];
      if (foot >= head) return;
      for (const [s0, y0, s1, y1] of cut([from, foot, to, head], open)) {
        const start = side.corner[side.across === 0 ? 2 : 0] * (side.right[0] + side.right[2]) + s0;
        mesh.sheet(side.pointOn(s0, y0), side.right, UP, s1 - s0, y1 - y0, [start, y0 - this.ground]);
      }
    };
    const { panels, walls, ceiling } = this.room;
    const split = panels ? this.ground + PANEL_HEIGHT : this.ground;
    const high = Math.min(ceiling, this.ground + FINE_LIGHT_HEIGHT);
    if (panels) fill(this.ground, split, panels);
    fill(split, high, walls);
    mesh.step = 2;
    if (high < ceiling) fill(high, ceiling, walls);
  }

  /** Strips of wood over the panels, below the ceiling and at the foot, which also darkens the floor. */
  private buildRails(side: RoomSide, area: Area, open: readonly Area[]): void {
    const { panels, ceiling, storey } = this.room;
    const [from, , to] = area;
    const wells = this.stairwells(side);
    const atFoot = storey === 1 ? [...open, ...wells] : open;
    if (panels) this.rail(side, area, this.ground + PANEL_HEIGHT, 0.09, 0.06, open, "-y");
    this.rail(side, area, ceiling - 0.2, 0.2, 0.16, storey === 0 ? wells : [], "+y");
    // The frames of doors stand before it.
    this.rail(side, area, this.ground, FOOT_RAIL, 0.035, atFoot, "-y");
    for (const [start, , end] of cut([from, this.ground, to, this.ground + 0.1], atFoot))
      shadeAlong(this.zone, start, end, (along, out) => side.pointOn(along, this.ground + 0.008, out));
  }

  /** Where stairs run up along this wall: there is neither floor nor ceiling. */
  private stairwells(side: RoomSide): Area[] {
    const BESIDE = 0.4;
    return this.plan.stairs.map(stairArea).flatMap(([x0, z0, x1, z1]): Area[] => {
      const [low, high] = side.across === 0 ? [x0, x1] : [z0, z1];
      const wall = side.corner[side.across === 0 ? 0 : 2];
      if (Math.min(Math.abs(low - wall), Math.abs(high - wall)) > BESIDE) return [];
      const ends = [side.along([x0, z0]), side.along([x1, z1])];
      return [[Math.min(...ends), -Infinity, Math.max(...ends), Infinity]];
    });
  }

  /** Arches on stone walls, window by window. A high room has them below its upper walks only. */
  private buildBays(side: RoomSide, doors: readonly Area[]): void {
    const { storey, ceiling, area: [, south] } = this.room;
    // A flight of stairs would cut across them.
    if (this.stairwells(side).some(([from, , to]) => from < side.length && to > 0)) return;
    const isHigh = ceiling - this.ground > 6;
    if (isHigh && (!this.plan.balconies.some(({ room }) => room === this.room.name) || side.line === south)) return;
    const high = Math.min(ceiling - this.ground, BAY.highest);
    const count = Math.max(1, Math.floor((side.length - 1) / WINDOWS_APART));
    const tip = high - BAY.below;
    const spring = tip - BAY.rise;
    // Beside doors the wall may thin out, and would leave a corbel in the air.
    const inWay = [...doors.map(([from, low, to, head]): Area => [from - FRAME, low, to + FRAME, head]), ...this.leaves(side)];
    const between = Array.from({ length: count - 1 }, (_, i) => pierPlace(((i + 1) / count) * side.length, side.length, inWay, this.ground + spring));
    const places = [0, ...new Set(between.filter((place) => place !== undefined)), side.length].map((along) => side.pointOn(along, this.ground));
    this.zone.carve(side.normal, () => wallBays(this.zone, this.plan, places, { storey, spring, tip, turn: side.turn, normal: side.normal }));
  }

  /** Below the ends of beams: posts, and only brackets where something stands below or hangs there. Openings in `open` leave no room for either. Those on `jambs` are pieces of their own, which go with that wall. */
  private buildPosts(side: RoomSide, open: readonly Area[], jambs: readonly Area[]): void {
    const { mesh } = this.zone;
    const { across, places } = this.ceiling.beams;
    // Beams end at the sides that run the longer way.
    if (across !== (side.across === 0)) return;
    for (const place of places) {
      const along = side.along(across ? [0, place] : [place, 0]);
      const foot = side.pointOn(along, this.ground);
      if (open.some(([from, , to]) => along > from - 0.5 && along < to + 0.5)) continue;
      const top = this.room.ceiling - this.ground - BEAM;
      const isFree = isWallFree(this.plan, this.room.storey, foot, side.normal);
      mesh.wear("planks", POST);
      const standing = this.room.panels ? PANEL_HEIGHT + 0.09 : FOOT_RAIL;
      const build = () => mesh.within(placed(foot, [0, side.turn, 0]), (it) => wallPost(it, isFree ? standing : top - BRACKET, top, !isFree));
      if (jambs.some(([from, , to]) => along > from && along < to)) this.zone.stand(build, 1);
      else build();
    }
  }

  /** `unseen`: its upper or lower side. */
  private rail(side: RoomSide, [from, low, to, high]: Area, y: number, height: number, thick: number, open: readonly Area[], unseen: "+y" | "-y"): void {
    if (y < low || y > high) return;
    // Dark wood below pale stone looked like a gap over the floor.
    if (y === this.ground && STONE.has(this.room.walls)) this.zone.mesh.wear(this.room.walls, PLINTH);
    else this.zone.mesh.wear("planks", WOOD);
    for (const [s0, y0, s1, y1] of cut([from, y, to, y + height], open)) {
      this.zone.mesh.within(placed(side.pointOn((s0 + s1) / 2, (y0 + y1) / 2, thick / 2), [0, side.turn, 0]), (it) =>
        it.box([0, 0, 0], [s1 - s0, y1 - y0, thick], `+z+x-x${unseen}`),
      );
    }
  }

  /** In some of the upper corners. */
  private buildCobwebs(): void {
    const [x0, z0, x1, z1] = this.inner;
    for (const [i, [x, z]] of ([[x0, z0], [x1, z0], [x0, z1], [x1, z1]] as const).entries()) {
      if (dice(i, Math.round(x * 7), Math.round(z * 3)) < 0.35) continue;
      cobweb(this.zone, [x, this.room.ceiling - 0.2, z], x === x0 ? 1 : -1, z === z0 ? 1 : -1, 1 + dice(i, 5, Math.round(x)) * 0.8);
    }
  }
}
