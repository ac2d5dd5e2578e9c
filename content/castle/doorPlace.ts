import type { Matrix4 } from "three";
import { placed } from "../gltf/placed.ts";
import type { Plan } from "./Plan.ts";
import { runsAlongX } from "./Solids.ts";

/** Transform of a door. Its origin is the middle of the threshold, and the way through it runs along z. */
export const doorPlace = (plan: Plan, door: Plan["doors"][number]): Matrix4 =>
  placed([door.at[0], plan.storeys[door.storey], door.at[1]], [0, runsAlongX(plan, door) ? 0 : 90, 0]);
