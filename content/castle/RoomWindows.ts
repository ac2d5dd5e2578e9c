/*
 * Chooses where windows go in a room's outer walls, then fills those openings with frame, sill,
 * glass and moonlight. `places` returns rectangles in wall coordinates: metres from the wall's
 * left end, and absolute heights. RoomShell cuts them out of the wall and later hands the same
 * ones to `build`, so frame and hole agree. `build` adds everything to the shared zone, including
 * lamps, shafts of light in the air and bright panes on the floor.
 */
import type { Point } from "../gltf/MeshBuilder.ts";
import { placed } from "../gltf/placed.ts";
import { UP } from "../gltf/up.ts";
import { randomAt } from "../noise.ts";
import { wallMark } from "./furniture/marks.ts";
import { archCorners, archFrame } from "./openings.ts";
import type { Area, Room } from "./Plan.ts";
import type { RoomSide } from "./RoomSide.ts";
import { stairArea, type Box, type Solids } from "./Solids.ts";
import type { Zone } from "./Zone.ts";

/** Distance between the middles of neighbouring windows, in metres. */
export const WINDOW_DISTANCE = 3.9;
const WINDOW_WIDTH = 1.15;
const WINDOW_HEIGHT = 2.7;
const WINDOW_RECESS = 0.26;
/** Height of the sill above the floor by storey, in metres. */
const SILL_HEIGHTS = [2, 1.2] as const;
const MOON_COLOUR = "#93acf0";
const SHAFT_COLOUR = "#222b46";

/** The windows of a room, and the moonlight through them. */
export class RoomWindows {
  private readonly tall: readonly Box[];
  private readonly stairs: readonly Area[];

  constructor(
    private readonly zone: Zone,
    private readonly room: Room,
    /** Height of the room's floor. */
    private readonly ground: number,
    solids: Solids,
  ) {
    // Lower pieces may stand below a window. The boxes come from the whole plan, so `isCovered`
    // has to compare heights as well as positions.
    this.tall = [...solids.furniture(), ...solids.hidePointBoxes()].filter(({ low, high }) => high[1] - low[1] > 1.5);
    this.stairs = solids.plan.stairs.map(stairArea);
  }

  /** Evenly spaced places along a wall without furniture, doors or stairs. */
  places(side: RoomSide, doors: readonly Area[]): Area[] {
    if (!side.outer || !this.room.windows) return [];
    // A wall 9 m long gets floor(8 / 3.9) = 2 windows, at 2.25 and 6.75 m; one shorter than 4.9 m
    // gets none. RoomShell spaces its arches by the same formula, which puts piers midway between
    // windows, so both must change together.
    const count = Math.floor((side.length - 1) / WINDOW_DISTANCE);
    const foot = this.ground + SILL_HEIGHTS[this.room.storey];
    return Array.from({ length: count }, (_, i) => ((i + 0.5) / count) * side.length)
      .filter((middle) => !doors.some(([from, , to]) => middle > from - 1.2 && middle < to + 1.2))
      .filter((middle) => !this.isCovered(side.pointOn(middle, 0, 0.6)))
      .map((middle): Area => [middle - WINDOW_WIDTH / 2, foot, middle + WINDOW_WIDTH / 2, foot + WINDOW_HEIGHT]);
  }

  build(side: RoomSide, [from, foot, to, top]: Area): void {
    const { mesh } = this.zone;
    const middle = (from + to) / 2;
    const place = placed(side.pointOn(middle, foot), [0, side.turn, 0]);
    const [width, height] = [to - from, top - foot];
    mesh.within(place, (it) => {
      archFrame(it, { width, height, front: -0.06, back: WINDOW_RECESS });
      archCorners(it, { width, height }, 0, -1, this.room.walls, foot - this.ground);
    });
    // Local -z points into the room, so the sill juts out 0.19 m and reaches 0.03 m behind the
    // glass. Its top is level with the foot of the opening.
    mesh.within(place, () => mesh.surface("plaster", "#a09898").box([0, -0.06, 0.05], [width + 0.5, 0.12, 0.48]));
    if (randomAt(Math.round(middle * 7), side.turn, this.room.storey) > 0.4)
      this.zone.marks.within(place, (marks) => wallMark({ marks }, "damp", [0, -1.9, 0], 1.7, 1.8));
    // Glass emits light, so it isn't darkened by the baked light.
    this.zone.emissive(() => mesh.within(place, (it) => it.surface("glass").sheet([width / 2, 0, WINDOW_RECESS], [-1, 0, 0], UP, width, height)));
    this.addMoonlight(side, middle, foot, top);
  }

