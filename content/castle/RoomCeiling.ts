import { UP } from "../gltf/up.ts";
import type { Area, Plan, Room } from "./Plan.ts";
import { subtract, stairArea } from "./Solids.ts";
import type { Zone } from "./Zone.ts";

/** Height of the beams in metres. */
export const BEAM_HEIGHT = 0.34;
/** Distance between beams in metres. */
const BEAM_DISTANCE = 2.6;
export const BEAM_TINT = "#6a4c38";

/** The ceiling of a room, with openings for stairs. */
export class RoomCeiling {
  /** Positions of the beams along the longer side of the room. `across`: that side runs from west to east. */
  readonly beams: { readonly across: boolean; readonly places: readonly number[] };
  private readonly stairs: readonly Area[];

  constructor(
    private readonly zone: Zone,
    private readonly plan: Plan,
    private readonly room: Room,
    /** Area between the walls. */
    private readonly area: Area,
  ) {
    this.stairs = room.storey === 0 ? plan.stairs.map(stairArea) : [];
    const [x0, z0, x1, z1] = area;
    const across = x1 - x0 <= z1 - z0;
    const [from, to] = across ? [z0, z1] : [x0, x1];
    const count = Math.round((to - from) / BEAM_DISTANCE);
    this.beams = { across, places: Array.from({ length: count - 1 }, (_, i) => from + ((to - from) * (i + 1)) / count) };
  }

  build(): void {
    const { mesh } = this.zone;
    const { ceiling, roof } = this.room;
    const wells = ceiling < this.plan.storeys[1] ? this.stairs : [];
    mesh.surface(roof, "#b0a8a4");
    for (const [x0, z0, x1, z1] of subtract(this.area, wells)) {
      mesh.sheet([x0, ceiling, z0], [1, 0, 0], [0, 0, 1], x1 - x0, z1 - z0, [x0, z0]);
    }
    this.buildWells(wells);
  }

  /** Beams across the shorter side. */
  buildBeams(): void {
    const { mesh } = this.zone;
    const [x0, z0, x1, z1] = this.area;
    const { ceiling, roof } = this.room;
    if (roof !== "planks" && roof !== "plaster") return;
    mesh.surface("planks", BEAM_TINT);
    for (const at of this.beams.places) {
      const beam: Area = this.beams.across ? [x0, at - 0.14, x1, at + 0.14] : [at - 0.14, z0, at + 0.14, z1];
      for (const [a, b, c, d] of subtract(beam, this.stairs)) {
        if (c - a < 0.2 || d - b < 0.2) continue;
        mesh.box([(a + c) / 2, ceiling - BEAM_HEIGHT / 2, (b + d) / 2], [c - a, BEAM_HEIGHT, d - b], "+y");
      }
    }
  }

  /** Sides of the stairwells, from this ceiling to the floor above. */
  private buildWells(wells: readonly Area[]): void {
    const { mesh } = this.zone;
    const { ceiling, walls, area } = this.room;
    const [west, south, east, north] = area;
    const height = this.plan.storeys[1] - ceiling;
    mesh.surface(walls);
    for (const [x0, z0, x1, z1] of wells) {
      if (x0 < west || x1 > east || z0 < south || z1 > north) continue;
      mesh.sheet([x0, ceiling, z0], [1, 0, 0], UP, x1 - x0, height).sheet([x1, ceiling, z1], [-1, 0, 0], UP, x1 - x0, height);
      mesh.sheet([x0, ceiling, z1], [0, 0, -1], UP, z1 - z0, height).sheet([x1, ceiling, z0], [0, 0, 1], UP, z1 - z0, height);
    }
  }
}
