import { UmengPlatform } from "../account/UmengPlatform.ts";

/** Matches that tell how long players stay. */
const MILESTONES = new Set([1, 2, 3, 4, 5, 10, 20]);

/** Called when a match begins; `count` says which one it is since the page was opened. */
export function trackStageEvent(count: number): void {
  if (MILESTONES.has(count)) UmengPlatform.onceTrackEvent(`stage_${count}`);
}
