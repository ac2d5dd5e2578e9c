import { runningClock } from "../engine/time/runningClock.ts";
import { timer } from "../engine/time/timer.ts";

/** Calls back at every tick while it runs, and measures how long that is by the device's clock. */
export class PausableTimer {
  private call: (() => void) | undefined;
  private _running = false;
  /** When the clock was last read. */
  private seen = runningClock.now();
  private _runTime = 0;
  private _runCount = 0;
  /** ms after which a paused timer starts by itself. */
  private awaitTime: number | undefined;

  /** `interval`: ms when `useLoop` is set, else ticks. */
  constructor(call: () => void, caller: unknown, interval = 1, useLoop = false, paused = false) {
    this.call = () => call.call(caller);
    if (!paused) this.start();
    if (useLoop) timer.loop(interval, this, this.tick);
    else timer.frameLoop(interval, this, this.tick);
  }

  get running(): boolean {
    return this._running;
  }

  /** ms */
  get runTime(): number {
    this.measure();
    return this._runTime;
  }

  /** Ticks. */
  get runCount(): number {
    return this._runCount;
  }

  start(): void {
    this.measure();
    this._running = true;
    this.awaitTime = undefined;
  }

  stop(): void {
    this.measure();
    this._running = false;
    this.awaitTime = undefined;
  }

  /** Pauses for this long. */
  await(ms: number): void {
    if (ms <= 0) {
      this.start();
      return;
    }
    this.stop();
    this.awaitTime = ms;
  }

  /** Back to zero; a running timer runs on. */
  reset(): void {
    this.measure();
    this._runTime = 0;
    this._runCount = 0;
  }

  /** For good. */
  clear(): void {
    timer.clearAll(this);
    this.call = undefined;
  }

  /** Adds what has passed since the last look: nothing when the device's clock was set back meanwhile. */
  private measure(): void {
    const now = runningClock.now();
    const passed = Math.max(0, now - this.seen);
    this.seen = now;
    if (this._running) this._runTime += passed;
    else if (this.awaitTime !== undefined) this.awaitTime -= passed;
  }

  private tick(): void {
    this.measure();
    if (this._running) {
      this._runCount++;
      this.call?.();
    } else if (this.awaitTime !== undefined && this.awaitTime <= 0) this.start();
  }
}
