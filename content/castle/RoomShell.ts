import type { Point } from "../gltf/MeshBuilder.ts";
import { placed } from "../gltf/placed.ts";
import { cobweb, shadeAlong, wallMark } from "./furniture/marks.ts";
import { archCorners, archFrame } from "./openings.ts";
import type { Area, Plan, Room } from "./Plan.ts";
import { RoomSide } from "./RoomSide.ts";
import { DOOR_HEIGHT, cut, stairArea, type Box, type Solids } from "./Solids.ts";
import { dice } from "../noise.ts";
import { isWallFree, wallBays } from "./wallBays.ts";
import { wallPost } from "./wallPost.ts";
import type { Zone } from "./Zone.ts";

const PANEL_HEIGHT = 1.15;
const LIGHT_STEP = 1;
/** Above this, metres from the floor, coarser light will do. */
const FINE_LIGHT_HEIGHT = 4;
const WINDOW = { width: 1.15, height: 2.7, apart: 3.9, recess: 0.26 };
const SILL = [2, 1.2] as const;
/** Metres: how high the arches on stone walls are, how far below the ceiling they end, and where that is in high rooms. */
const BAY = { rise: 1.05, below: 0.42, highest: 5.7 };
const STONE: ReadonlySet<Room["walls"]> = new Set(["ashlar", "rubble", "brick"]);
const MOON = "#93acf0";
const MOONSHAFT = "#222b46";
const WOOD = "#6a4c38";
/** Metres that the ceiling's timber hangs down. */
const BEAM = 0.34;
const BRACKET = 1.35;
const POST = "#a07a5c";
const UP: Point = [0, 1, 0];

/** Floor, walls, ceiling, windows and doors of one room. */
export class RoomShell {
  private readonly zone: Zone;
  private readonly room: Room;
  private readonly plan: Plan;
  private readonly tall: readonly Box[];
  private readonly inner: Area;
  private readonly ground: number;

  constructor(zone: Zone, room: Room, solids: Solids) {
    const half = solids.plan.wallThickness / 2;
    const [x0, z0, x1, z1] = room.area;
    this.zone = zone;
    this.room = room;
    this.plan = solids.plan;
    this.inner = [x0 + half, z0 + half, x1 - half, z1 - half];
    this.ground = solids.plan.storeys[room.storey];
    this.tall = [...solids.furniture(), ...solids.hideouts()].filter(({ low, high }) => high[1] - low[1] > 1.5);
  }

  build(): void {
    const { mesh } = this.zone;
    this.buildCeiling();
    mesh.step = LIGHT_STEP;
    for (const side of RoomSide.of(this.plan, this.room)) this.buildSide(side);
    mesh.step = 4;
    this.buildBeams();
    mesh.step = 2;
    this.buildCobwebs();
  }

