import { UP } from "../gltf/up.ts";
import type { Area, Plan, Room } from "./Plan.ts";
import { cut, stairArea } from "./Solids.ts";
import type { Zone } from "./Zone.ts";

/** Metres that the timber hangs down. */
export const BEAM = 0.34;
const APART = 2.6;
export const WOOD = "#6a4c38";

/** The ceiling of one room, open where stairs pass through. */
export class RoomCeiling {
  /** Where the timber lies, along the longer way of the room. `across`: from west to east. */
  readonly beams: { readonly across: boolean; readonly places: readonly number[] };
  private readonly stairs: readonly Area[];

  constructor(
    private readonly zone: Zone,
    private readonly plan: Plan,
    private readonly room: Room,
    /** Between the walls. */
    private readonly area: Area,
  ) {
    this.stairs = room.storey === 0 ? plan.stairs.map(stairArea) : [];
    const [x0, z0, x1, z1] = area;
    const across = x1 - x0 <= z1 - z0;
    const [from, to] = across ? [z0, z1] : [x0, x1];
    const count = Math.round((to - from) / APART);
    this.beams = { across, places: Array.from({ length: count - 1 }, (_, i) => from + ((to - from) * (i + 1)) / count) };
  }

  build(): void {
    const { mesh } = this.zone;
    const { ceiling, roof } = this.room;
    const wells = ceiling < this.plan.storeys[1] ? this.stairs : [];
    mesh.wear(roof, "#b0a8a4");
    for (const [x0, z0, x1, z1] of cut(this.area, wells)) {
      mesh.sheet([x0, ceiling, z0], [1, 0, 0], [0, 0, 1], x1 - x0, z1 - z0, [x0, z0]);
    }
    this.buildWells(wells);
  }

  /** Timber across the shorter way. */
  buildBeams(): void {
    const { mesh } = this.zone;
    const [x0, z0, x1, z1] = this.area;
    const { ceiling, roof } = this.room;
    if (roof !== "planks" && roof !== "plaster") return;
    mesh.wear("planks", WOOD);
    for (const at of this.beams.places) {
      const beam: Area = this.beams.across ? [x0, at - 0.14, x1, at + 0.14] : [at - 0.14, z0, at + 0.14, z1];
      for (const [a, b, c, d] of cut(beam, this.stairs)) {
        if (c - a < 0.2 || d - b < 0.2) continue;
        mesh.box([(a + c) / 2, ceiling - BEAM / 2, (b + d) / 2], [c - a, BEAM, d - b], "+y");
      }
    }
  }

  /** The sides of stairwells, between this ceiling and the floor above it. */
  private buildWells(wells: readonly Area[]): void {
    const { mesh } = this.zone;
    const { ceiling, walls, area } = this.room;
    const [west, south, east, north] = area;
    const height = this.plan.storeys[1] - ceiling;
    mesh.wear(walls);
    for (const [x0, z0, x1, z1] of wells) {
      if (x0 < west || x1 > east || z0 < south || z1 > north) continue;
      mesh.sheet([x0, ceiling, z0], [1, 0, 0], UP, x1 - x0, height).sheet([x1, ceiling, z1], [-1, 0, 0], UP, x1 - x0, height);
      mesh.sheet([x0, ceiling, z1], [0, 0, -1], UP, z1 - z0, height).sheet([x1, ceiling, z0], [0, 0, 1], UP, z1 - z0, height);
    }
  }
}
