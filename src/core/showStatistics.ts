/*
 * Adds a label, measures in two tick phases and rewrites the text about once a second. The input
 * phase marks when the work of a frame begins, and the draw phase adds the time since then.
 */
import { assign } from "../engine/base/assign.ts";
import { Label } from "../engine/stage/Label.ts";
import { stage } from "../engine/stage/stage.ts";
import { ticks } from "../engine/time/ticks.ts";
import { Layer } from "./screens/Layer.ts";

/** Shows the frame rate and the script time per frame in a corner. */
export function showStatistics(): void {
  const label = stage.addChild(new Label());
  assign(label, { x: 8, y: 8, fontSize: 18, color: "#7dff9a", zOrder: Layer.curtain + 1, mouseEnabled: false });
  let pictures = 0;
  let script = 0;
  let begin = 0;
  let since = performance.now();
  // Keeps the first mark if several input phases come before one draw.
  ticks.add("input", label, () => (begin ||= performance.now()));
  ticks.add("draw", label, () => {
    const now = performance.now();
    pictures++;
    if (begin) script += now - begin;
    begin = 0;
    if (now - since < 1000) return;
    // For example, 60 pictures in 1010 ms give 59 fps, and 240 ms of script time in them give 4.0
    // ms.
    label.text = `${Math.round((pictures * 1000) / (now - since))} fps   ${(script / pictures).toFixed(1)} ms`;
    pictures = script = 0;
    since = now;
  });
}
