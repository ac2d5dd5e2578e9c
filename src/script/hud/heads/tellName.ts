import type { Label } from "../../../engine/stage/Label.ts";
import { tweens } from "../../../engine/time/tweens.ts";

/** ms */
const READ = 4000;
const FADE = 400;

/** Shows beneath a head whose it is, for as long as one reads: then one sees the castle there. `others` make room for it. */
export function tellName(name: Label, others: readonly Label[] = []): void {
  for (const label of [name, ...others]) {
    tweens.stopAll(label);
    label.alpha = label === name ? 1 : 0;
  }
  tweens.to(name, { alpha: 0 }, FADE, { delay: READ });
}
