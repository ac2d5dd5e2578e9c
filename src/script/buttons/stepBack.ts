import { blockInput } from "../../core/screens/blockInput.ts";
import type { ScreenEntry } from "../../core/ScreenTable.ts";
import { UIManager } from "../../core/UIManager.ts";
import { playBackSound } from "./playBackSound.ts";

/** ms for which input is blocked, so that a double tap doesn't reach the screen below. */
const DOUBLE_TAP_TIME = 300;

/** Closes a screen with the sound of a back button. Called by click handlers. */
export function stepBack(entry: ScreenEntry): void {
  playBackSound();
  UIManager.closeUI(entry);
  blockInput(DOUBLE_TAP_TIME);
}
