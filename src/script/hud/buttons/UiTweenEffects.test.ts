import { afterEach, beforeEach, expect, test } from "vitest";
import { TweenTimeline } from "../../../core/TweenTimeline.ts";
import { Node2D } from "../../../engine/stage/Node2D.ts";
import { runningClock } from "../../../engine/time/runningClock.ts";
import { ticks } from "../../../engine/time/ticks.ts";
import { timer } from "../../../engine/time/timer.ts";
import { UiTweenEffects } from "./UiTweenEffects.ts";

beforeEach(() => runningClock.set(() => timer.now));
afterEach(() => runningClock.set());

test("repeated calls start only one animation", async () => {
  const node = Object.assign(new Node2D(), { width: 100, height: 50 });
  UiTweenEffects.shake(node);
  for (let i = 0; i < 3; i++) UiTweenEffects.breathe(node, 1000);
  const widest = async (ms: number) => {
    const end = timer.now + ms;
    let most = 0;
    for (; timer.now < end; await ticks.step()) most = Math.max(most, node.scaleX);
    return most;
  };
  expect(await widest(850)).toBeCloseTo(1.2, 1);
  expect([await widest(900), node.rotation]).toEqual([1, 0]);
  TweenTimeline.clear(node);
});

test("the shine moves over a part from left to right, inside its edges", async () => {
  const node = Object.assign(new Node2D(), { width: 100, height: 50 });
  const light = UiTweenEffects.sweep(node, 30, 100);
  UiTweenEffects.sweep(node);
  expect(node.children.filter(({ renderType }) => renderType === "mask")).toHaveLength(1);
  for (const pass of [300, 500]) {
    await ticks.stepMs(pass);
    expect(Math.abs(light.x)).toBeLessThan(15);
  }
  node.children.forEach(TweenTimeline.clear);
});
