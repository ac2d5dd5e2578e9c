import { matchTimer } from "./matchTimer.ts";
import { TweenQueue } from "./TweenQueue.ts";

/** Tweens of the current match. */
export const matchTweens = new TweenQueue(matchTimer);
