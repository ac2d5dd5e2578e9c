/*
 * Closes a screen by its back button, either inside inTheDark or, when `darkens` is false, at once
 * through stepBack.
 */
import { inTheDark } from "../../core/inTheDark.ts";
import type { ScreenEntry } from "../../core/ScreenTable.ts";
import type { UIBaseView } from "../../core/UIBaseView.ts";
import { UIManager } from "../../core/UIManager.ts";
import type { Node2D } from "../../engine/stage/Node2D.ts";
import { playBackSound } from "./playBackSound.ts";
import { stepBack } from "./stepBack.ts";

/** Binds the back button of a screen. */
export function bindWayBack(screen: UIBaseView, button: Node2D, entry: ScreenEntry, darkens = true): void {
  screen.regClick(button, async () => {
    if (!darkens) return stepBack(entry);
    // stepBack plays this sound itself, so here it belongs to the dark way alone.
    playBackSound();
    await inTheDark(() => UIManager.closeUI(entry));
  });
}
