import { runningClock } from "../engine/time/runningClock.ts";
import { timer } from "../engine/time/timer.ts";

/** Calls a function at each tick while it runs, and measures its running time by the device's clock. */
export class PausableTimer {
  private call: (() => void) | undefined;
  private _running = false;
  private lastMeasure = runningClock.now();
  private _runTime = 0;
  private _runCount = 0;
  /** Remaining time in ms until it continues by itself. */
  private awaitTime: number | undefined;

  /** `interval`: in ms with `useLoop`, else in ticks. */
  constructor(call: () => void, caller: unknown, interval = 1, useLoop = false, paused = false) {
    this.call = () => call.call(caller);
    if (!paused) this.start();
    if (useLoop) timer.loop(interval, this, this.tick);
    else timer.frameLoop(interval, this, this.tick);
  }

  get running(): boolean {
    return this._running;
  }

  /** Running time in ms. */
  get runTime(): number {
    this.measure();
    return this._runTime;
  }

  /** Number of calls. */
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

  /** Pauses for a time. */
  await(ms: number): void {
    if (ms <= 0) {
      this.start();
      return;
    }
    this.stop();
    this.awaitTime = ms;
  }

  /** Resets time and count without stopping. */
  reset(): void {
    this.measure();
    this._runTime = 0;
    this._runCount = 0;
  }

  /** Stops for good. */
  clear(): void {
    timer.clearAll(this);
    this.call = undefined;
  }

  /** Adds the time since the last call; 0 if the device's clock was set back. */
  private measure(): void {
    const now = runningClock.now();
    const passed = Math.max(0, now - this.lastMeasure);
    this.lastMeasure = now;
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
