/*
 * Turns the plan into one zone of meshes and lamps for each room, followed by one for the porch.
 * All zones of rooms are made empty at the start, and each later step looks up the zone it needs
 * by name or position and adds to it. Shells, floors, doors, stairs and furniture come first. The
 * hall has to come after the furniture, because it dims lamps that are already in its zone.
 */
import { Vector3 } from "three";
import { buildDoor } from "./buildDoor.ts";
import { CHANDELIER_RANGE } from "./furniture/lights.ts";
import { buildBalconies, buildCanopy, buildClerestory, buildGate, buildRibs, buildRose, buildRunner } from "./hall.ts";
import { buildPorch } from "./porch.ts";
import { type Plan, type Room, roomAt } from "./Plan.ts";
import { RIBS } from "./ribs.ts";
import { RoomShell } from "./RoomShell.ts";
import type { Solids } from "./Solids.ts";
import { buildLanding, buildParapet, buildRailing, buildStairs, postTops } from "./stairsAndRails.ts";
import { Zone } from "./Zone.ts";

/** Distance from the middle of the hall to its aisles, in metres. */
const AISLE_START = 5.6;

/**
 * Borders count as inside on all four sides, so a point on the line between two rooms is in both.
 */
const contains = ({ area: [x0, z0, x1, z1] }: Pick<Room, "area">, x: number, z: number): boolean => x >= x0 && x <= x1 && z >= z0 && z <= z1;

/** Finds rooms and their zones by name or position, and throws if the plan has none. */
class ZoneFinder {
  /**
   * Keyed by the room's name, which must therefore be unique: two rooms of one name would share a
   * zone.
   */
  readonly zones: ReadonlyMap<string, Zone>;

  constructor(private readonly plan: Plan) {
    this.zones = new Map(plan.rooms.map((room) => [room.name, new Zone(room.name, room.area)]));
  }

  room(name: string): Room {
    const room = this.plan.rooms.find((other) => other.name === name);
    if (!room) throw new Error(`The plan has no room ${name}`);
    return room;
  }

  zone(name: string): Zone {
    const zone = this.zones.get(name);
    if (!zone) throw new Error(`The plan has no room ${name}`);
    return zone;
  }

  roomAt([x, z]: readonly [number, number], storey: 0 | 1): Room {
    const room = roomAt(this.plan, x, z, storey);
    if (!room) throw new Error(`The plan has no room at ${x}, ${z}`);
    return room;
  }

  /**
   * Goes through the room's name, so it throws if no room is there.
   */
  at(place: readonly [number, number], storey: 0 | 1): Zone {
    return this.zone(this.roomAt(place, storey).name);
  }
}

/**
 * Each rectangle of floor goes to the room it names. One at the height of the room's storey gets
 * the room's own floor, and one at another height counts as a balcony.
 */
function buildFloors(find: ZoneFinder, { storeys }: Plan, solids: Solids): void {
  for (const { room: name, area: [x0, z0, x1, z1], y } of solids.floors()) {
    const { mesh } = find.zone(name);
    const { storey, floor } = find.room(name);
    mesh.step = 1;
    // Balconies are of wood.
    mesh.surface(storeys[storey] === y ? floor : "planks", "#c8c0c0");
    // Starts at the greatest z and runs towards -z, since x cross -z points up and the floor has
    // to face up.
    mesh.sheet([x0, y, z1], [1, 0, 0], [0, 0, -1], x1 - x0, z1 - z0, [x0, -z1]);
    mesh.step = 2;
  }
}

