import { TimerQueue } from "./TimerQueue.ts";

/** Keeps true time: `runningTimer` falls behind on slow devices and stands still while the page is hidden. */
export const realTimer = new TimerQueue();
