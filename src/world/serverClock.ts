import { ServerApi } from "../account/server/ServerApi.ts";
import { ServerSession } from "../account/server/ServerSession.ts";
import { timer } from "../engine/time/timer.ts";

/** ms between two looks at the server's clock, and the age of its last answer at which it is asked again. */
const CHECK = 30_000;
const MOST_AGE = 240_000;

/** Every answer of the server brings its time along; after a long silence it is asked. */
export const serverClock = {
  start(): void {
    timer.loop(CHECK, serverClock, serverClock.checkServerTime);
  },

  checkServerTime(): void {
    const session = ServerSession.instance;
    const age = Math.abs(session.predictTimestamp() - session.serveTimestamp);
    if (age >= MOST_AGE) ServerApi.pingServerTime();
  },
};
