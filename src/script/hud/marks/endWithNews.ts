import { timer } from "../../../engine/time/timer.ts";

/** Ticks. */
const MARK_LIFETIME = 3;

/** Clears the marks when this is no longer called, for example because a cutscene has begun. Called with each update. */
export function endWithNews(marks: { clearView(): void }): void {
  timer.frameOnce(MARK_LIFETIME, marks, marks.clearView);
}
