import { runningClock } from "../engine/time/runningClock.ts";
import { timer } from "../engine/time/timer.ts";

/** Calls back at every tick while it runs, and measures how long that is by the device's clock. */
export class PausableTimer {
  #call: (() => void) | undefined;
  #running = false;
  /** When the clock was last read. */
  #seen = runningClock.now();
  #runTime = 0;
  #runCount = 0;
  /** ms after which a paused timer starts by itself. */
  #awaitTime: number | undefined;

  /** `interval`: ms when `useLoop` is set, else ticks. */
  constructor(call: () => void, caller: unknown, interval = 1, useLoop = false, paused = false) {
    this.#call = () => call.call(caller);
    if (!paused) this.start();
    if (useLoop) timer.loop(interval, this, this.#tick);
    else timer.frameLoop(interval, this, this.#tick);
  }

  get running(): boolean {
    return this.#running;
  }

  /** ms */
  get runTime(): number {
    this.#measure();
    return this.#runTime;
  }

  /** Ticks. */
  get runCount(): number {
    return this.#runCount;
  }

  start(): void {
    this.#measure();
    this.#running = true;
    this.#awaitTime = undefined;
  }

  stop(): void {
    this.#measure();
    this.#running = false;
    this.#awaitTime = undefined;
  }

  /** Pauses for this long. */
  await(ms: number): void {
    if (ms <= 0) {
      this.start();
      return;
    }
    this.stop();
    this.#awaitTime = ms;
  }

  /** Back to zero; a running timer runs on. */
  reset(): void {
    this.#measure();
    this.#runTime = 0;
    this.#runCount = 0;
  }

  /** For good. */
  clear(): void {
    timer.clearAll(this);
    this.#call = undefined;
  }

  /** Adds what has passed since the last look: nothing when the device's clock was set back meanwhile. */
  #measure(): void {
    const now = runningClock.now();
    const passed = Math.max(0, now - this.#seen);
    this.#seen = now;
    if (this.#running) this.#runTime += passed;
    else if (this.#awaitTime !== undefined) this.#awaitTime -= passed;
  }

  #tick(): void {
    this.#measure();
    if (this.#running) {
      this.#runCount++;
      this.#call?.();
    } else if (this.#awaitTime !== undefined && this.#awaitTime <= 0) this.start();
  }
}
