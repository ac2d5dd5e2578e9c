import type { Label } from "../../engine/stage/Label.ts";
import { tweens } from "../../engine/time/tweens.ts";

/** ms */
const COUNT_TIME = 600;

const counters = new WeakMap<Label, { shown: number }>();

/** Counts a label up or down to a new value. The first value appears at once. */
export function countTo(label: Label, value: number): void {
  const counter = counters.get(label);
  if (!counter) {
    counters.set(label, { shown: value });
    label.text = String(value);
    return;
  }
  tweens.stopAll(counter);
  const show = () => {
    if (!label.destroyed) label.text = String(Math.round(counter.shown));
  };
  tweens.to(counter, { shown: value }, COUNT_TIME, { onStep: show });
}
