import { EventDispatcher } from "../base/EventDispatcher.ts";
import { Ease } from "../time/Ease.ts";
import { timer } from "../time/timer.ts";
import type { KeyFrame, LayoutAnimation } from "./LayoutRecord.ts";
import type { Node2D } from "./Node2D.ts";

type Value = KeyFrame[1];

/** One property of one node. */
interface Track {
  values: Record<string, unknown>;
  key: string;
  frames: readonly KeyFrame[];
  /** The value that the layout gave. */
  initial: unknown;
}

/** A layout's animation. Events: "complete" after the last frame of a single run, "label" with its text. */
export class Timeline extends EventDispatcher {
  readonly frameRate: number;
  readonly lastFrame: number;
  private tracks: Track[] = [];
  private labels: { text: string; frame: number }[] = [];
  private _frame = 0;
  private playing = false;
  private looping = false;
  /** Game time of frame 0 of this run. */
  private start = 0;

  /** `nodes`: by `compId`, with the values that the layout gave them. */
  constructor({ frameRate, nodes: tracks }: LayoutAnimation, nodes: ReadonlyMap<number, Node2D>) {
    super();
    this.frameRate = frameRate;
    for (const { target, keyframes } of tracks) {
      const node = nodes.get(target);
      if (!node) throw new Error(`no node ${target} to animate`);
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
  /** The frame that shows. */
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
    this.tellLabels(frame, frame);
  }

  /** Everything keeps its present value. */
  stop(): void {
    this.playing = false;
    timer.clear(this, this.advance);
  }

  gotoAndStop(frame: number): void {
    this.stop();
    this.show(Math.min(frame, this.lastFrame));
  }

  /** Gives the animated properties the layout's values again. */
  resetNodes(): void {
    for (const { values, key, initial } of this.tracks) values[key] = initial;
  }

  /** The "label" event comes whenever a run reaches this frame. */
  addLabel(text: string, frame: number): void {
    this.labels.push({ text, frame });
  }

  private advance(): void {
    const { start, _frame: before, lastFrame } = this;
    // Half a millisecond against rounding: ticks are whole milliseconds, frames are not.
    const reached = Math.floor(((timer.now - start + 0.5) * this.frameRate) / 1000);
    if (reached > lastFrame && this.looping) return this.startAgain(before, reached);
    const frame = Math.min(reached, lastFrame);
    if (frame !== before) {
      this.show(frame);
      this.tellLabels(before + 1, frame);
    }
    // A listener may have begun another run.
    if (frame === lastFrame && !this.looping && this.start === start) this.complete();
  }

  private startAgain(before: number, reached: number): void {
    const frame = reached % (this.lastFrame + 1);
    this.start += ((reached - frame) * 1000) / this.frameRate;
    this.show(frame);
    this.tellLabels(before + 1, this.lastFrame);
    this.tellLabels(0, frame);
  }

  private complete(): void {
    if (!this.playing) return;
    this.stop();
    this.event("complete");
  }

  /** A listener may stop or restart the run. */
  private tellLabels(from: number, to: number): void {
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
