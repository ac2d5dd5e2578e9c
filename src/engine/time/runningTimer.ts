import { TimerQueue } from "./TimerQueue.ts";

/** For what goes on while the game is paused, such as the end of a notice that paused it. */
export const runningTimer = new TimerQueue();
