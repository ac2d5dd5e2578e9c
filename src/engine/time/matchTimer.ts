import { timer } from "./timer.ts";
import { TimerQueue } from "./TimerQueue.ts";

/** Timer of the current match. It starts at 0 and is cleared at the end. */
export const matchTimer = new TimerQueue(timer);