  private addMoonlight(side: RoomSide, middle: number, foot: number, top: number): void {
    // True for south and west walls, whose normals point along +z and +x. Windows in the others
    // get only a weaker lamp.
    const isMoonlit = side.normal[0] > 0 || side.normal[2] > 0;
    const at = side.pointOn(middle, (foot + top) / 2, 0.35);
    this.zone.lamp(at, MOON_COLOUR, isMoonlit ? 2.6 : 1.3, isMoonlit ? 11 : 8, side.normal);
    // Panes of light would hang in the air over an open stairwell, so such a window keeps just its
    // lamp.
    const isAboveStairwell = this.room.storey === 1 && this.isNearStairs(side.pointOn(middle, 0, 2));
    if (!isMoonlit || isAboveStairwell) return;
    const drift = 0.5;
    // Light that enters higher lands farther out. On the ground floor the sill at 2 m gives 1.8 m
    // and the top at 4.7 m about 4 m.
    const [near, far] = [(foot - this.ground) * 0.9, (top - this.ground) * 0.85];
    for (const share of [0.2, 0.5, 0.8]) {
      const from = side.pointOn(middle, foot + (top - foot) * share, 0.1);
      const to = side.pointOn(middle + drift, this.ground, near + (far - near) * share);
      this.zone.airLights.push({ from, to, radius: 0.75, colour: SHAFT_COLOUR });
    }
    this.buildPanesOnFloor(side, middle + drift, near, far);
  }

  /** Adds the light of two columns of panes on the floor. `near` and `far`: metres from the wall. */
  private buildPanesOnFloor(side: RoomSide, middle: number, near: number, far: number): void {
    const { glow } = this.zone;
    const half = WINDOW_WIDTH / 2 - 0.1;
    const [columns, rows] = [2, 4];
    // Just above the floor and the contact shadow at 0.008 m, since faces at equal height would
    // flicker.
    const y = this.ground + 0.025;
    glow.colour("#1c2540");
    for (let column = 0; column < columns; column += 1) {
      const edge = (step: number): number => middle + half * ((step / columns) * 2 - 1);
      // Stopping at 0.9 of a step leaves a dark strip between panes, like a glazing bar.
      const [left, right] = [edge(column), edge(column + 0.9)];
      for (let row = 0; row < rows; row += 1) {
        const distance = (step: number): number => near + ((far - near) * step) / rows;
        const [start, end] = [distance(row), distance(row + 0.9)];
        // The last row narrows to 30 % at its far end, for the pointed head of the window.
        const tip = row === rows - 1 ? 0.3 : 1;
        const inward = (at: number): number => middle + (at - middle) * tip;
        glow.face(
          side.pointOn(left, y, start),
          side.pointOn(right, y, start),
          side.pointOn(inward(right), y, end),
          side.pointOn(inward(left), y, end),
        );
      }
    }
  }

  private isCovered(place: Point): boolean {
    const near = WINDOW_WIDTH / 2 + 0.35;
    const [x, , z] = place;
    if (this.room.storey === 0 && this.isNearStairs(place)) return true;
    return this.tall.some(({ low, high }) => {
      // In a room two storeys high this also counts furniture on its balconies.
      const isHere = low[1] >= this.ground - 0.1 && low[1] < this.room.ceiling;
      return isHere && x > low[0] - near && x < high[0] + near && z > low[2] - near && z < high[2] + near;
    });
  }

  private isNearStairs([x, , z]: Point): boolean {
    return this.stairs.some(([x0, z0, x1, z1]) => x > x0 - 1 && x < x1 + 1 && z > z0 - 1 && z < z1 + 1);
  }
}
