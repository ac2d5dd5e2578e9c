import type { Handler } from "../engine/base/EventDispatcher.ts";
import { timer } from "../engine/time/timer.ts";

const HOUR = 3_600_000;
/** Offset from UTC in hours of the zone in which the game's days begin, wherever the player is. */
const TIME_ZONE = 8;

/** Timers that are cancelled by id. Each has its own owner. */
class Schedule {
  private owners = new Map<number, object>();
  private last = 0;

  constructor(private readonly repeats: boolean) {}

  add(handler: Handler, caller: unknown, ms: number, args: unknown[]): number {
    const id = ++this.last;
    const owner = {};
    this.owners.set(id, owner);
    const run = () => {
      if (!this.repeats) this.owners.delete(id);
      return handler.apply(caller, args);
    };
    if (this.repeats) timer.loop(ms, owner, run);
    else timer.once(ms, owner, run);
    return id;
  }

  cancel(id: number): void {
    const owner = this.owners.get(id);
    if (!owner) return;
    this.owners.delete(id);
    timer.clearAll(owner);
  }
}

const timeouts = new Schedule(false);
const intervals = new Schedule(true);

/** Monday of that week, at midnight in local time. */
function weekStart(time: number): number {
  const date = new Date(time);
  date.setHours(0, 0, 0, 0);
  date.setDate(date.getDate() - ((date.getDay() + 6) % 7));
  return date.getTime();
}

export const TimeUtils = {
  formatTen(n: number): string {
    return n <= 9 ? `0${n}` : `${n}`;
  },

  /** Hours, minutes and seconds. Hours may exceed 24. */
  formatTime(seconds: number, separator = ":"): string {
    return TimeUtils.formatTen(Math.trunc(seconds / 3600)) + separator + TimeUtils.formatMinute(seconds, separator);
  },

  /** Minutes and seconds within the hour. */
  formatMinute(seconds: number, separator = ":"): string {
    const parts = [Math.trunc(seconds / 60) % 60, Math.trunc(seconds % 60)];
    return parts.map((part) => TimeUtils.formatTen(part)).join(separator);
  },

  /** Local date and time, such as 2024-03-07-09-05-03. */
  formatDateTime(time: number, separator = "-"): string {
    const date = new Date(time);
    const day = [date.getFullYear(), date.getMonth() + 1, date.getDate()];
    const clock = [date.getHours(), date.getMinutes(), date.getSeconds()];
    return [...day, ...clock].map((part) => TimeUtils.formatTen(part)).join(separator);
  },

  dayIndex(time: number): number {
    return Math.trunc((time / HOUR + TIME_ZONE) / 24);
  },

  /** Month (1 to 12) and day in the game's time zone. */
  monthAndDay(time: number): [month: number, day: number] {
    const date = new Date(time + TIME_ZONE * HOUR);
    return [date.getUTCMonth() + 1, date.getUTCDate()];
  },

  /** Number of the week, for weeks that begin on Thursday. @agreed */
  weekIndex(time: number): number {
    return Math.trunc((time / HOUR + TIME_ZONE) / 168);
  },

  isSameDay(a: number, b: number): boolean {
    return TimeUtils.dayIndex(a) === TimeUtils.dayIndex(b);
  },

  /** For weeks that begin on Monday, in local time. */
  isSameWeek(a: number, b: number): boolean {
    return weekStart(a) === weekStart(b);
  },

  /** Returns an id for `clearTimeout`. Clearing the caller's timers doesn't cancel it. */
  setTimeout(handler: Handler, caller: unknown, ms: number, ...args: unknown[]): number {
    return timeouts.add(handler, caller, ms, args);
  },

  clearTimeout(id: number): void {
    timeouts.cancel(id);
  },

  /** Returns an id for `clearInterval`. Clearing the caller's timers doesn't cancel it. */
  setInterval(handler: Handler, caller: unknown, ms: number, ...args: unknown[]): number {
    return intervals.add(handler, caller, ms, args);
  },

  clearInterval(id: number): void {
    intervals.cancel(id);
  },

  /** Resolves with the first of `args` after a time. Never resolves if the caller's timers are cleared. */
  async timeOnce<T = undefined>(ms: number, caller: unknown, args: readonly T[] = []): Promise<T> {
    await timer.wait(ms, caller);
    return args[0];
  },

  /** As `timeOnce`, in ticks. */
  async frameOnce<T = undefined>(frames: number, caller: unknown, args: readonly T[] = []): Promise<T> {
    await timer.waitFrames(frames, caller);
    return args[0];
  },
};
