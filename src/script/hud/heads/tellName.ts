import type { Label } from "../../../engine/stage/Label.ts";
import { tweens } from "../../../engine/time/tweens.ts";

/** Times in ms. */
const NAME_TIME = 4000;
const NAME_FADE = 400;

/** Shows a name below a head icon for a while, and hides the names in `others`, which would overlap. */
export function tellName(name: Label, others: readonly Label[] = []): void {
  for (const label of [name, ...others]) {
    tweens.stopAll(label);
    label.alpha = label === name ? 1 : 0;
  }
  tweens.to(name, { alpha: 0 }, NAME_FADE, { delay: NAME_TIME });
}
