/*
 * Clears the timers and tweens of a screen before the node itself is destroyed.
 */
import { timer } from "../../engine/time/timer.ts";
import { TweenTimeline } from "../TweenTimeline.ts";
import type { Screen } from "./openScreens.ts";

export function destroyScreen(screen: Screen): void {
  timer.clearAll(screen);
  screen.removeSelf();
  TweenTimeline.clearTree(screen);
  screen.destroy();
}
