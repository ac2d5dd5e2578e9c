import type { ScreenEntry } from "../src/core/ScreenTable.ts";
import { timer } from "../src/engine/time/timer.ts";
import type { ScreenService } from "../src/framework/match/ScreenService.ts";

/** Screen service for matches without a display: it records opened screens and tips. Fades last one tick. */
export class SilentScreens implements ScreenService {
  readonly opened: { entry: ScreenEntry; data: unknown }[] = [];
  readonly tips: string[] = [];

  openUI = (entry: ScreenEntry, data?: unknown): undefined => void this.opened.push({ entry, data });
  closeUIWithoutAny = (): void => {};
  showTips = (text: string): void => void this.tips.push(text);
  showTipsDown = this.showTips;
  clearTips = (): void => {};
  playDarkPageAni = (): Promise<void> => timer.waitFrames(1, this);
  playPageAni = (): Promise<void> => timer.waitFrames(1, this);
  endPageAni = (): void => {};
}
