import { blockInput } from "../../core/screens/blockInput.ts";
import type { ScreenEntry } from "../../core/ScreenTable.ts";
import { UIManager } from "../../core/UIManager.ts";
import { playBackSound } from "./playBackSound.ts";

/** ms in which the second of two quick taps comes. It isn't meant for what lay below. */
const DOUBLE_TAP = 300;

/** For handlers of clicks: closes the screen at once, with the sound of the way back. */
export function stepBack(entry: ScreenEntry): void {
  playBackSound();
  UIManager.closeUI(entry);
  blockInput(DOUBLE_TAP);
}
