import { readFile } from "node:fs/promises";
import * as v from "valibot";
import { SURFACES, type SurfaceName } from "./surfaces/surfaces.ts";

const spot = v.tuple([v.number(), v.number()]);
const area = v.tuple([v.number(), v.number(), v.number(), v.number()]);
const storey = v.picklist([0, 1]);
const place = { storey, at: spot };
const surface = v.picklist(Object.keys(SURFACES) as SurfaceName[]);

const planSchema = v.strictObject({
  wallThickness: v.number(),
  /** Height of each floor in metres. */
  storeys: v.tuple([v.number(), v.number()]),
  /** `area`: west, south, east and north end (x, z, x, z), at the middle of the walls. */
  rooms: v.array(
    v.strictObject({
      name: v.string(),
      storey,
      area,
      ceiling: v.number(),
      floor: surface,
      walls: surface,
      roof: surface,
      /** Surface of the lower part of the walls. */
      panels: v.optional(surface),
      /** Windows in the outer walls, where no furniture stands. */
      windows: v.optional(v.boolean(), false),
      /** Fog over the floor. */
      mist: v.optional(v.boolean(), false),
    }),
  ),
  /** Upper floors inside a room that is two storeys high. */
  balconies: v.array(v.strictObject({ name: v.string(), room: v.string(), area })),
  stairs: v.array(v.strictObject({ name: v.string(), foot: spot, top: spot, width: v.number() })),
  railings: v.array(v.strictObject({ storey, from: spot, to: spot })),
  doors: v.array(v.strictObject({ ...place, width: v.number() })),
  /** `turn`: degrees; at 0 the front faces south (smaller z). `above`: metres above the floor. */
  furniture: v.array(v.strictObject({ kind: v.string(), ...place, turn: v.optional(v.number(), 0), above: v.optional(v.number(), 0) })),
  /** Hide points open towards the south. */
  hidePoints: v.array(
    v.strictObject({ name: v.string(), kind: v.picklist(["wardrobe", "curtain"]), ...place, tutorial: v.optional(v.boolean(), false) }),
  ),
  machines: v.array(v.strictObject({ room: v.number(), ...place, tutorial: v.optional(v.boolean(), false) })),
  decoys: v.array(v.strictObject(place)),
  /** `height`: metres from the floor to the foot of the floating grail. */
  portal: v.strictObject({ at: spot, radius: v.number(), height: v.number() }),
  births: v.strictObject({ at: spot, radius: v.number() }),
  patrols: v.record(
    v.string(),
    v.strictObject({
      born: v.array(v.strictObject({ ...place, turn: v.number() })),
      path: v.array(v.strictObject({ ...place, next: v.array(v.number()) })),
    }),
  ),
});

/** The design of the castle: rooms, openings, furniture and all points of the game. */
export type Plan = v.InferOutput<typeof planSchema>;

/** West, south, east, north. */
export type Area = Plan["rooms"][number]["area"];
export type Room = Plan["rooms"][number];
export type Stairs = Plan["stairs"][number];

export async function readPlan(): Promise<Plan> {
  return v.parse(planSchema, JSON.parse(await readFile(new URL("plan.json", import.meta.url), "utf8")));
}

/** The room at a position. A room that is two storeys high includes its balconies. */
export function roomAt({ rooms }: Plan, x: number, z: number, storey: 0 | 1): Room | undefined {
  const here = rooms.filter(({ area: [x0, z0, x1, z1] }) => x >= x0 && x <= x1 && z >= z0 && z <= z1);
  return here.find((room) => room.storey === storey) ?? here[0];
}
