import type { Label } from "../../engine/stage/Label.ts";
import { tweens } from "../../engine/time/tweens.ts";

/** ms */
const RUN = 600;

const counters = new WeakMap<Label, { shown: number }>();

/** A number runs to its new value, so that one sees what came or went. The first one is there at once. */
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
  tweens.to(counter, { shown: value }, RUN, { onStep: show });
}
