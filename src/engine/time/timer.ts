import { TimerQueue } from "./TimerQueue.ts";

/** The game's timer: it stands still while the game is paused. */
export const timer = new TimerQueue();
