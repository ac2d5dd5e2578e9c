import type { Label } from "../../../engine/stage/Label.ts";
import { tweens } from "../../../engine/time/tweens.ts";

/** ms */
const READ = 4000;
const FADE = 400;

/** Shows beneath a head whose it is, for as long as one reads: then one sees the castle there. */
export function tellName(name: Label): void {
  tweens.stopAll(name);
  name.alpha = 1;
  tweens.to(name, { alpha: 0 }, FADE, { delay: READ });
}