  private buildSide(side: RoomSide): void {
    const { mesh } = this.zone;
    const doors = this.plan.doors.filter(({ at, storey }) => {
      const along = side.along(at);
      return (
        at[side.across] === side.line &&
        along > 0 &&
        along < side.length &&
        this.plan.storeys[storey] >= this.ground &&
        this.plan.storeys[storey] < this.room.ceiling
      );
    });
    const holes = doors.map(({ at, storey, width }): Area => {
      const [middle, foot] = [side.along(at), this.plan.storeys[storey]];
      return [middle - width / 2, foot, middle + width / 2, foot + DOOR_HEIGHT];
    });
    const windows = side.outer && this.room.windows ? this.windows(side, holes) : [];
    const open = [...holes, ...windows];
    const fill = (bottom: number, top: number, surface: Room["walls"]): void => {
      mesh.wear(surface);
      for (const [s0, y0, s1, y1] of cut([0, bottom, side.length, top], open)) {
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
    mesh.step = 4;
    const wells = this.stairwells(side);
    const atFoot = this.room.storey === 1 ? [...open, ...wells] : open;
    if (panels) this.rail(side, split, 0.09, 0.06, open, "-y");
    this.rail(side, ceiling - 0.2, 0.2, 0.16, this.room.storey === 0 ? wells : [], "+y");
    this.rail(side, this.ground, 0.16, 0.05, atFoot, "-y");
    for (const [from, , to] of cut([0, this.ground, side.length, this.ground + 0.1], atFoot))
      shadeAlong(this.zone, from, to, (along, out) => side.pointOn(along, this.ground + 0.008, out));
    mesh.step = 2;
    if (STONE.has(walls)) this.buildBays(side);
    else this.buildPosts(side, windows);
    mesh.step = LIGHT_STEP;
    for (const window of windows) this.buildWindow(side, window);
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
  private buildBays(side: RoomSide): void {
    const { storey, ceiling, area: [, south] } = this.room;
    const isHigh = ceiling - this.ground > 6;
    if (isHigh && (!this.plan.balconies.some(({ room }) => room === this.room.name) || side.line === south)) return;
    const high = Math.min(ceiling - this.ground, BAY.highest);
    const count = Math.max(1, Math.floor((side.length - 1) / WINDOW.apart));
    const places = Array.from({ length: count + 1 }, (_, i) => side.pointOn((i / count) * side.length, this.ground));
    const tip = high - BAY.below;
    wallBays(this.zone.mesh, this.plan, places, { storey, spring: tip - BAY.rise, tip, turn: side.turn, normal: side.normal });
  }

  /** Below the ends of beams: posts, and only brackets where something stands below or hangs there. */
  private buildPosts(side: RoomSide, windows: readonly Area[]): void {
    const { mesh } = this.zone;
    const { across, places } = this.beams();
    // Beams end at the sides that run the longer way.
    if (across !== (side.across === 0)) return;
    for (const place of places) {
      const along = side.along(across ? [0, place] : [place, 0]);
      const foot = side.pointOn(along, this.ground);
      if (windows.some(([from, , to]) => along > from - 0.5 && along < to + 0.5)) continue;
      const top = this.room.ceiling - this.ground - BEAM;
      const bottom = isWallFree(this.plan, this.room.storey, foot, side.normal) ? PANEL_HEIGHT + 0.09 : top - BRACKET;
      mesh.wear("planks", POST);
      mesh.within(placed(foot, [0, side.turn, 0]), (it) => wallPost(it, bottom, top));
    }
  }

  /** Where the ceiling's timber lies, along the longer way of the room. */
  private beams(): { across: boolean; places: readonly number[] } {
    const [x0, z0, x1, z1] = this.inner;
    const across = x1 - x0 <= z1 - z0;
    const [from, to] = across ? [z0, z1] : [x0, x1];
    const count = Math.round((to - from) / 2.6);
    return { across, places: Array.from({ length: count - 1 }, (_, i) => from + ((to - from) * (i + 1)) / count) };
  }

  /** A strip of wood along the wall. `unseen`: its upper or lower side. */
  private rail(side: RoomSide, y: number, height: number, thick: number, open: readonly Area[], unseen: "+y" | "-y"): void {
    this.zone.mesh.wear("planks", WOOD);
    for (const [s0, y0, s1, y1] of cut([0, y, side.length, y + height], open)) {
      this.zone.mesh.within(placed(side.pointOn((s0 + s1) / 2, (y0 + y1) / 2, thick / 2), [0, side.turn, 0]), (it) =>
        it.box([0, 0, 0], [s1 - s0, y1 - y0, thick], `+z+x-x${unseen}`),
      );
    }
  }

  /** Windows stand evenly, but not behind furniture, doors or stairs. */
  private windows(side: RoomSide, doors: readonly Area[]): Area[] {
    const count = Math.floor((side.length - 1) / WINDOW.apart);
    const foot = this.ground + SILL[this.room.storey];
    const covered = (middle: number): boolean => {
      const near = WINDOW.width / 2 + 0.35;
      const place = side.pointOn(middle, 0, 0.6);
      const [x, , z] = place;
      const stairs = this.room.storey === 0 && this.isNearStairs(place);
      const furniture = this.tall.some(
        ({ low, high }) =>
          low[1] >= this.ground - 0.1 &&
          low[1] < this.room.ceiling &&
          x > low[0] - near &&
          x < high[0] + near &&
          z > low[2] - near &&
          z < high[2] + near,
      );
      return stairs || furniture || doors.some(([from, , to]) => middle > from - 1.2 && middle < to + 1.2);
    };
    return Array.from({ length: count }, (_, i) => ((i + 0.5) / count) * side.length)
      .filter((middle) => !covered(middle))
      .map((middle): Area => [middle - WINDOW.width / 2, foot, middle + WINDOW.width / 2, foot + WINDOW.height]);
  }

  private buildWindow(side: RoomSide, [from, foot, to, top]: Area): void {
    const { mesh } = this.zone;
    const middle = (from + to) / 2;
    const place = placed(side.pointOn(middle, foot), [0, side.turn, 0]);
    const [width, height] = [to - from, top - foot];
    mesh.within(place, (it) => {
      archFrame(it, { width, height, front: -0.06, back: WINDOW.recess });
      archCorners(it, { width, height }, 0, -1, this.room.walls, foot - this.ground);
    });
    mesh.within(place, () => mesh.wear("plaster", "#a09898").box([0, -0.06, 0.05], [to - from + 0.5, 0.12, 0.48]));
    if (dice(Math.round(middle * 7), side.turn, this.room.storey) > 0.4)
      this.zone.marks.within(place, (marks) => wallMark({ marks }, "damp", [0, -1.9, 0], 1.7, 1.8));
    // Glass shines by itself: it wears full light in both layers.
    this.zone.lit(() =>
      mesh.within(place, (it) => it.wear("glass").sheet([(to - from) / 2, 0, WINDOW.recess], [-1, 0, 0], UP, to - from, top - foot)),
    );
    const moonlit = side.normal[0] > 0 || side.normal[2] > 0;
    const from3 = side.pointOn(middle, (foot + top) / 2, 0.35);
    this.zone.lamp(from3, MOON, moonlit ? 2.6 : 1.3, moonlit ? 11 : 8, side.normal);
    const aboveStairwell = this.room.storey === 1 && this.isNearStairs(side.pointOn(middle, 0, 2));
    if (moonlit && !aboveStairwell) this.buildMoonbeam(side, middle, foot, top);
  }

  private isNearStairs([x, , z]: Point): boolean {
    return this.plan.stairs.map(stairArea).some(([x0, z0, x1, z1]) => x > x0 - 1 && x < x1 + 1 && z > z0 - 1 && z < z1 + 1);
  }

  /** Falls in at a slant and leaves the window's panes on the floor. */
  private buildMoonbeam(side: RoomSide, middle: number, foot: number, top: number): void {
    const { glow } = this.zone;
    const drift = 0.5;
    const [near, far] = [(foot - this.ground) * 0.9, (top - this.ground) * 0.85];
    const half = WINDOW.width / 2 - 0.1;
    for (const share of [0.2, 0.5, 0.8]) {
      const from = side.pointOn(middle, foot + (top - foot) * share, 0.1);
      this.zone.airLights.push({ from, to: side.pointOn(middle + drift, this.ground, near + (far - near) * share), radius: 0.75, colour: MOONSHAFT });
    }
    glow.colour("#1c2540");
    const [columns, rows] = [2, 4];
    for (let column = 0; column < columns; column += 1) {
      for (let row = 0; row < rows; row += 1) {
        const [left, right] = [column, column + 0.9].map((step) => middle + drift + half * ((step / columns) * 2 - 1));
        const [start, end] = [row, row + 0.9].map((step) => near + ((far - near) * step) / rows);
        if (left === undefined || right === undefined || start === undefined || end === undefined) continue;
        const tip = row === rows - 1 ? 0.3 : 1;
        const inward = (at: number): number => middle + drift + (at - middle - drift) * tip;
        const y = this.ground + 0.025;
        glow.face(
          side.pointOn(left, y, start),
          side.pointOn(right, y, start),
          side.pointOn(inward(right), y, end),
          side.pointOn(inward(left), y, end),
        );
      }
    }
  }

  private buildCeiling(): void {
    const { mesh } = this.zone;
    const { ceiling, roof, storey } = this.room;
    const wells = storey === 0 && ceiling < this.plan.storeys[1] ? this.plan.stairs.map(stairArea) : [];
    mesh.wear(roof, "#b0a8a4");
    for (const [x0, z0, x1, z1] of cut(this.inner, wells)) {
      mesh.sheet([x0, ceiling, z0], [1, 0, 0], [0, 0, 1], x1 - x0, z1 - z0, [x0, z0]);
    }
    // Between this ceiling and the floor above it.
    mesh.wear(this.room.walls);
    const [west, south, east, north] = this.room.area;
    const height = this.plan.storeys[1] - ceiling;
    for (const [x0, z0, x1, z1] of wells) {
      if (x0 < west || x1 > east || z0 < south || z1 > north) continue;
      mesh.sheet([x0, ceiling, z0], [1, 0, 0], UP, x1 - x0, height).sheet([x1, ceiling, z1], [-1, 0, 0], UP, x1 - x0, height);
      mesh.sheet([x0, ceiling, z1], [0, 0, -1], UP, z1 - z0, height).sheet([x1, ceiling, z0], [0, 0, 1], UP, z1 - z0, height);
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

  /** Timber across the shorter way; not where stairs pass through. */
  private buildBeams(): void {
    const { mesh } = this.zone;
    const [x0, z0, x1, z1] = this.inner;
    const { ceiling, roof, storey } = this.room;
    if (roof !== "planks" && roof !== "plaster") return;
    const wells = storey === 0 ? this.plan.stairs.map(stairArea) : [];
    const { across, places } = this.beams();
    mesh.wear("planks", WOOD);
    for (const at of places) {
      const beam: Area = across ? [x0, at - 0.14, x1, at + 0.14] : [at - 0.14, z0, at + 0.14, z1];
      for (const [a, b, c, d] of cut(beam, wells)) {
        if (c - a < 0.2 || d - b < 0.2) continue;
        mesh.box([(a + c) / 2, ceiling - BEAM / 2, (b + d) / 2], [c - a, BEAM, d - b], "+y");
      }
    }
  }
}
