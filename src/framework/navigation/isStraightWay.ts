import type { Vector3 } from "../../engine/space/Vector3.ts";
import { NavMgr } from "./NavMgr.ts";

/** Metres from a place at which it counts as reached. */
const THERE = 0.5;

/** Whether who runs straight on gets there. */
export const isStraightWay = (from: Vector3, to: Vector3): boolean => (NavMgr.instance.step(from, to) ?? from).distanceTo(to) < THERE;
