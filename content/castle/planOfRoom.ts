/*
 * Wraps one room and its furniture in an otherwise empty plan, so that code which takes a whole
 * castle plan can work on that room alone.
 */
import type { Plan, Room } from "./Plan.ts";

export type FurniturePlace = readonly [kind: string, x: number, z: number, turn: number, above?: number];

/** A plan with a single furnished room. */
export function planOfRoom(room: Room, furniture: readonly FurniturePlace[]): Plan {
  // Furniture goes on storey 0, so the room should be there too.
  return {
    wallThickness: 0.6,
    storeys: [0, 99],
    rooms: [room],
    balconies: [],
    stairs: [],
    railings: [],
    doors: [],
    furniture: furniture.map(([kind, x, z, turn, above = 0]) => ({ kind, storey: 0, at: [x, z], turn, above })),
    hidePoints: [],
    machines: [],
    decoys: [],
    portal: { at: [0, 0], radius: 0, height: 0 },
    births: { at: [0, 0], radius: 0 },
    patrols: {},
  };
}
