import { callSafely } from "../base/callSafely.ts";
import type { Handler } from "../base/EventDispatcher.ts";

type Kind = "once" | "loop" | "frameOnce" | "frameLoop" | "later" | "answer";

interface Entry {
  kind: Kind;
  owner: unknown;
  handler: Handler;
  args: unknown[];
  /** ms, or ticks for the frame kinds */
  every: number;
  due: number;
  /** The tick in which it was made: it never runs in that same pass. */
  born: number;
  gone: boolean;
}

/** Runs what was asked for later. Every entry has an owner, who can clear all of his at once. */
export class TimerQueue {
  /** ms that this timer has run */
  now = 0;
  /** ms of the present tick; 0 while paused */
  delta = 0;
  /** Ticks so far. */
  frame = 0;

  private pauses = 0;
  private timed = new Set<Entry>();
  private loops = new Set<Entry>();
  private later: Entry[] = [];
  private answers = new Set<Entry>();
  private owners = new Map<unknown, Set<Entry>>();

  /** With `above` it also stands still while that one does. */
  constructor(private readonly above?: TimerQueue) {}

  get paused(): boolean {
    return this.pauses > 0 || (this.above?.paused ?? false);
  }

  /** How many entries wait: a match that ended well leaves none. */
  get pending(): number {
    return this.timed.size + this.loops.size + this.later.length + this.answers.size;
  }

  once(ms: number, owner: unknown, handler: Handler, args: unknown[] = []): void {
    this.replace("once", ms, owner, handler, args);
  }

  /** At most once a tick, however short the interval. */
  loop(ms: number, owner: unknown, handler: Handler, args: unknown[] = []): void {
    this.replace("loop", ms, owner, handler, args);
  }

  frameOnce(frames: number, owner: unknown, handler: Handler, args: unknown[] = []): void {
    this.replace("frameOnce", frames, owner, handler, args);
  }

  /** Frame loops run after the other timers, in the order in which they were registered. */
  frameLoop(frames: number, owner: unknown, handler: Handler, args: unknown[] = []): void {
    this.replace("frameLoop", frames, owner, handler, args);
  }

  /** Later in this tick, after the present handler; also while paused. */
  callLater(owner: unknown, handler: Handler, args: unknown[] = []): void {
    this.replace("later", 0, owner, handler, args);
  }

  /** Several waits of one owner live side by side. Cleared with its owner, a wait never ends: not even in the tick in which it is due. */
  wait(ms: number, owner: unknown): Promise<void> {
    return new Promise((resolve) => this.add("once", ms, owner, () => this.answer(owner, resolve), []));
  }

  waitFrames(frames: number, owner: unknown): Promise<void> {
    return new Promise((resolve) => this.add("frameOnce", frames, owner, () => this.answer(owner, resolve), []));
  }

  clear(owner: unknown, handler: Handler): void {
    for (const entry of this.owners.get(owner) ?? []) if (entry.handler === handler) this.drop(entry);
  }

  clearAll(owner: unknown): void {
    for (const entry of this.owners.get(owner) ?? []) this.drop(entry);
  }

  /** Everybody's. Waits never end. */
  clearEverything(): void {
    for (const owner of this.owners.keys()) this.clearAll(owner);
  }

  /** Forgets everything that waits, and begins again at 0. */
  restart(): void {
    this.clearEverything();
    this.now = this.delta = this.frame = this.pauses = 0;
  }

  /** Pauses are counted: it runs again when everybody who paused it has resumed it. */
  pause(): void {
    this.pauses++;
    this.delta = 0;
  }

  resume(): void {
    this.pauses = Math.max(0, this.pauses - 1);
  }

  /** Moves the clock on and runs what is due. Called once a tick. */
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

  /** The second half of a tick. */
  runLoops(): void {
    if (this.paused) return;
    for (const entry of this.loops) {
      if (entry.gone || this.frame <= entry.born || this.frame < entry.due) continue;
      entry.due = this.frame + entry.every;
      callSafely(entry.owner, entry.handler, entry.args);
    }
    this.runLater();
  }

  /** Runs what was put off with `callLater`, and what that puts off in its turn. */
  runLater(): void {
    for (let round = 0; this.later.length && round < 100; round++) {
      const entries = this.later;
      this.later = [];
      for (const entry of entries) {
        if (entry.gone) continue;
        this.drop(entry);
        callSafely(entry.owner, entry.handler, entry.args);
      }
    }
  }

  /** Ends the waits that were over in this tick. Called when all else in it is done, so that whoever is cleared meanwhile isn't answered. */
  runAnswers(): void {
    for (const entry of this.answers) {
      this.drop(entry);
      callSafely(entry.owner, entry.handler, entry.args);
    }
  }

  private answer(owner: unknown, resolve: () => void): void {
    this.add("answer", 0, owner, resolve, []);
  }

  private runTimed(entry: Entry): void {
    const byFrame = entry.kind === "frameOnce";
    if (entry.gone || this.frame <= entry.born || (byFrame ? this.frame : this.now) < entry.due) return;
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
    const entry: Entry = { kind, owner, handler, args, every, due: start + every, born: this.frame, gone: false };
    if (kind === "later") this.later.push(entry);
    else if (kind === "answer") this.answers.add(entry);
    else (kind === "frameLoop" ? this.loops : this.timed).add(entry);
    const owned = this.owners.get(owner);
    if (owned) owned.add(entry);
    else this.owners.set(owner, new Set([entry]));
  }

  private drop(entry: Entry): void {
    entry.gone = true;
    this.timed.delete(entry);
    this.loops.delete(entry);
    this.answers.delete(entry);
    if (entry.kind === "later") this.later = this.later.filter((other) => other !== entry);
    const owned = this.owners.get(entry.owner);
    owned?.delete(entry);
    if (owned?.size === 0) this.owners.delete(entry.owner);
  }
}
