import { ServerApi } from "../account/server/ServerApi.ts";
import { ServerSession } from "../account/server/ServerSession.ts";
import { timer } from "../engine/time/timer.ts";

/** Interval between two checks, in ms. */
const CHECK_INTERVAL = 30_000;
/** Age of the last answer from which on the server is asked, in ms. */
const MAX_AGE = 240_000;

/** Keeps the server's time up to date. Each of its answers contains it. */
export const serverClock = {
  start(): void {
    timer.loop(CHECK_INTERVAL, serverClock, serverClock.checkServerTime);
  },

  checkServerTime(): void {
    const session = ServerSession.instance;
    const age = Math.abs(session.predictTimestamp() - session.serveTimestamp);
    if (age >= MAX_AGE) ServerApi.pingServerTime();
  },
};
