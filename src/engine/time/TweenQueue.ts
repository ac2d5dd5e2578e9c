import { reportError } from "../base/reportError.ts";
import { Ease, type EaseCurve } from "./Ease.ts";
import type { TimerQueue } from "./TimerQueue.ts";

export interface TweenOptions {
  ease?: EaseCurve;
  /** Delay in ms. The start values are read afterwards. */
  delay?: number;
  onStep?: () => void;
  /** Not called for stopped tweens. */
  onDone?: () => void;
}

export interface Tween {
  readonly target: object;
  readonly running: boolean;
}

type Numbers = Record<string, number>;
/** End values for numeric properties. */
export type Goal<T> = { [Key in keyof T as T[Key] extends number ? Key : never]?: number };

class RunningTween implements Tween {
  running = true;
  private start: Numbers | undefined;
  private begin: number;

  constructor(
    readonly target: object,
    readonly end: Numbers,
    readonly duration: number,
    readonly options: TweenOptions,
    private readonly queue: TweenQueue,
  ) {
    this.begin = queue.clock.now + (options.delay ?? 0);
  }

  step(): void {
    const passed = this.queue.clock.now - this.begin;
    if (passed < 0) return;
    const values = this.target as Numbers;
    this.start ??= Object.fromEntries(Object.keys(this.end).map((key) => [key, values[key]]));
    const done = passed >= this.duration;
    const ease = this.options.ease ?? Ease.linear;
    for (const [key, end] of Object.entries(this.end)) {
      const start = this.start[key];
      values[key] = done ? end : ease(passed, start, end - start, this.duration);
    }
    this.options.onStep?.();
    if (!done || !this.running) return;
    this.queue.stop(this);
    this.options.onDone?.();
  }
}

/** Animates numeric properties, by one of the game's clocks. */
export class TweenQueue {
  private running = new Set<RunningTween>();

  constructor(readonly clock: TimerQueue) {}

  get count(): number {
    return this.running.size;
  }

  to<T extends object>(target: T, values: NoInfer<Goal<T>>, ms: number, options: TweenOptions = {}): Tween {
    const tween = new RunningTween(target, values as Numbers, ms, options, this);
    this.running.add(tween);
    return tween;
  }

  stop(tween: Tween): void {
    (tween as RunningTween).running = false;
    this.running.delete(tween as RunningTween);
  }

  stopAll(target: object): void {
    for (const tween of this.running) if (tween.target === target) this.stop(tween);
  }

  /** Stops all tweens at their current values. */
  clear(): void {
    for (const tween of this.running) this.stop(tween);
  }

  /** Called once per tick, after the timers. */
  advance(): void {
    if (this.clock.paused) return;
    for (const tween of this.running) {
      try {
        tween.step();
      } catch (error) {
        this.stop(tween);
        reportError(tween.target, error);
      }
    }
  }
}
