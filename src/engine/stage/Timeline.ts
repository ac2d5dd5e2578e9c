import { EventDispatcher } from "../base/EventDispatcher.ts";
import type { LayoutAnimation } from "./LayoutRecord.ts";
import type { Node2D } from "./Node2D.ts";

/** A layout's animation. Events: "complete" after the last frame of a single run, "label" with its text. */
export class Timeline extends EventDispatcher {
  readonly record: LayoutAnimation;

  constructor(record: LayoutAnimation, _nodes: ReadonlyMap<number, Node2D>) {
    super();
    this.record = record;
  }

  get isPlaying(): boolean {
    return false;
  }
  get isLooping(): boolean {
    return false;
  }

  play(_from: number | null = 0, _loop = true): void {}

  /** Everything keeps its present value. */
  stop(): void {}

  gotoAndStop(_frame: number): void {}

  /** Gives the animated properties their values from the layout again. */
  resetNodes(): void {}

  /** The "label" event comes whenever this frame is reached. */
  addLabel(_text: string, _frame: number): void {}
}
