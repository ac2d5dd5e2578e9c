import type { Handler } from "../engine/base/EventDispatcher.ts";
import { assign } from "../engine/base/assign.ts";
import { pool } from "../engine/base/pool.ts";
import type { Node2D } from "../engine/stage/Node2D.ts";
import type { EaseCurve } from "../engine/time/Ease.ts";
import type { Goal } from "../engine/time/TweenQueue.ts";
import { PausableTimer } from "./PausableTimer.ts";

type Values = Record<string, unknown>;
type Numbers = Record<string, number>;
/** Maps the share of time to the share of the change. */
type ShareCurve = (share: number) => number;

interface TimelineOptions {
  /** Whether durations are in ticks instead of ms. */
  frame?: boolean;
  loop?: boolean;
  /** False: the timeline remains after its last step, and continues when another one is added. */
  once?: boolean;
  /** Called at each tick. */
  frameCall?: () => void;
  /** Called at each tick in which a step has ended. */
  stepCall?: () => void;
  /** `this` for both calls. */
  frameObj?: unknown;
}

type Action =
  | { kind: "to"; values: Numbers; ease?: ShareCurve; differences?: Numbers }
  | { kind: "set"; values: Values }
  | { kind: "wait" }
  | { kind: "call"; call: Handler; caller: unknown; args: unknown[] };

interface Step {
  start: number;
  end: number;
  action: Action;
}

const POOL = "TweenTimeline";
const activeTimelines = new WeakMap<object, TweenTimeline[]>();

/** Changes of the values, computed at the first run and reused by each loop. */
function differencesOf(target: Values, values: Numbers): Numbers {
  const known = Object.entries(values).filter(([key]) => target[key] !== null && target[key] !== undefined);
  return Object.fromEntries(known.map(([key, value]) => [key, value - (target[key] as number)]));
}

/**
 * Animation steps that run one after another on an object, by the device's clock. Pooled: don't keep references after
 * the end.
 */
export class TweenTimeline<Target extends object = object> {
  private target: Target | undefined;
  private options: TimelineOptions = {};
  private timer: PausableTimer | undefined;
  /** End of the last step. */
  private cursor = 0;
  private steps: Step[] = [];
  /** All steps, for the next loop. */
  private round: Step[] = [];
  private isRecording = true;

  /** Adds a timeline. Existing ones of the target continue. */
  static get<Target extends object>(target: Target, options: TimelineOptions = {}): TweenTimeline<Target> {
    const timeline = pool.take(POOL, () => new TweenTimeline<Target>());
    timeline.bind(target, options);
    return timeline;
  }

  /** Replaces all timelines of the target. */
  static once<Target extends object>(target: Target, options?: TimelineOptions): TweenTimeline<Target> {
    TweenTimeline.clear(target);
    return TweenTimeline.get(target, options);
  }

  static clear(target: object | null | undefined): void {
    for (const timeline of (target && activeTimelines.get(target)?.slice()) ?? []) timeline.clear();
  }

  /** Clears the timelines of a node and all nodes below it. */
  static clearTree(node: Node2D): void {
    TweenTimeline.clear(node);
    for (const child of node.children) TweenTimeline.clearTree(child);
  }

  static ease(curve: EaseCurve): ShareCurve {
    return (share) => curve(share, 0, 1, 1);
  }

  /** Running time in ms, or in ticks. */
  get time(): number {
    return (this.options.frame ? this.timer?.runCount : this.timer?.runTime) ?? 0;
  }

  to(values: Goal<Target>, duration: number, ease?: ShareCurve): this {
    return duration > 0
      ? this.add({ kind: "to", values: values as Numbers, ease }, duration)
      : this.add({ kind: "set", values }, 0);
  }

  set(values: Partial<Target>): this {
    return this.add({ kind: "set", values }, 0);
  }

  wait(duration: number): this {
    return duration > 0 ? this.add({ kind: "wait" }, duration) : this;
  }

  call(call: Handler | null | undefined, caller?: unknown, args: unknown[] = []): this {
    return call ? this.add({ kind: "call", call, caller, args }, 0) : this;
  }

  /** Repeats the last steps `count` times; without `last` all of them. */
  repeat(count: number, last = 0): this {
    const all = [...this.round, ...this.steps];
    const again = last > 0 ? all.slice(-last) : all;
    for (let i = 0; i < count; i++) for (const { action, start, end } of again) this.add(action, end - start);
    return this;
  }

  stop(): void {
    this.timer?.stop();
  }

  resume(): void {
    this.timer?.start();
  }

  clear(): void {
    if (!this.target) return;
    const others = activeTimelines.get(this.target)?.filter((timeline) => timeline !== this) ?? [];
    if (others.length) activeTimelines.set(this.target, others);
    else activeTimelines.delete(this.target);
    this.timer?.clear();
    this.timer = undefined;
    this.target = undefined;
    this.options = {};
    this.clearSteps();
    pool.give(POOL, this);
  }

  private bind(target: Target, options: TimelineOptions): void {
    this.target = target;
    this.options = options;
    this.timer = new PausableTimer(() => this.tick(), undefined, 1, false, true);
    activeTimelines.set(target, [...(activeTimelines.get(target) ?? []), this]);
  }

  private clearSteps(): void {
    this.steps = [];
    this.round = [];
    this.isRecording = true;
    this.cursor = 0;
  }

  private add(action: Action, duration: number): this {
    if (!this.target) return this;
    this.steps.push({ start: this.cursor, end: (this.cursor += duration), action });
    this.timer?.start();
    return this;
  }

  private tick(): void {
    if (this.isRecording) this.round.push(...this.steps);
    this.isRecording = false;
    const timer = this.timer;
    const now = this.time;
    let done = 0;
    for (const step of this.steps) {
      if (step.start > now) break;
      this.run(step, now);
      if (this.timer !== timer) return; // a called function has cleared this timeline
      if (step.end <= now) done++;
    }
    const { stepCall, frameCall, frameObj } = this.options;
    if (done) stepCall?.call(frameObj);
    if (this.timer !== timer) return;
    this.steps.splice(0, done);
    frameCall?.call(frameObj);
    if (this.timer === timer && !this.steps.length) this.finish();
  }

  private run({ start, end, action }: Step, now: number): void {
    const target = this.target as Values;
    if (action.kind === "set") assign(target, action.values);
    else if (action.kind === "call") action.call.apply(action.caller, action.args);
    else if (action.kind === "to") {
      const share = Math.min((now - start) / (end - start), 1);
      const left = share === 1 ? 0 : 1 - (action.ease?.(share) ?? share);
      action.differences ??= differencesOf(target, action.values);
      for (const [key, difference] of Object.entries(action.differences)) {
        target[key] = action.values[key] - difference * left;
      }
    }
  }

  private finish(): void {
    if (this.options.loop) {
      this.timer?.reset();
      this.steps = [...this.round];
    } else if (this.options.once === false) {
      this.timer?.stop();
      this.timer?.reset();
      this.clearSteps();
    } else this.clear();
  }
}
