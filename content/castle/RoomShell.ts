import { Vector3 } from "three";
import { placed } from "../gltf/placed.ts";
import { UP } from "../gltf/up.ts";
import { randomAt } from "../noise.ts";
import { cobweb, shadeAlong } from "./furniture/marks.ts";
import { leafMiddle } from "./leafMiddle.ts";
import type { Area, Plan, Room } from "./Plan.ts";
import { BEAM_HEIGHT, RoomCeiling, BEAM_TINT } from "./RoomCeiling.ts";
import { RoomSide } from "./RoomSide.ts";
import { RoomWindows, WINDOW_DISTANCE } from "./RoomWindows.ts";
import { DOOR_HEIGHT, subtract, stairArea, THIN_WIDTH, type Solids } from "./Solids.ts";
import { FRAME_WIDTH, isWallFree, pierPlace, wallBays } from "./wallBays.ts";
import { wallPost } from "./wallPost.ts";
import type { Zone } from "./Zone.ts";

const PANEL_HEIGHT = 1.15;
const FOOT_RAIL = 0.16;
const LIGHT_STEP = 1;
/** Width below which a piece of wall is left out, in metres. */
const MIN_WIDTH = 0.01;
/** Tint of the stone inside walls, dark enough not to look like a pillar. */
const INNER_STONE = "#7c7674";
/** Height from which on light is baked more coarsely, in metres. */
const FINE_LIGHT_HEIGHT = 4;
/**
 * Arches on stone walls, in metres: their height, the distance from their tips to the ceiling, and the highest position
 * of their tips in high rooms.
 */
const ARCH_PLACES = { rise: 1.05, below: 0.42, highest: 5.7 };
const STONE_SURFACES: ReadonlySet<Room["walls"]> = new Set(["ashlar", "rubble", "brick", "cobbles", "blocks"]);
const BRACKET_HEIGHT = 1.35;
const POST_TINT = "#a07a5c";
const PLINTH_TINT = "#c8c0b8";

