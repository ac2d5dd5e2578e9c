import { skillRows } from "../../skillRows.ts";
import type { ClipPlan } from "../motion/ClipPlan.ts";
import { lunge } from "./lunge.ts";

/** Ticks after which any leap ends, and ticks in a second. */
const LONGEST_LEAP = 76;
const TICKS = 60;

/** Clips of who strikes by this skill, and its blow on the run, if it leaps. `size` is against the shared skeleton. */
export function withLunge(clips: readonly ClipPlan[], skill: number, size = 1): readonly ClipPlan[] {
  const blow = clips.find(({ name }) => name === "attack1");
  if (!blow) return clips;
  const { skillSlidingDistance: way, skillSlidingTime: time } = skillRows[skill];
  return way ? [...clips, lunge(blow, (way / time) * (TICKS / size), Math.min(LONGEST_LEAP, time) / TICKS)] : clips;
}
