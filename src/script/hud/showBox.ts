import type { Node2D } from "../../engine/stage/Node2D.ts";
import { tweens } from "../../engine/time/tweens.ts";

/** Shows or hides a widget, with a fade if `ms` is given. Stops a running fade. */
export function showBox(box: Node2D, show: boolean, ms = 0): void {
  tweens.stopAll(box);
  if (show) {
    box.visible = true;
    box.alpha = ms ? 0 : 1;
    if (ms) tweens.to(box, { alpha: 1 }, ms);
  } else if (ms && box.visible) tweens.to(box, { alpha: 0 }, ms, { onDone: () => (box.visible = false) });
  else box.visible = false;
}
