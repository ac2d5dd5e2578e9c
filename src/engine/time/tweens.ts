import { timer } from "./timer.ts";
import { TweenQueue } from "./TweenQueue.ts";

/** Tweens on the game's timer. */
export const tweens = new TweenQueue(timer);
