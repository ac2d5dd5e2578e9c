import { stage } from "../../engine/stage/stage.ts";
import { runningTimer } from "../../engine/time/runningTimer.ts";

let end = 0;

function allowInput(): void {
  stage.inputEnabled = true;
}

/** Switches all touches off for this many ms. Nobody else owns the timer, so they always come back. */
export function blockInput(ms: number): void {
  stage.inputEnabled = false;
  end = Math.max(end, runningTimer.now + ms);
  runningTimer.once(end - runningTimer.now, blockInput, allowInput);
}
