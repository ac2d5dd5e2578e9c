import { buildDoor } from "./buildDoor.ts";
import { buildBalconies, buildCanopy, buildGate, buildRibs, buildRose, buildRunner } from "./hall.ts";
import { type Plan, type Room, roomAt } from "./Plan.ts";
import { RoomShell } from "./RoomShell.ts";
import type { Solids } from "./Solids.ts";
import { buildRailings, buildStairs } from "./stairsAndRails.ts";
import { Zone } from "./Zone.ts";

/** Metres towards the north, between the doors. */
const RIBS = { hall: [1.5, 6.45, 11.4, 16.35, 21.3, 26.25, 31.2, 36.15, 40.9, 45.1], chapel: [19.3, 23.9, 27.9] };

const holds = ({ area: [x0, z0, x1, z1] }: Pick<Room, "area">, x: number, z: number): boolean => x >= x0 && x <= x1 && z >= z0 && z <= z1;

/** The castle as it is seen, room by room. */
export function buildZones(plan: Plan, solids: Solids): Zone[] {
  const roomOf = (name: string): Room => {
    const room = plan.rooms.find((one) => one.name === name);
    if (!room) throw new Error(`The plan has no room ${name}`);
    return room;
  };
  const zones = new Map(plan.rooms.map((room) => [room.name, new Zone(room.name, room.area)]));
  const zoneOf = (name: string): Zone => {
    const zone = zones.get(name);
    if (!zone) throw new Error(`The plan has no room ${name}`);
    return zone;
  };
  const zoneAt = (x: number, z: number, storey: 0 | 1): Zone => {
    const room = roomAt(plan, x, z, storey);
    if (!room) throw new Error(`Nothing stands at ${x}, ${z}`);
    return zoneOf(room.name);
  };

  for (const room of plan.rooms) new RoomShell(zoneOf(room.name), room, solids).build();
  for (const {
    room: name,
    area: [x0, z0, x1, z1],
    y,
  } of solids.floors()) {
    const { mesh } = zoneOf(name);
    const room = roomOf(name);
    mesh.step = 1;
    mesh.wear(plan.storeys[room.storey] === y ? room.floor : "planks", "#c8c0c0");
    mesh.sheet([x0, y, z1], [1, 0, 0], [0, 0, -1], x1 - x0, z1 - z0, [x0, -z1]);
    mesh.step = 2;
  }
  for (const door of plan.doors) buildDoor(zoneAt(door.at[0], door.at[1], door.storey), plan, door);
  for (const stairs of plan.stairs) buildStairs(zoneAt(stairs.foot[0], stairs.foot[1], 0).mesh, stairs, plan.storeys);
  for (const room of plan.rooms) {
    if (room.storey === 1 || room.ceiling > plan.storeys[1]) buildRailings(zoneOf(room.name).mesh, solids, (x, z) => holds(room, x, z));
  }
  for (const {
    kind,
    storey,
    at: [x, z],
    turn,
    above,
  } of plan.furniture)
    zoneAt(x, z, storey).furnish(kind, [x, plan.storeys[storey] + above, z], turn);
  for (const {
    kind,
    storey,
    at: [x, z],
  } of plan.hidePoints)
    zoneAt(x, z, storey).furnish(kind, [x, plan.storeys[storey], z], 0);

  const hall = zoneOf("hall");
  const { area } = roomOf("hall");
  const [, south, , north] = area;
  buildBalconies(hall, plan);
  buildGate(hall, south + 0.3);
  buildRose(hall, [0, 10.2, north - 0.3], 2.7);
  buildRunner(hall, 0.4, 26.5);
  buildCanopy(
    hall,
    plan.furniture.filter(({ kind }) => kind === "pillar").map(({ at }) => at),
  );
  buildRibs(hall, plan, area, RIBS.hall, 9, 13.7);
  buildRibs(zoneOf("chapel"), plan, roomOf("chapel").area, RIBS.chapel, 6.5, 11.2);
  // The roof of the chapel is broken, and the moon looks in.
  zoneOf("chapel").lamp([-15, 10.8, 24], "#93acf0", 9, 16, [0, -1, 0]);
  return [...zones.values()];
}
