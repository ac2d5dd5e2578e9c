import { skillRows } from "../../skillRows.ts";
import type { ClipPlan } from "../motion/ClipPlan.ts";
import { lunge } from "./lunge.ts";

/** Longest leap, in ticks. */
const MAX_LEAP_TICKS = 76;
/** Ticks in a second. */
const TICK_RATE = 60;

/** Adds the blow on the run to the clips of an attacker whose skill leaps. `size`: scale of the shared skeleton. */
export function withLunge(clips: readonly ClipPlan[], skill: number, size = 1): readonly ClipPlan[] {
  const blow = clips.find(({ name }) => name === "attack1");
  if (!blow) return clips;
  const { skillSlidingDistance: way, skillSlidingTime: time } = skillRows[skill];
  return way ? [...clips, lunge(blow, (way / time) * (TICK_RATE / size), Math.min(MAX_LEAP_TICKS, time) / TICK_RATE)] : clips;
}