function buildStairways(find: ZoneFinder, plan: Plan, solids: Solids): void {
  for (const stairs of plan.stairs) {
    // The whole flight and its parapets belong to the room at the foot, though the stairs end a
    // storey higher.
    const zone = find.at(stairs.foot, 0);
    buildStairs(zone.mesh, stairs, plan.storeys);
    for (const side of [-1, 1] as const) zone.addPiece(() => buildParapet(zone.mesh, stairs, plan.storeys, side));
    for (const { storey, at } of postTops(stairs, plan.storeys)) find.at([at[0], at[2]], storey).furnish("postFire", at, 0);
    // Stairs run along z. A foot at z 10 and a top at z 16 give 1, so the lower landing extends
    // towards -z and the upper one towards +z, both away from the steps.
    const way = Math.sign(stairs.top[1] - stairs.foot[1]);
    for (const [storey, [x, z], out] of [[0, stairs.foot, -way], [1, stairs.top, way]] as const) {
      // Looked up for each end, as the rooms there differ in width. With stairs 2 m wide and 1.5 m
      // from the west border, side -1 is left out.
      const { area: [west, , east] } = find.roomAt([x, z], storey);
      // Side stairs run along a wall.
      const sides = [-1, 1].filter((side) => (side < 0 ? x - west : east - x) > stairs.width);
      buildLanding(find.at([x, z], storey).mesh, stairs, [plan.storeys[storey], z], out, sides);
    }
  }
  for (const room of plan.rooms) {
    // The test below ignores height, so without this a low room would also get the railings of the
    // floor above it.
    if (room.storey === 0 && room.ceiling <= plan.storeys[1]) continue;
    const zone = find.zone(room.name);
    for (const railing of solids.railings()) {
      const { low, high } = railing;
      // The middle of the railing decides, so one that reaches into a neighbouring room is still
      // built whole.
      if (contains(room, (low[0] + high[0]) / 2, (low[2] + high[2]) / 2)) zone.addPiece(() => buildRailing(zone.mesh, railing));
    }
  }
}

function furnish(find: ZoneFinder, { furniture, hidePoints, storeys }: Plan): void {
  // `above` counts from the floor of the storey, not from the ground.
  for (const { kind, storey, at, turn, above } of furniture) find.at(at, storey).furnish(kind, [at[0], storeys[storey] + above, at[1]], turn);
  for (const { kind, storey, at } of hidePoints) find.at(at, storey).furnish(kind, [at[0], storeys[storey], at[1]], 0);
}

function buildHall(hall: Zone, { area }: Room, plan: Plan): void {
  const north = area[3];
  const pillars = plan.furniture.filter(({ kind }) => kind === "pillar");
  buildBalconies(hall, plan);
  buildGate(hall);
  buildRose(hall, [0, 10.2, north - 0.3], 2.7);
  // Up to the carpet before the stairs.
  buildRunner(hall, 0.4, 23.75);
  buildCanopy(hall, pillars.map(({ at }) => at));
  buildRibs(hall, plan, area, RIBS.hall);
  // Golden light of the grail on the carpet and the pillars.
  const [x, z] = plan.portal.at;
  hall.lamp([x, 3.2, z], "#ffb04a", 3.4, 8);
  buildClerestory(hall, area);
  // Dust in the light of the grail and of the moon.
  hall.airLights.push({ from: [x, 4.3, z], to: [x, 0.3, z], radius: 1.7, colour: "#3a2608" });
  hall.airLights.push({ from: [x, 10, north - 1], to: [x, 3.4, north - 17], radius: 2.4, colour: "#1c2748" });
  // The ends and aisles of the large hall stay dark.
  hall.gloom = 0.55;
  // Runs once, after the last lamp is added, as it multiplies the colours in place and a second
  // run would darken them again.
  for (const lamp of hall.lamps) {
    // Chandeliers are known by their range alone. They come first, so that one over an aisle isn't
    // dimmed twice. Of the others, a lamp 6 m from the portal's x drops to 0.45, and one at 5 m
    // keeps its colour.
    if (lamp.range === CHANDELIER_RANGE) {
      lamp.facing = new Vector3(0, -1, 0);
      lamp.colour.multiplyScalar(0.6);
    } else if (Math.abs(lamp.at.x - x) > AISLE_START) lamp.colour.multiplyScalar(0.45);
  }
}

function buildChapel(chapel: Zone, { area }: Room, plan: Plan): void {
  buildRibs(chapel, plan, area, RIBS.chapel);
  // Moonlight through the broken roof.
  chapel.lamp([-15, 10.8, 24], "#93acf0", 9, 16, [0, -1, 0]);
}

/** Builds the visible castle room by room. */
export function buildZones(plan: Plan, solids: Solids): Zone[] {
  const find = new ZoneFinder(plan);
  for (const room of plan.rooms) new RoomShell(find.zone(room.name), room, solids).build();
  buildFloors(find, plan, solids);
  // A door is built once, in the zone of the room found at its threshold.
  for (const door of plan.doors) buildDoor(find.at(door.at, door.storey), plan, door);
  buildStairways(find, plan, solids);
  furnish(find, plan);
  buildHall(find.zone("hall"), find.room("hall"), plan);
  buildChapel(find.zone("chapel"), find.room("chapel"), plan);
  // The map keeps the order in which rooms were added, so zones follow the order of the plan.
  return [...find.zones.values(), buildPorch()];
}
