import { timer } from "./timer.ts";
import { TimerQueue } from "./TimerQueue.ts";

/** The timer of a single match: it begins at 0 with the match, and what still waits at its end never comes. */
export const matchTimer = new TimerQueue(timer);
