import type { Matrix4 } from "three";
import { placed } from "../gltf/placed.ts";
import { doorPlace } from "./doorPlace.ts";
import { leafPlace } from "./leafPlace.ts";
import type { Plan } from "./Plan.ts";
import { DOOR_HEIGHT } from "./Solids.ts";

/** Degrees between it and the wall that it rests at: the camera must find no room behind it. */
const AJAR = 4;
/** Metres from the opening to its hinge: the frame stays free. */
const BESIDE = 0.26;

/** The leaf of a door that stands open. `hung`: where its hinge is, from which it reaches along x. Undefined if it is lost. */
export function openLeaf(plan: Plan, door: Plan["doors"][number]): { hung: Matrix4; width: number; height: number } | undefined {
  const leaf = leafPlace(plan, door);
  if (!leaf) return undefined;
  const { hinge, side } = leaf;
  const turn = hinge < 0 ? 180 - AJAR : AJAR;
  const hung = placed([hinge * (door.width / 2 + BESIDE), 0, side * (plan.wallThickness / 2 + 0.1)], [0, -side * turn, 0]);
  return { hung: doorPlace(plan, door).multiply(hung), width: door.width * 0.95 - BESIDE, height: DOOR_HEIGHT * 0.97 };
}
