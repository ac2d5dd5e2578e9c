import { timer } from "../../../engine/time/timer.ts";

/** Ticks without news after which marks are out of date. */
const SILENCE = 3;

/** Takes marks away once nobody tells of them any more, as when a film begins. Called with all news. */
export function endWithNews(marks: { clearView(): void }): void {
  timer.frameOnce(SILENCE, marks, marks.clearView);
}
