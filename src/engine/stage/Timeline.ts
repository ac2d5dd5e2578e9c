import { EventDispatcher } from "../base/EventDispatcher.ts";
import { Ease } from "../time/Ease.ts";
import { timer } from "../time/timer.ts";
import type { KeyFrame, LayoutAnimation } from "./LayoutRecord.ts";
import type { Node2D } from "./Node2D.ts";

type Value = KeyFrame[1];

/** One animated property of a node. */
interface Track {
  values: Record<string, unknown>;
  key: string;
  frames: readonly KeyFrame[];
  /** Value set by the layout. */
  initial: unknown;
}

/** An animation of a layout. Events: "complete" after a single run, "label" with the label's text. */
export class Timeline extends EventDispatcher {
  readonly frameRate: number;
  readonly lastFrame: number;
  private tracks: Track[] = [];
  private labels: { text: string; frame: number }[] = [];
  private _frame = 0;
  private playing = false;
  private looping = false;
  /** Time of frame 0 of the current run, in ms of the game's timer. */
  private start = 0;

  /** `nodes`: the layout's nodes by `compId`. */
  constructor({ frameRate, nodes: tracks }: LayoutAnimation, nodes: ReadonlyMap<number, Node2D>) {
    super();
    this.frameRate = frameRate;
    for (const { target, keyframes } of tracks) {
      const node = nodes.get(target);
      if (!node) throw new Error(`unknown node ${target} in an animation`);
      const values = node as unknown as Record<string, unknown>;
      for (const [key, frames] of Object.entries(keyframes)) {
        this.tracks.push({ values, key, frames, initial: values[key] });
      }
    }
    this.lastFrame = Math.max(0, ...this.tracks.map(({ frames }) => frames.at(-1)![0]));
  }

  get isPlaying(): boolean {
    return this.playing;
  }
  /** The current frame. */
  get frame(): number {
    return this._frame;
  }

  play(from: number | null = 0, loop = true): void {
    const frame = Math.min(from ?? 0, this.lastFrame);
    this.looping = loop;
    this.playing = true;
    this.start = timer.now - (frame * 1000) / this.frameRate;
    timer.frameLoop(1, this, this.advance);
    this.show(frame);
    this.sendLabels(frame, frame);
  }

  /** Stops at the current frame. */
  stop(): void {
    this.playing = false;
    timer.clear(this, this.advance);
  }

  gotoAndStop(frame: number): void {
    this.stop();
    this.show(Math.min(frame, this.lastFrame));
  }

  /** Restores the values of the layout. */
  resetNodes(): void {
    for (const { values, key, initial } of this.tracks) values[key] = initial;
  }

  /** Sends the event "label" whenever a run reaches this frame. */
  addLabel(text: string, frame: number): void {
    this.labels.push({ text, frame });
  }

  private advance(): void {
    const { start, _frame: before, lastFrame } = this;
    // Half a millisecond for rounding: ticks are whole milliseconds, frames aren't.
    const reached = Math.floor(((timer.now - start + 0.5) * this.frameRate) / 1000);
    if (reached > lastFrame && this.looping) return this.restartLoop(before, reached);
    const frame = Math.min(reached, lastFrame);
    if (frame !== before) {
      this.show(frame);
      this.sendLabels(before + 1, frame);
    }
    // A listener may have restarted it.
    if (frame === lastFrame && !this.looping && this.start === start) this.complete();
  }

  private restartLoop(before: number, reached: number): void {
    const frame = reached % (this.lastFrame + 1);
    this.start += ((reached - frame) * 1000) / this.frameRate;
    this.show(frame);
    this.sendLabels(before + 1, this.lastFrame);
    this.sendLabels(0, frame);
  }

  private complete(): void {
    if (!this.playing) return;
    this.stop();
    this.event("complete");
  }

  /** Listeners may stop or restart the run. */
  private sendLabels(from: number, to: number): void {
    for (const { text, frame } of this.labels) if (frame >= from && frame <= to) this.event("label", text);
  }

  private show(frame: number): void {
    this._frame = frame;
    for (const { values, key, frames } of this.tracks) {
      const value = valueAt(frames, frame);
      if (values[key] !== value) values[key] = value;
    }
  }
}

function valueAt(frames: readonly KeyFrame[], frame: number): Value {
  let at = frames.length - 1;
  while (at > 0 && frames[at][0] > frame) at--;
  const [begin, value, easing] = frames[at];
  const next = frames[at + 1];
  if (!next || frame <= begin || easing === "hold" || typeof value !== "number") return value;
  const curve = easing === "linearNone" ? Ease.linear : Ease.quadOut;
  return curve(frame - begin, value, (next[1] as number) - value, next[0] - begin);
}
