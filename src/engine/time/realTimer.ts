import { TimerQueue } from "./TimerQueue.ts";

/**
 * Timer in real time. Unlike the others it counts the time that a slow device drops. It runs with the pictures: on a
 * hidden page it stands still, and catches up afterwards.
 */
export const realTimer = new TimerQueue();
