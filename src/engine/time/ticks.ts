import { reportError } from "../base/reportError.ts";
import { matchTimer } from "./matchTimer.ts";
import { matchTweens } from "./matchTweens.ts";
import { realTimer } from "./realTimer.ts";
import { runningTimer } from "./runningTimer.ts";
import { settled } from "./settled.ts";
import { timer } from "./timer.ts";
import { tweens } from "./tweens.ts";

/** "begin" comes first in a tick, then "input"; "animate" comes last. "draw" runs once for each picture. */
export type Phase = "begin" | "input" | "animate" | "draw";

interface Part {
  owner: unknown;
  run: () => void;
}

/** Lengths of successive ticks in ms: 60 of them make exactly a second. */
const LENGTHS = [17, 17, 16];
const TICK = 1000 / 60;
/** A picture may come this much early and still count as a whole tick, in ms. */
const EARLY = 2;
/** After a longer stall the rest of the time is dropped. */
const MOST_AT_ONCE = 5;

const parts: Record<Phase, Part[]> = { begin: [], input: [], animate: [], draw: [] };
let count = 0;
let frameTime = TICK;
let request = 0;
let last = 0;
let owed = 0;

function runPhase(phase: Phase): void {
  for (const part of parts[phase].slice()) {
    try {
      part.run.call(part.owner);
    } catch (error) {
      reportError(part.owner, error);
    }
  }
}

function tick(): void {
  const length = LENGTHS[count++ % LENGTHS.length];
  runPhase("begin");
  runPhase("input");
  runningTimer.advance(length);
  timer.advance(length);
  matchTimer.advance(length);
  tweens.advance();
  matchTweens.advance();
  runningTimer.runLoops();
  timer.runLoops();
  matchTimer.runLoops();
  runPhase("animate");
  runningTimer.runAnswers();
  timer.runAnswers();
  matchTimer.runAnswers();
}

async function frame(time: number): Promise<void> {
  // Whoever stops the ticks, and perhaps starts them again, does so at once; two requests would play at double speed.
  const own = request;
  const goesOn = () => request === own;
  frameTime = last ? time - last : TICK;
  last = time;
  realTimer.advance(frameTime);
  owed += frameTime;
  const due = Math.floor((owed + EARLY) / TICK);
  owed -= due * TICK;
  for (let i = Math.min(due, MOST_AT_ONCE); i > 0 && goesOn(); i--) {
    tick();
    if (i > 1) await settled();
  }
  ticks.draw();
  if (goesOn()) request = requestAnimationFrame(frame);
}

/** Drives the game: by the display, or by hand in tests and tools. */
export const ticks = {
  /** ms between the last two pictures, as they really came */
  get frameTime(): number {
    return frameTime;
  },

  add(phase: Phase, owner: unknown, run: () => void): void {
    parts[phase].push({ owner, run });
  },

  remove(phase: Phase, owner: unknown): void {
    parts[phase] = parts[phase].filter((part) => part.owner !== owner);
  },

  /** The next tick has the length of a first one, so that what begins now always goes the same way. */
  realign(): void {
    count = 0;
  },

  /** Runs whole ticks; after each one all promise continuations have run. */
  async step(n = 1): Promise<void> {
    for (let i = 0; i < n; i++) {
      realTimer.advance(TICK);
      tick();
      await settled();
    }
  },

  /** Runs as many ticks as fit into this many ms. */
  async stepMs(ms: number): Promise<void> {
    await this.step(Math.round(ms / TICK));
  },

  draw(): void {
    runPhase("draw");
  },

  /** Follows the display until `stop`. */
  start(): void {
    if (request) return;
    last = 0;
    request = requestAnimationFrame(frame);
  },

  stop(): void {
    cancelAnimationFrame(request);
    request = 0;
  },
};
