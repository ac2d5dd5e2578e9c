/*
 * Sends pointer events to a button on the stage and checks what the binders of `CommonUtils` make
 * of them. Each test gets a fresh button covering x 100 to 180 and y 100 to 140, so `click` at
 * (120, 120) hits it. Time passes through `ticks`, which drives both the click interval and the
 * press tweens.
 */
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { Node2D } from "../../engine/stage/Node2D.ts";
import { stage } from "../../engine/stage/stage.ts";
import { runningClock } from "../../engine/time/runningClock.ts";
import { ticks } from "../../engine/time/ticks.ts";
import { timer } from "../../engine/time/timer.ts";
import { CommonUtils } from "../CommonUtils.ts";
import { EventName } from "../EventName.ts";
import { GlobalEvents } from "../GlobalEvents.ts";

const sound = vi.fn();
let button: Node2D;

beforeEach(() => {
  // A binding starts with its last click at 0, so a clock reading below 300 would reject the first
  // click.
  runningClock.set(() => timer.now + 1e6);
  sound.mockClear();
  GlobalEvents.instance.on(EventName.SOUND_MGR_PLAY_BTN_CLICK, sound, sound);
  button = stage.addChild(new Node2D());
  Object.assign(button, { x: 100, y: 100, width: 80, height: 40 });
});
afterEach(() => {
  button.destroy();
  runningClock.set();
});

async function click(): Promise<void> {
  stage.pointer("down", 0, 120, 120);
  stage.pointer("up", 0, 120, 120);
  await ticks.step();
}

test("ignores clicks in quick succession", async () => {
  const handler = vi.fn();
  CommonUtils.addClick(button, handler, button, false, undefined, ["a"]);
  await click();
  await ticks.stepMs(230);
  await click();
  await ticks.stepMs(50);
  // The ignored click doesn't restart the interval. Otherwise this one, about 50 ms later, would
  // be ignored too.
  await click();
  expect(handler).toHaveBeenCalledTimes(2);
  expect(handler).toHaveBeenLastCalledWith("a", expect.objectContaining({ type: "click" }));
  expect(sound).toHaveBeenCalledTimes(2);
});

test("`once` accepts a single click, but the button still reacts to presses", async () => {
  const handler = vi.fn();
  CommonUtils.addClick(button, handler, button, true);
  await click();
  await ticks.stepMs(400);
  await click();
  expect(handler).toHaveBeenCalledTimes(1);
  // `once` removes only the click listener. The press tween takes 200 ms, so after 250 ms the
  // scale is 1 + 0.05.
  stage.pointer("down", 0, 120, 120);
  await ticks.stepMs(250);
  expect(button.scaleX).toBeCloseTo(1.05);
  stage.pointer("up", 0, 120, 120);
});

// `addClick` delays its sound until after the handler, so the flag can suppress it; the
// pass-through variant plays first.
test.each([
  ["addClick", 0, 0],
  ["addClickNoSound", 0, 0],
  ["addClickPassThrough", 1, 1],
] as const)("%s: the handler's own sound, and events of the parent", async (name, sounds, heard) => {
  const parent = vi.fn();
  stage.on("click", parent, parent);
  CommonUtils[name](button, () => (CommonUtils.StopPlayclicksound = true), button);
  await click();
  expect(sound).toHaveBeenCalledTimes(sounds);
  expect(parent).toHaveBeenCalledTimes(heard);
  CommonUtils.StopPlayclicksound = false;
  stage.offAllCaller(parent);
});

test("a mirrored button is scaled about its centre, and restored when the finger leaves it", async () => {
  // Mirrored about its left edge, the button needs x = 180 to cover the same area.
  Object.assign(button, { scaleX: -1, x: 180 });
  const place = button.localToStage({ x: 0, y: 0 });
  CommonUtils.addClick(button, () => {}, button);
  expect(button.localToStage({ x: 0, y: 0 })).toEqual(place);
  stage.pointer("down", 0, 120, 120);
  await ticks.stepMs(250);
  expect(button.scaleX).toBeCloseTo(-1.05);
  stage.pointer("move", 0, 500, 500);
  await ticks.stepMs(250);
  expect(button.scaleX).toBe(-1);
  stage.pointer("up", 0, 500, 500);
});

test("a button that is bound again in its handler keeps its size", async () => {
  // Rebinding happens while the button is still enlarged. If 1.05 were read as its resting scale,
  // it would grow with each round.
  const bind = () => CommonUtils.addClick(button, bind, button);
  bind();
  for (let i = 0; i < 5; i++) {
    stage.pointer("down", 0, 120, 120);
    await ticks.stepMs(350);
    stage.pointer("up", 0, 120, 120);
  }
  await ticks.stepMs(400);
  expect(button.scaleX).toBe(1);
});
