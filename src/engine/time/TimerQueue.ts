import { callSafely } from "../base/callSafely.ts";
import type { Handler } from "../base/EventDispatcher.ts";

type Kind = "once" | "loop" | "frameOnce" | "frameLoop" | "deferred" | "completeWait";

interface Entry {
  kind: Kind;
  owner: unknown;
  handler: Handler;
  args: unknown[];
  /** Interval in ms, or in ticks for frame timers. */
  every: number;
  due: number;
  /** Tick in which it was created. It doesn't run in that tick. */
  born: number;
  removed: boolean;
}

/** Timers of a clock. Each timer has an owner, whose timers can be cleared together. */
export class TimerQueue {
  /** Time that the clock has run, in ms. */
  now = 0;
  /** Length of the current tick in ms; 0 while paused. */
  delta = 0;
  /** Number of ticks. */
  frame = 0;

  private pauses = 0;
  private timed = new Set<Entry>();
  private loops = new Set<Entry>();
  private deferred: Entry[] = [];
  private dueWaits = new Set<Entry>();
  private owners = new Map<unknown, Set<Entry>>();

  /** Also pauses while `parent` is paused. */
  constructor(private readonly parent?: TimerQueue) {}

  get paused(): boolean {
    return this.pauses > 0 || (this.parent?.paused ?? false);
  }

  /** Number of active timers. */
  get pending(): number {
    return this.timed.size + this.loops.size + this.deferred.length + this.dueWaits.size;
  }

  once(ms: number, owner: unknown, handler: Handler, args: unknown[] = []): void {
    this.replace("once", ms, owner, handler, args);
  }

  /** Runs at most once per tick. */
  loop(ms: number, owner: unknown, handler: Handler, args: unknown[] = []): void {
    this.replace("loop", ms, owner, handler, args);
  }

  frameOnce(frames: number, owner: unknown, handler: Handler, args: unknown[] = []): void {
    this.replace("frameOnce", frames, owner, handler, args);
  }

  /** Runs after other timers, in the order of registration. */
  frameLoop(frames: number, owner: unknown, handler: Handler, args: unknown[] = []): void {
    this.replace("frameLoop", frames, owner, handler, args);
  }

  /** Runs later in the same tick, even while paused. */
  callLater(owner: unknown, handler: Handler, args: unknown[] = []): void {
    this.replace("deferred", 0, owner, handler, args);
  }

  /** Resolves after a time. Doesn't resolve if the owner is cleared before or in the same tick. */
  wait(ms: number, owner: unknown): Promise<void> {
    return new Promise((resolve) => this.add("once", ms, owner, () => this.completeWait(owner, resolve), []));
  }

  waitFrames(frames: number, owner: unknown): Promise<void> {
    return new Promise((resolve) => this.add("frameOnce", frames, owner, () => this.completeWait(owner, resolve), []));
  }

  clear(owner: unknown, handler: Handler): void {
    for (const entry of this.owners.get(owner) ?? []) if (entry.handler === handler) this.drop(entry);
  }

  clearAll(owner: unknown): void {
    for (const entry of this.owners.get(owner) ?? []) this.drop(entry);
  }

  /** Clears the timers of all owners. */
  clearEverything(): void {
    for (const owner of this.owners.keys()) this.clearAll(owner);
  }

  /** Clears everything and restarts the clock at 0. */
  restart(): void {
    this.clearEverything();
    this.now = this.delta = this.frame = this.pauses = 0;
  }

  /** Pauses are counted: each one needs a `resume`. */
  pause(): void {
    this.pauses++;
    this.delta = 0;
  }

  resume(): void {
    this.pauses = Math.max(0, this.pauses - 1);
  }

  /** Advances the clock and runs due timers. Called once per tick. */
  advance(ms: number): void {
    if (this.paused) {
      this.delta = 0;
      this.runLater();
      return;
    }
    this.now += ms;
    this.delta = ms;
    this.frame++;
    for (const entry of this.timed) this.runTimed(entry);
    this.runLater();
  }

  /** Runs the frame loops. Called once per tick, after tweens. */
  runLoops(): void {
    if (this.paused) return;
    for (const entry of this.loops) {
      if (entry.removed || this.frame <= entry.born || this.frame < entry.due) continue;
      entry.due = this.frame + entry.every;
      callSafely(entry.owner, entry.handler, entry.args);
    }
    this.runLater();
  }

  /** Runs deferred functions, including those that they defer. */
  runLater(): void {
    for (let round = 0; this.deferred.length && round < 100; round++) {
      const entries = this.deferred;
      this.deferred = [];
      for (const entry of entries) {
        if (entry.removed) continue;
        this.drop(entry);
        callSafely(entry.owner, entry.handler, entry.args);
      }
    }
  }

  /** Resolves due waits. Called at the end of the tick, so that owners can still be cleared in it. */
  completeWaits(): void {
    for (const entry of this.dueWaits) {
      this.drop(entry);
      callSafely(entry.owner, entry.handler, entry.args);
    }
  }

  private completeWait(owner: unknown, resolve: () => void): void {
    this.add("completeWait", 0, owner, resolve, []);
  }

  private runTimed(entry: Entry): void {
    const byFrame = entry.kind === "frameOnce";
    if (entry.removed || this.frame <= entry.born || (byFrame ? this.frame : this.now) < entry.due) return;
    if (entry.kind === "loop") entry.due = Math.max(entry.due + entry.every, this.now);
    else this.drop(entry);
    callSafely(entry.owner, entry.handler, entry.args);
  }

  private replace(kind: Kind, every: number, owner: unknown, handler: Handler, args: unknown[]): void {
    this.clear(owner, handler);
    this.add(kind, every, owner, handler, args);
  }

  private add(kind: Kind, every: number, owner: unknown, handler: Handler, args: unknown[]): void {
    const start = kind === "frameOnce" || kind === "frameLoop" ? this.frame : this.now;
    const entry: Entry = { kind, owner, handler, args, every, due: start + every, born: this.frame, removed: false };
    if (kind === "deferred") this.deferred.push(entry);
    else if (kind === "completeWait") this.dueWaits.add(entry);
    else (kind === "frameLoop" ? this.loops : this.timed).add(entry);
    const owned = this.owners.get(owner);
    if (owned) owned.add(entry);
    else this.owners.set(owner, new Set([entry]));
  }

  private drop(entry: Entry): void {
    entry.removed = true;
    this.timed.delete(entry);
    this.loops.delete(entry);
    this.dueWaits.delete(entry);
    if (entry.kind === "deferred") this.deferred = this.deferred.filter((other) => other !== entry);
    const owned = this.owners.get(entry.owner);
    owned?.delete(entry);
    if (owned?.size === 0) this.owners.delete(entry.owner);
  }
}
