import { expect, test, vi } from "vitest";
import { ticks } from "../engine/time/ticks.ts";
import { timer } from "../engine/time/timer.ts";
import { TimeUtils } from "./TimeUtils.ts";

const utc = (text: string) => Date.parse(`${text}Z`);
const local = (text: string) => Date.parse(text);

test("days change at midnight in the time zone UTC+8", () => {
  expect(TimeUtils.isSameDay(utc("2024-03-07T15:59:59"), utc("2024-03-07T16:00:00"))).toBe(false);
  expect(TimeUtils.isSameDay(utc("2024-03-06T16:00:00"), utc("2024-03-07T15:59:59"))).toBe(true);
});

test.each([
  ["Monday and the Sunday before", "2024-03-04T00:10", "2024-03-03T23:50", false],
  ["Sunday and its Monday", "2024-03-10T23:00", "2024-03-04T01:00", true],
  ["Tuesday and the one before", "2024-03-12T08:00", "2024-03-05T09:00", false],
  ["one day", "2024-03-05T08:00", "2024-03-05T07:00", true],
])("same week: %s", (_name, later, earlier, same) => {
  expect(TimeUtils.isSameWeek(local(later), local(earlier))).toBe(same);
});

test("formats times", () => {
  expect(TimeUtils.formatTime(86_401)).toBe("24:00:01");
  expect(TimeUtils.formatTime(3725)).toBe("01:02:05");
  expect(TimeUtils.formatMinute(3725)).toBe("02:05");
  expect(TimeUtils.formatDateTime(local("2024-03-07T09:05:03"))).toBe("2024-03-07-09-05-03");
});

test("scheduled calls are only cancelled by their id", async () => {
  const [once, stopped, loop] = [vi.fn(), vi.fn(), vi.fn()];
  const owner = {};
  const fired = TimeUtils.setTimeout(once, owner, 50, "a", 1);
  TimeUtils.clearTimeout(TimeUtils.setTimeout(stopped, owner, 50));
  const repeating = TimeUtils.setInterval(loop, owner, 100);
  timer.clearAll(owner);
  await ticks.stepMs(350);
  TimeUtils.clearInterval(repeating);
  TimeUtils.clearTimeout(fired);
  await ticks.stepMs(350);
  expect(once).toHaveBeenCalledExactlyOnceWith("a", 1);
  expect(stopped).not.toHaveBeenCalled();
  expect(loop).toHaveBeenCalledTimes(3);
});

test("several waits of an owner run at once, and are cleared together", async () => {
  const owner = {};
  const ended: string[] = [];
  const wait = async (ms: number, name: string) => ended.push(await TimeUtils.timeOnce(ms, owner, [name]));
  void wait(0, "first");
  void wait(100, "second");
  void wait(500, "third");
  await ticks.stepMs(200);
  timer.clearAll(owner);
  await ticks.stepMs(600);
  expect(ended).toEqual(["first", "second"]);
});