/** The walls, ceiling and windows of a room, with openings for doors. */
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
    const open = [...windows, ...doors.map(([from, low, to, high]): Area => [from - THIN_WIDTH, low, to + THIN_WIDTH, high])];
    const all: Area = [0, this.ground, side.length, this.room.ceiling];
    mesh.step = LIGHT_STEP;
    this.buildWall(side, all, open);
    mesh.step = 4;
    this.buildRails(side, all, open);
    for (const jamb of jambs) {
      this.buildJamb(side, jamb, [...doors, ...windows]);
      // Only one of the two rooms builds it.
      if (side.normal[0] + side.normal[2] > 0) this.buildRim(side, jamb, doors);
    }
    mesh.step = 2;
    if (STONE_SURFACES.has(this.room.walls)) this.buildBays(side, doors);
    else this.buildPosts(side, [...windows, ...doors.filter(([, , , head]) => head + FRAME_WIDTH > this.room.ceiling - BEAM_HEIGHT - BRACKET_HEIGHT)], jambs);
    mesh.step = LIGHT_STEP;
    for (const window of windows) this.windows.build(side, window);
  }

  /** Pieces of wall beside doors, which the camera can see through. */
  private jambs(side: RoomSide, doors: readonly Area[]): Area[] {
    return doors.flatMap(([from, low, to, high]) =>
      [[from - THIN_WIDTH, from], [to, to + THIN_WIDTH]].flatMap(([start, end]): Area[] => {
        const [left, right] = [Math.max(0, start), Math.min(side.length, end)];
        return right - left > MIN_WIDTH ? [[left, low, right, high]] : [];
      }),
    );
  }

  /** Builds the wall beside a door as a piece that thins out before the camera. */
  private buildJamb(side: RoomSide, jamb: Area, open: readonly Area[]): void {
    const { mesh, opaqueVertices } = this.zone;
    const [from, , to, high] = jamb;
    const first = mesh.vertexCount;
    this.zone.addPiece(() => {
      mesh.step = LIGHT_STEP;
      this.buildWall(side, jamb, open);
      mesh.step = 4;
      this.buildRails(side, jamb, open);
    }, 1);
    const end = open.some(([start]) => Math.abs(start - to) < MIN_WIDTH) ? from : to;
    for (let corner = first; corner < mesh.vertexCount; corner++) {
      const [x, y, z] = mesh.positions.slice(corner * 3, corner * 3 + 3);
      if (y > high - MIN_WIDTH || Math.abs(side.along([x, z]) - end) < MIN_WIDTH) opaqueVertices.add(corner);
    }
  }

  /**
   * Builds the stone inside the wall round such a piece, visible when it thins out. It takes the light of the doorway.
   */
  private buildRim(side: RoomSide, [from, low, to, high]: Area, doors: readonly Area[]): void {
    const { mesh } = this.zone;
    const { normal } = side;
    const deep = this.plan.wallThickness;
    const isLeft = doors.some(([start]) => Math.abs(start - to) < MIN_WIDTH);
    const [x, , z] = side.pointOn(isLeft ? to + THIN_WIDTH : from - THIN_WIDTH, low, -deep / 2);
    mesh.step = 2;
    mesh.surface("ashlar", INNER_STONE);
    this.zone.litFrom([x, z], () => {
      if (isLeft) mesh.sheet(side.pointOn(from, low), [-normal[0], 0, -normal[2]], UP, deep, high - low);
      else mesh.sheet(side.pointOn(to, low, -deep), normal, UP, deep, high - low);
    });
  }

  /** Openings for doors in a wall. */
  private doors(side: RoomSide): Area[] {
    const { storeys } = this.plan;
    return this.plan.doors.flatMap(({ at, storey, width }): Area[] => {
      const [middle, foot] = [side.along(at), storeys[storey]];
      const isInWall = at[side.across] === side.line && middle > 0 && middle < side.length;
      if (!isInWall || foot < this.ground || foot >= this.room.ceiling) return [];
      return [[middle - width / 2, foot, middle + width / 2, foot + DOOR_HEIGHT]];
    });
  }

  /** Areas of a wall that open door leaves cover. */
  private leaves(side: RoomSide): Area[] {
    return this.plan.doors.flatMap((door): Area[] => {
      const middle = door.storey === this.room.storey && leafMiddle(this.plan, door);
      if (!middle) return [];
      const along = side.along([middle.x, middle.z]);
      const isHere = along > 0 && along < side.length && middle.distanceTo(new Vector3(...side.pointOn(along, this.ground))) < 0.01;
      return isHere ? [[along - door.width / 2, this.ground, along + door.width / 2, this.ground + DOOR_HEIGHT]] : [];
    });
  }

  /** Builds a part of a wall, without its openings. */
  private buildWall(side: RoomSide, [from, low, to, upper]: Area, open: readonly Area[]): void {
    const { mesh } = this.zone;
    const fill = (bottom: number, top: number, surface: Room["walls"]): void => {
      mesh.surface(surface);
      const [foot, head] = [Math.max(low, bottom), Math.min(upper, top)];
      if (foot >= head) return;
      for (const [s0, y0, s1, y1] of subtract([from, foot, to, head], open)) {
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

  /** Builds strips of wood over the panels, below the ceiling and at the foot, and the contact shadow on the floor. */
  private buildRails(side: RoomSide, area: Area, open: readonly Area[]): void {
    const { panels, ceiling, storey } = this.room;
    const [from, , to] = area;
    const wells = this.stairwells(side);
    const atFoot = storey === 1 ? [...open, ...wells] : open;
    if (panels) this.rail(side, area, this.ground + PANEL_HEIGHT, 0.09, 0.06, open, "-y");
    this.rail(side, area, ceiling - 0.2, 0.2, 0.16, storey === 0 ? wells : [], "+y");
    // Stays clear of the frames of doors.
    this.rail(side, area, this.ground, FOOT_RAIL, 0.035, atFoot, "-y");
    for (const [start, , end] of subtract([from, this.ground, to, this.ground + 0.1], atFoot))
      shadeAlong(this.zone, start, end, (along, out) => side.pointOn(along, this.ground + 0.008, out));
  }

  /** Parts of a wall where stairs run, without floor and ceiling. */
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

  /** Builds arches on stone walls, one for each window. High rooms have them only below their balconies. */
  private buildBays(side: RoomSide, doors: readonly Area[]): void {
    const { storey, ceiling, area: [, south] } = this.room;
    // No arches where stairs would cut across them.
    if (this.stairwells(side).some(([from, , to]) => from < side.length && to > 0)) return;
    const isHigh = ceiling - this.ground > 6;
    if (isHigh && (!this.plan.balconies.some(({ room }) => room === this.room.name) || side.line === south)) return;
    const high = Math.min(ceiling - this.ground, ARCH_PLACES.highest);
    const count = Math.max(1, Math.floor((side.length - 1) / WINDOW_DISTANCE));
    const tip = high - ARCH_PLACES.below;
    const spring = tip - ARCH_PLACES.rise;
    // Keeps piers away from doors, since the wall there may thin out.
    const inWay = [...doors.map(([from, low, to, head]): Area => [from - FRAME_WIDTH, low, to + FRAME_WIDTH, head]), ...this.leaves(side)];
    const between = Array.from({ length: count - 1 }, (_, i) => pierPlace(((i + 1) / count) * side.length, side.length, inWay, this.ground + spring));
    const places = [0, ...new Set(between.filter((place) => place !== undefined)), side.length].map((along) => side.pointOn(along, this.ground));
    this.zone.projecting(side.normal, () => wallBays(this.zone, this.plan, places, { storey, spring, tip, turn: side.turn, normal: side.normal }));
  }

  /**
   * Builds posts below the ends of beams, or only brackets where something stands or hangs in the way. Openings in
   * `open` exclude both. Those on `jambs` are separate pieces, which thin out with the wall.
   */
  private buildPosts(side: RoomSide, open: readonly Area[], jambs: readonly Area[]): void {
    const { mesh } = this.zone;
    const { across, places } = this.ceiling.beams;
    // Beams end at the longer sides.
    if (across !== (side.across === 0)) return;
    for (const place of places) {
      const along = side.along(across ? [0, place] : [place, 0]);
      const foot = side.pointOn(along, this.ground);
      if (open.some(([from, , to]) => along > from - 0.5 && along < to + 0.5)) continue;
      const top = this.room.ceiling - this.ground - BEAM_HEIGHT;
      const isFree = isWallFree(this.plan, this.room.storey, foot, side.normal);
      mesh.surface("planks", POST_TINT);
      const standing = this.room.panels ? PANEL_HEIGHT + 0.09 : FOOT_RAIL;
      const build = () => mesh.within(placed(foot, [0, side.turn, 0]), (it) => wallPost(it, isFree ? standing : top - BRACKET_HEIGHT, top, !isFree));
      if (jambs.some(([from, , to]) => along > from && along < to)) this.zone.addPiece(build, 1);
      else build();
    }
  }

  /** `unseen`: its hidden upper or lower side. */
  private rail(side: RoomSide, [from, low, to, high]: Area, y: number, height: number, thick: number, open: readonly Area[], unseen: "+y" | "-y"): void {
    if (y < low || y > high) return;
    // Stone walls have a pale plinth, since dark wood looks like a gap there.
    if (y === this.ground && STONE_SURFACES.has(this.room.walls)) this.zone.mesh.surface(this.room.walls, PLINTH_TINT);
    else this.zone.mesh.surface("planks", BEAM_TINT);
    for (const [s0, y0, s1, y1] of subtract([from, y, to, y + height], open)) {
      this.zone.mesh.within(placed(side.pointOn((s0 + s1) / 2, (y0 + y1) / 2, thick / 2), [0, side.turn, 0]), (it) =>
        it.box([0, 0, 0], [s1 - s0, y1 - y0, thick], `+z+x-x${unseen}`),
      );
    }
  }

  /** Adds cobwebs to some of the upper corners. */
  private buildCobwebs(): void {
    const [x0, z0, x1, z1] = this.inner;
    for (const [i, [x, z]] of ([[x0, z0], [x1, z0], [x0, z1], [x1, z1]] as const).entries()) {
      if (randomAt(i, Math.round(x * 7), Math.round(z * 3)) < 0.35) continue;
      cobweb(this.zone, [x, this.room.ceiling - 0.2, z], x === x0 ? 1 : -1, z === z0 ? 1 : -1, 1 + randomAt(i, 5, Math.round(x)) * 0.8);
    }
  }
}
