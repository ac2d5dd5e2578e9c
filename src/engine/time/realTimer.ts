import { TimerQueue } from "./TimerQueue.ts";

/** Timer in real time, which also runs while the page is hidden or the device is too slow. */
export const realTimer = new TimerQueue();
