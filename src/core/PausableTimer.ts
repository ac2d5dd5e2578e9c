import { runningClock } from "../engine/time/runningClock.ts";
import { timer } from "../engine/time/timer.ts";

/** Calls back at every tick while it runs, and measures how long that is by the device's clock. */
export class PausableTimer {
  #call: (() => void) | undefined;
  #running = false;
  /** When the present stretch began. */
  #start = 0;
  /** ms of the finished stretches */
  #runTime = 0;
  #runCount = 0;
  /** When a paused timer starts by itself. */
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
    return this.#runTime + (this.#running ? runningClock.now() - this.#start : 0);
  }

  /** Ticks. */
  get runCount(): number {
    return this.#runCount;
  }

  start(): void {
    if (this.#running) return;
    this.#start = runningClock.now();
    this.#running = true;
    this.#awaitTime = undefined;
  }

  stop(): void {
    this.#runTime = this.runTime;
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
    this.#awaitTime = runningClock.now() + ms;
  }

  /** Back to zero; a running timer runs on. */
  reset(): void {
    this.#runTime = 0;
    this.#runCount = 0;
    this.#start = runningClock.now();
  }

  /** For good. */
  clear(): void {
    timer.clearAll(this);
    this.#call = undefined;
  }

  #tick(): void {
    if (this.#running) {
      this.#runCount++;
      this.#call?.();
    } else if (this.#awaitTime !== undefined && this.#awaitTime <= runningClock.now()) this.start();
  }
}
