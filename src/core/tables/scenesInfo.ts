import * as v from "valibot";
import { eulerAngles, position, quaternion } from "./fields.ts";

const placed = { position, rotation: quaternion };

const hidePoint = v.strictObject({
  ...placed,
  Range: v.strictObject({ ...placed, radius: v.number() }),
  /** Camera while hiding here. */
  Camera: v.strictObject(placed),
});

/** Hide points by name, such as "Dot_802". Matches use their order as numbers. */
const hidePoints = v.record(v.pipe(v.string(), v.regex(/^Dot_\d+$/)), hidePoint);

const machinePoint = v.strictObject({
  ...placed,
  /** Area from which hiders reach the machine. `position` is only used in the tutorial. */
  Range: v.strictObject({ position: v.optional(position), radius: v.number() }),
});

/** Possible places of machines, by room number. */
const machineRooms = v.record(v.pipe(v.string(), v.digits()), v.pipe(v.array(machinePoint), v.minLength(1)));

const escapeDoor = v.strictObject({
  Door: v.strictObject({ ...placed, Range: v.strictObject({ radius: v.number() }) }),
});

const bornRange = v.strictObject({ ...placed, radius: v.number() });

const patrol = v.strictObject({
  BornPoint: v.pipe(v.array(v.strictObject({ position, rotation: eulerAngles })), v.minLength(1)),
  /** The first entry of `nextPoint` is the index of the next point. Without one, or with 0, it is point 1. */
  PathPoint: v.pipe(
    v.array(v.strictObject({ position, nextPoint: v.array(v.pipe(v.number(), v.integer(), v.minValue(0))) })),
    v.minLength(2),
  ),
});

/** Points of the maps: "0_" for the tutorial, "5_" for matches. */
export const scenesInfo = v.strictObject({
  "0_HidePoint": hidePoints,
  "5_HidePoint": hidePoints,
  "0_StatuePoint": machineRooms,
  "5_StatuePoint": machineRooms,
  /** Places that computer hiders mistake for machines from afar. */
  "5_AdditionalStatuePoint": v.array(v.strictObject({ position })),
  "0_EscapeDoor": escapeDoor,
  "5_EscapeDoor": escapeDoor,
  "0_RoleBornRange": bornRange,
  "5_RoleBornRange": bornRange,
  "0_PatrolPointBoss": patrol,
  "0_PatrolPointSmall_1": patrol,
  "5_PatrolPointBoss_1": patrol,
  "5_PatrolPointBoss_2": patrol,
  "5_PatrolPointSmall_1": patrol,
});

export type ScenesInfo = v.InferOutput<typeof scenesInfo>;
export type HidePointRow = v.InferOutput<typeof hidePoint>;
export type MachinePointRow = v.InferOutput<typeof machinePoint>;
export type PatrolRow = v.InferOutput<typeof patrol>;
