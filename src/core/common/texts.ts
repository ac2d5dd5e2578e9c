import { runningClock } from "../../engine/time/runningClock.ts";
import { TimeUtils } from "../TimeUtils.ts";

const two = (value: number) => String(Math.floor(value)).padStart(2, "0");

/** Formats colours, counters and times. Times are in seconds. */
export const texts = {
  /** RGBA of a colour such as "#fefd61", each up to 255; null for an empty string. */
  hexToRgba(colour: string, alpha: number): [number, number, number, number] | null {
    if (!colour) return null;
    const channel = (start: number) => parseInt(colour.slice(start, start + 2), 16);
    return [channel(1), channel(3), channel(5), alpha * 255];
  },

  /** hh:mm:ss. Hours may exceed 24. */
  formatHMS(seconds: number): string {
    return TimeUtils.formatTime(seconds);
  },

  /** As `formatHMS`, without hours if there are none. */
  formatClock(seconds: number): string {
    return seconds < 3600 ? texts.formatMS(seconds) : texts.formatHMS(seconds);
  },

  /** mm:ss. Minutes may exceed 60. */
  formatMS(seconds: number): string {
    return `${two(seconds / 60)}:${two(seconds % 60)}`;
  },

  /** @agreed */
  pad3(value: number): string {
    return String(value).padStart(3, "0");
  },

  /** Such as 999 or 1.5k. */
  formatK(value: number): string {
    return value < 1000 ? String(value) : `${(value / 1000).toFixed(1)}k`;
  },

  /** Local date, such as 2024_3_7. @agreed */
  todayKey(): string {
    const date = new Date(runningClock.now());
    return `${date.getFullYear()}_${date.getMonth() + 1}_${date.getDate()}`;
  },
};
