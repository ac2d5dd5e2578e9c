import { timer } from "./timer.ts";
import { TweenQueue } from "./TweenQueue.ts";

/** Moves numbers of any object over time, on the game's timer. */
export const tweens = new TweenQueue(timer);
