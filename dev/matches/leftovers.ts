import { GlobalEvents } from "../../src/core/GlobalEvents.ts";
import { pool } from "../../src/engine/base/pool.ts";
import { matchTimer } from "../../src/engine/time/matchTimer.ts";
import { matchTweens } from "../../src/engine/time/matchTweens.ts";
import { timer } from "../../src/engine/time/timer.ts";
import { tweens } from "../../src/engine/time/tweens.ts";

type Counts = Record<string, number>;

/** Pooled types that a match needn't return: the next match replaces them, or the garbage collector takes them. */
const KEPT_TYPES = new Set(["PlayerIconInfo", "BuffRecord", "BackpackSlot"]);

/** Counts all resources that a match has to release. */
export function countEverything(): Counts {
  const lent = [...pool.lent].filter(([key]) => !KEPT_TYPES.has(key));
  return {
    "waits of the match": matchTimer.pending,
    "tweens of the match": matchTweens.count,
    "waits of the game": timer.pending,
    "tweens of the game": tweens.count,
    listeners: GlobalEvents.instance.listenerCount,
    ...Object.fromEntries(lent.map(([key, count]) => [`pooled ${key}`, count])),
  };
}

/** Lists the resources that grew between two counts, such as "3 listeners". */
export function leftovers(before: Counts, after: Counts): string[] {
  return Object.entries(after)
    .map(([name, count]) => ({ name, more: count - (before[name] ?? 0) }))
    .filter(({ more }) => more > 0)
    .map(({ name, more }) => `${more} ${name}`);
}
