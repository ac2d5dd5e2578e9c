import { reportError } from "../base/reportError.ts";
import { matchTimer } from "./matchTimer.ts";
import { matchTweens } from "./matchTweens.ts";
import { realTimer } from "./realTimer.ts";
import { runningTimer } from "./runningTimer.ts";
import { settled } from "./settled.ts";
import { timer } from "./timer.ts";
import { tweens } from "./tweens.ts";

/** "begin", then "input" start a tick, "animate" ends it. "draw" runs once per frame. */
export type Phase = "begin" | "input" | "animate" | "draw";

interface Part {
  owner: unknown;
  run: () => void;
}

/** Lengths of successive ticks in whole ms: 60 of them take a second. */
const TICK_LENGTHS = [17, 17, 16];
const TICK_TIME = 1000 / 60;
/** Time by which a frame may be early and still count as a whole tick, in ms. */
const FRAME_TOLERANCE = 2;
/** Ticks beyond this number are dropped after a stall. */
const MAX_TICKS_PER_FRAME = 5;

const parts: Record<Phase, Part[]> = { begin: [], input: [], animate: [], draw: [] };
let count = 0;
let frameTime = TICK_TIME;
let request = 0;
let lastFrame = 0;
let accumulated = 0;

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
  const length = TICK_LENGTHS[count++ % TICK_LENGTHS.length];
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
  runningTimer.completeWaits();
  timer.completeWaits();
  matchTimer.completeWaits();
}

async function frame(time: number): Promise<void> {
  // A handler may stop and restart the ticks; then a new request exists.
  const ownRequest = request;
  const isActive = () => request === ownRequest;
  frameTime = lastFrame ? time - lastFrame : TICK_TIME;
  lastFrame = time;
  realTimer.advance(frameTime);
  accumulated += frameTime;
  const due = Math.floor((accumulated + FRAME_TOLERANCE) / TICK_TIME);
  accumulated -= due * TICK_TIME;
  for (let i = Math.min(due, MAX_TICKS_PER_FRAME); i > 0 && isActive(); i--) {
    tick();
    if (i > 1) await settled();
  }
  ticks.draw();
  if (isActive()) request = requestAnimationFrame(frame);
}

/** Runs the game: by the display, or step by step in tests and tools. */
export const ticks = {
  /** Time between the last two frames in ms. */
  get frameTime(): number {
    return frameTime;
  },

  add(phase: Phase, owner: unknown, run: () => void): void {
    parts[phase].push({ owner, run });
  },

  remove(phase: Phase, owner: unknown): void {
    parts[phase] = parts[phase].filter((part) => part.owner !== owner);
  },

  /** Restarts the sequence of tick lengths, so that a match is repeatable. */
  realign(): void {
    count = 0;
  },

  /** Runs whole ticks, each with all its promise callbacks. */
  async step(n = 1): Promise<void> {
    for (let i = 0; i < n; i++) {
      realTimer.advance(TICK_TIME);
      tick();
      await settled();
    }
  },

  /** Runs as many ticks as fit into a time. */
  async stepMs(ms: number): Promise<void> {
    await this.step(Math.round(ms / TICK_TIME));
  },

  draw(): void {
    runPhase("draw");
  },

  /** Runs with the display until `stop`. */
  start(): void {
    if (request) return;
    lastFrame = 0;
    request = requestAnimationFrame(frame);
  },

  stop(): void {
    cancelAnimationFrame(request);
    request = 0;
  },
};
