import type { Handler } from "../engine/base/EventDispatcher.ts";
import { timer } from "../engine/time/timer.ts";

const HOUR = 3_600_000;
/** The game's days begin at midnight eight hours east of Greenwich, wherever the player is. */
const ZONE = 8;

/** Calls that only their number can cancel: each has an owner of its own. */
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

/** Local midnight of the Monday before. */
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

  /** Hours, minutes and seconds; the hours don't stop at 24. */
  formatTime(seconds: number, separator = ":"): string {
    return TimeUtils.formatTen(Math.trunc(seconds / 3600)) + separator + TimeUtils.formatMinute(seconds, separator);
  },

  /** Minutes and seconds within the hour. */
  formatMinute(seconds: number, separator = ":"): string {
    const parts = [Math.trunc(seconds / 60) % 60, Math.trunc(seconds % 60)];
    return parts.map((part) => TimeUtils.formatTen(part)).join(separator);
  },

  /** The device's date and time of day, such as 2024-03-07-09-05-03. */
  formatDateTime(time: number, separator = "-"): string {
    const date = new Date(time);
    const day = [date.getFullYear(), date.getMonth() + 1, date.getDate()];
    const clock = [date.getHours(), date.getMinutes(), date.getSeconds()];
    return [...day, ...clock].map((part) => TimeUtils.formatTen(part)).join(separator);
  },

  dayIndex(time: number): number {
    return Math.trunc((time / HOUR + ZONE) / 24);
  },

  /** Month from 1, and day of the month, in the game's zone. */
  monthAndDay(time: number): [month: number, day: number] {
    const date = new Date(time + ZONE * HOUR);
    return [date.getUTCMonth() + 1, date.getUTCDate()];
  },

  /** Counted in blocks of seven days that begin on Thursdays. @agreed */
  weekIndex(time: number): number {
    return Math.trunc((time / HOUR + ZONE) / 168);
  },

  isSameDay(a: number, b: number): boolean {
    return TimeUtils.dayIndex(a) === TimeUtils.dayIndex(b);
  },

  /** Weeks begin on Mondays, in the device's time zone. */
  isSameWeek(a: number, b: number): boolean {
    return weekStart(a) === weekStart(b);
  },

  /** Belongs to nobody: only `clearTimeout` stops it. Returns its number. */
  setTimeout(handler: Handler, caller: unknown, ms: number, ...args: unknown[]): number {
    return timeouts.add(handler, caller, ms, args);
  },

  clearTimeout(id: number): void {
    timeouts.cancel(id);
  },

  /** Belongs to nobody: only `clearInterval` stops it. Returns its number. */
  setInterval(handler: Handler, caller: unknown, ms: number, ...args: unknown[]): number {
    return intervals.add(handler, caller, ms, args);
  },

  clearInterval(id: number): void {
    intervals.cancel(id);
  },

  /** Ends with the first of `args`, on a later tick; never, once the caller's timers are cleared. */
  async timeOnce<T = undefined>(ms: number, caller: unknown, args: readonly T[] = []): Promise<T> {
    await timer.wait(ms, caller);
    return args[0];
  },

  /** As `timeOnce`, counted in ticks. */
  async frameOnce<T = undefined>(frames: number, caller: unknown, args: readonly T[] = []): Promise<T> {
    await timer.waitFrames(frames, caller);
    return args[0];
  },
};
