/*
 * Turns a castle plan into the table of points that the game reads, under keys that begin with 0_
 * or 5_. Small converters build positions and rotations from the plan's entries, and the returned
 * object sorts their results under the keys. The hide and statue points under 0_ are those marked
 * as tutorial, and they appear under 5_ as well, while the escape door and the birth range are the
 * same objects under both.
 */
import type { ScenesInfo } from "../../src/core/tables/scenesInfo.ts";
import type { Plan } from "./Plan.ts";

type Quaternion = [number, number, number, number];
type Place = { storey: 0 | 1; at: readonly [number, number] };

const NO_ROTATION: Quaternion = [0, 0, 0, 1];
/**
 * In the order x, y, z, w, half a turn about the vertical axis: sin 90° = 1 for y, cos 90° = 0 for
 * w.
 */
const HALF_TURN: Quaternion = [0, 1, 0, 0];
/** Height of a hide point's entry above the floor, in metres. */
const ENTRY_HEIGHT = 1;
/** Position of a hidden player's camera relative to the hide point, in metres. */
const CAMERA_OFFSET = { height: 1.45, forward: 0.35 };
const MACHINE_RANGE = 1.5;

/** All points of the map, in the form of the game's table. */
export function mapPoints(plan: Plan): ScenesInfo {
  // The plan stores only x and z, so the height is the storey's floor plus `above`: a floor at 4.2
  // and an entry at 1 give 5.2.
  const at = ({ storey, at: [x, z] }: Place, above = 0): [number, number, number] => [x, round(plan.storeys[storey] + above), z];

  const hidePoint = (point: Plan["hidePoints"][number]) => ({
    position: at(point, ENTRY_HEIGHT),
    rotation: NO_ROTATION,
    Range: { position: at(point, ENTRY_HEIGHT), rotation: NO_ROTATION, radius: 1 },
    // The game turns this camera by 180 degrees, so that it looks south, out of the opening.
    Camera: {
      position: at({ ...point, at: [point.at[0], round(point.at[1] - CAMERA_OFFSET.forward)] }, CAMERA_OFFSET.height),
      rotation: HALF_TURN,
    },
  });
  // Names serve as keys, so of two points with the same name only the later one would remain.
  const hidePoints = (points: Plan["hidePoints"]) => Object.fromEntries(points.map((point) => [point.name, hidePoint(point)]));

  const machine = (point: Place) => ({ position: at(point), rotation: NO_ROTATION, Range: { position: at(point), radius: MACHINE_RANGE } });
  const rooms: Record<string, ReturnType<typeof machine>[]> = {};
  for (const point of plan.machines) (rooms[point.room] ??= []).push(machine(point));

  const [doorX, doorZ] = plan.portal.at;
  const door = {
    Door: { position: [doorX, 0, doorZ] as [number, number, number], rotation: NO_ROTATION, Range: { radius: plan.portal.radius } },
  };
  const births = {
    position: [plan.births.at[0], 0, plan.births.at[1]] as [number, number, number],
    rotation: NO_ROTATION,
    radius: plan.births.radius,
  };

  // Throws for a missing route, so a plan without one of the five patrols below gives no table at
  // all. Born points carry three angles here instead of a quaternion.
  const patrol = (name: string) => {
    const route = plan.patrols[name];
    if (!route) throw new Error(`The plan has no patrol ${name}`);
    return {
      BornPoint: route.born.map((born) => ({ position: at(born), rotation: [0, born.turn, 0] as [number, number, number] })),
      PathPoint: route.path.map((point) => ({ position: at(point), nextPoint: point.next })),
    };
  };

  return {
    "0_HidePoint": hidePoints(plan.hidePoints.filter(({ tutorial }) => tutorial)),
    "5_HidePoint": hidePoints(plan.hidePoints),
    "0_StatuePoint": { 1: plan.machines.filter(({ tutorial }) => tutorial).map(machine) },
    "5_StatuePoint": rooms,
    "5_AdditionalStatuePoint": plan.decoys.map((point) => ({ position: at(point) })),
    "0_EscapeDoor": door,
    "5_EscapeDoor": door,
    "0_RoleBornRange": births,
    "5_RoleBornRange": births,
    "0_PatrolPointBoss": patrol("0_PatrolPointBoss"),
    "0_PatrolPointSmall_1": patrol("0_PatrolPointSmall_1"),
    "5_PatrolPointBoss_1": patrol("5_PatrolPointBoss_1"),
    "5_PatrolPointBoss_2": patrol("5_PatrolPointBoss_2"),
    "5_PatrolPointSmall_1": patrol("5_PatrolPointSmall_1"),
  };
}

/**
 * Rounds to thousandths, which drops floating-point noise: 0.30000000000000004 becomes 0.3.
 */
const round = (value: number): number => Math.round(value * 1000) / 1000;
