import { matchTimer } from "./matchTimer.ts";
import { TweenQueue } from "./TweenQueue.ts";

/** Tweens that end with the match. */
export const matchTweens = new TweenQueue(matchTimer);
