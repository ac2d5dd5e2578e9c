import { assign } from "../../engine/base/assign.ts";
import type { Node2D } from "../../engine/stage/Node2D.ts";
import { stage } from "../../engine/stage/stage.ts";
import { timer } from "../../engine/time/timer.ts";
import { tweens } from "../../engine/time/tweens.ts";

/** ms */
const ENTRANCE_TIME = 1200;

/** Entrance animation of a selection screen. A touch ends it and still reaches its target. */
export class Entrance {
  private readonly places: [part: Node2D, place: Record<string, number>][] = [];

  /** `explain`: called at the end, unless the start button was pressed. */
  constructor(private readonly explain?: () => void) {
    stage.once("mousedown", this, this.settle);
    timer.once(ENTRANCE_TIME, this, this.end);
  }

  /** Fades a part in while it moves to its place. Times in ms. */
  bring(part: Node2D, from: Record<string, number>, ms: number, delay: number): void {
    const at = part as unknown as Record<string, number>;
    const place = Object.fromEntries(["alpha", ...Object.keys(from)].map((key) => [key, at[key]]));
    this.places.push([part, place]);
    assign(part, from, { alpha: 0 });
    tweens.to(part, place, ms, { delay });
  }

  /** Brings in head icons one after another. */
  bringHeads(heads: readonly Node2D[]): void {
    for (const [index, head] of heads.entries()) this.bring(head, { y: head.y + 200 }, 300, 300 + 100 * index);
  }

  /** Called when the screen closes. */
  stop(): void {
    timer.clearAll(this);
    stage.offAllCaller(this);
    for (const [part] of this.places) tweens.stopAll(part);
  }

  private end(): void {
    this.settle();
    // A pressed main button blocks all input while it shines.
    if (stage.inputEnabled) this.explain?.();
  }

  /** Puts all parts in their places. */
  private settle(): void {
    for (const [part, place] of this.places.splice(0)) {
      tweens.stopAll(part);
      assign(part, place);
    }
  }
}
