import { TimerQueue } from "./TimerQueue.ts";

/** Timer that continues while the game is paused. */
export const runningTimer = new TimerQueue();
