import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { runningClock } from "../engine/time/runningClock.ts";
import { ticks } from "../engine/time/ticks.ts";
import { timer } from "../engine/time/timer.ts";
import { PausableTimer } from "./PausableTimer.ts";
import { TweenTimeline } from "./TweenTimeline.ts";

let ahead = 0;
beforeEach(() => {
  ahead = 0;
  runningClock.set(() => timer.now + ahead);
});
afterEach(() => runningClock.set());

test("plays its steps one after another", async () => {
  const node = { x: 0, y: 5, name: "" };
  const done = vi.fn();
  const goal = { x: 10, y: 5, unknown: 3 };
  TweenTimeline.get(node).wait(100).to(goal, 200).set({ name: "there" }).call(done, node, [1]);
  await ticks.stepMs(200);
  expect(node.x).toBeCloseTo(5, 0);
  expect(node.name).toBe("");
  await ticks.stepMs(150);
  expect(node).toEqual({ x: 10, y: 5, name: "there" });
  expect(done).toHaveBeenCalledExactlyOnceWith(1);
});

test("after a stall a loop catches up on a whole round in order, then restarts from its first values", async () => {
  const node = { rotation: 0 };
  const seen: number[] = [];
  const note = () => seen.push(node.rotation);
  TweenTimeline.get(node, { loop: true })
    .wait(2000)
    .to({ rotation: 14 }, 100)
    .call(note)
    .to({ rotation: -14 }, 160)
    .call(note);
  await ticks.step();
  ahead = 5000;
  await ticks.step();
  expect(seen).toEqual([14, -14]);
  await ticks.stepMs(2050);
  expect(node.rotation).toBeGreaterThan(0);
  expect(node.rotation).toBeLessThan(14);
  TweenTimeline.clear(node);
});

test("a called function may clear its timeline", async () => {
  const node = { x: 0 };
  const later = vi.fn();
  const line = TweenTimeline.get(node);
  line.call(() => line.clear()).call(later);
  await ticks.step(3);
  expect(later).not.toHaveBeenCalled();
});

test("repeats its last steps", async () => {
  const calls: string[] = [];
  const say = (word: string) => calls.push(word);
  TweenTimeline.get({}).call(say, null, ["a"]).call(say, null, ["b"]).call(say, null, ["c"]).repeat(2, 2);
  await ticks.step();
  expect(calls.join("")).toBe("abcbcbc");
});

test("`once` replaces all other timelines of its target", async () => {
  const node = { x: 0, y: 0 };
  TweenTimeline.get(node).to({ x: 10 }, 50);
  TweenTimeline.get(node).to({ x: 20 }, 50);
  TweenTimeline.once(node).to({ y: 1 }, 50);
  await ticks.stepMs(100);
  expect(node).toEqual({ x: 0, y: 1 });
});

test("a kept timeline pauses until it gets another step", async () => {
  const node = { x: 0 };
  const line = TweenTimeline.get(node, { once: false }).to({ x: 10 }, 50);
  await ticks.stepMs(500);
  line.to({ x: 0 }, 100);
  await ticks.stepMs(50);
  expect(node.x).toBeCloseTo(5, 0);
  line.clear();
});

test("a timer pauses for a time, which isn't measured", async () => {
  const tick = vi.fn();
  const pausable = new PausableTimer(tick, undefined);
  await ticks.stepMs(100);
  pausable.await(500);
  const calls = tick.mock.calls.length;
  await ticks.stepMs(490);
  expect(tick).toHaveBeenCalledTimes(calls);
  await ticks.stepMs(110);
  expect(pausable.running).toBe(true);
  expect(pausable.runTime).toBeGreaterThanOrEqual(150);
  expect(pausable.runTime).toBeLessThanOrEqual(200);
  pausable.clear();
});

test("setting back the device's clock delays nothing", async () => {
  const node = { x: 0 };
  TweenTimeline.get(node).to({ x: 10 }, 100);
  const pausable = new PausableTimer(() => {}, undefined);
  pausable.await(100);
  await ticks.stepMs(50);
  ahead = -3_600_000;
  await ticks.stepMs(100);
  expect(node.x).toBe(10);
  expect(pausable.running).toBe(true);
  pausable.clear();
});
