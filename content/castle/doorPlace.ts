import type { Matrix4 } from "three";
import { placed } from "../gltf/placed.ts";
import type { Plan } from "./Plan.ts";
import { runsAlongX } from "./Solids.ts";

/** From a door's own space, which looks along z from the middle of its threshold, to the world's. */
export const doorPlace = (plan: Plan, door: Plan["doors"][number]): Matrix4 =>
  placed([door.at[0], plan.storeys[door.storey], door.at[1]], [0, runsAlongX(plan, door) ? 0 : 90, 0]);
