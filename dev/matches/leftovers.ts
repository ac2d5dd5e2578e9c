import { GlobalEvents } from "../../src/core/GlobalEvents.ts";
import { pool } from "../../src/engine/base/pool.ts";
import { matchTimer } from "../../src/engine/time/matchTimer.ts";
import { matchTweens } from "../../src/engine/time/matchTweens.ts";
import { timer } from "../../src/engine/time/timer.ts";
import { tweens } from "../../src/engine/time/tweens.ts";

type Counts = Record<string, number>;

/** Who took part is known until the next match; nobody gives records of blows, or places in the backpack, back. */
const KEPT = new Set(["PlayerIconInfo", "BuffRecord", "BackpackSlot"]);

/** What a match may take, and has to give back. */
export function countEverything(): Counts {
  const lent = [...pool.lent].filter(([key]) => !KEPT.has(key));
  return {
    "waits of the match": matchTimer.pending,
    "tweens of the match": matchTweens.count,
    "waits of the game": timer.pending,
    "tweens of the game": tweens.count,
    listeners: GlobalEvents.instance.listenerCount,
    ...Object.fromEntries(lent.map(([key, count]) => [`pooled ${key}`, count])),
  };
}

/** Such as "3 listeners". */
export function leftovers(before: Counts, after: Counts): string[] {
  return Object.entries(after)
    .map(([name, count]) => ({ name, more: count - (before[name] ?? 0) }))
    .filter(({ more }) => more > 0)
    .map(({ name, more }) => `${more} ${name}`);
}
