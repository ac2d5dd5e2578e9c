/*
 * Builds a single room outside the castle's plan: `look` overrides the defaults, the shell is
 * built against solids derived from this room and its furniture, and then floor and furniture are
 * added.
 */
import type { Area, Room } from "../../../castle/Plan.ts";
import { type FurniturePlace, planOfRoom } from "../../../castle/planOfRoom.ts";
import { RoomShell } from "../../../castle/RoomShell.ts";
import { Solids } from "../../../castle/Solids.ts";
import { Zone } from "../../../castle/Zone.ts";

/** A new room with floor and furniture, in the style of the castle's rooms. */
export function furnishedRoom(look: Partial<Room> & { area: Area }, furniture: readonly FurniturePlace[]): Zone {
  const room: Room = {
    name: "room",
    storey: 0,
    ceiling: 4.6,
    floor: "slabs",
    walls: "ashlar",
    roof: "planks",
    windows: false,
    mist: false,
    ...look,
  };
  const zone = new Zone(room.name);
  new RoomShell(zone, room, new Solids(planOfRoom(room, furniture))).build();
  const [x0, z0, x1, z1] = room.area;
  // Running along +x and then -z makes the floor face up; the offset ties its texture to the
  // room's coordinates.
  zone.mesh.surface(room.floor, "#c8c0c0").sheet([x0, 0, z1], [1, 0, 0], [0, 0, -1], x1 - x0, z1 - z0, [x0, -z1]);
  for (const [kind, x, z, turn, above = 0] of furniture) zone.furnish(kind, [x, above, z], turn);
  return zone;
}
