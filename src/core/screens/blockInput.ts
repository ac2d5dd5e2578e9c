import { stage } from "../../engine/stage/stage.ts";
import { runningTimer } from "../../engine/time/runningTimer.ts";

let end = 0;

function allowInput(): void {
  stage.allowInput(blockInput);
}

/** Blocks touches for a time in ms, also while the game is paused. */
export function blockInput(ms: number): void {
  stage.blockInput(blockInput);
  end = Math.max(end, runningTimer.now + ms);
  runningTimer.once(end - runningTimer.now, blockInput, allowInput);
}
