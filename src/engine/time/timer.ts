import { TimerQueue } from "./TimerQueue.ts";

/** The game's timer. It stops while the game is paused. */
export const timer = new TimerQueue();
