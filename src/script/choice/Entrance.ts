import { assign } from "../../engine/base/assign.ts";
import type { Node2D } from "../../engine/stage/Node2D.ts";
import { stage } from "../../engine/stage/stage.ts";
import { timer } from "../../engine/time/timer.ts";
import { tweens } from "../../engine/time/tweens.ts";

/** ms */
const LENGTH = 1200;

/** Parts of a screen come in one after the other. A touch ends that at once, and reaches what it is meant for. */
export class Entrance {
  private readonly places: [part: Node2D, place: Record<string, number>][] = [];

  /** `explain`: called in the end, unless the player has begun already. */
  constructor(private readonly explain?: () => void) {
    stage.once("mousedown", this, this.settle);
    timer.once(LENGTH, this, this.end);
  }

  /** From elsewhere to where the part stands now, while it fades in. Times are ms. */
  bring(part: Node2D, from: Record<string, number>, ms: number, delay: number): void {
    const at = part as unknown as Record<string, number>;
    const place = Object.fromEntries(["alpha", ...Object.keys(from)].map((key) => [key, at[key]]));
    this.places.push([part, place]);
    assign(part, from, { alpha: 0 });
    tweens.to(part, place, ms, { delay });
  }

  /** Rise into the column one after the other. */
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
    // A button that shines before it acts blocks all input.
    if (stage.inputEnabled) this.explain?.();
  }

  /** Everything stands in its place. */
  private settle(): void {
    for (const [part, place] of this.places.splice(0)) {
      tweens.stopAll(part);
      assign(part, place);
    }
  }
}
