/*
 * Runs `UIManager` on the shared stage and timers, where tests step `ticks` to let time pass. The
 * entries of `ScreenTable` are all built from one small screen class, which writes its hide and
 * show calls to a shared log. The stage, open screens and timers outlive a single test, so the
 * hooks empty the log, set the clock, close screens and restore the window size. Later tests use
 * the same setup for the dark box, tips, shines and tweens.
 */
import { afterEach, beforeAll, beforeEach, expect, test, vi } from "vitest";
import { classRegistry } from "../engine/base/classRegistry.ts";
import { Node2D } from "../engine/stage/Node2D.ts";
import { pictures } from "../engine/stage/pictures.ts";
import { stage } from "../engine/stage/stage.ts";
import { runningClock } from "../engine/time/runningClock.ts";
import { runningTimer } from "../engine/time/runningTimer.ts";
import { ticks } from "../engine/time/ticks.ts";
import { timer } from "../engine/time/timer.ts";
import { EventName } from "./EventName.ts";
import { GlobalEvents } from "./GlobalEvents.ts";
import { inTheDark } from "./inTheDark.ts";
import { type ScreenEntry, ScreenTable } from "./ScreenTable.ts";
import { TweenTimeline } from "./TweenTimeline.ts";
import { UIBaseView } from "./UIBaseView.ts";
import { UIManager } from "./UIManager.ts";

const { IndexView, SignView, RankView, NoviceGiftView, DrawContinueView } = ScreenTable;
const log: string[] = [];

/**
 * Log lines start with `dataSource`, which holds the name given to `open`, so a test can tell
 * which screen was notified.
 */
class TestScreen extends UIBaseView {
  contentRoot = new Node2D();
  override onHide(): void {
    log.push(`${this.dataSource} hides`);
  }
  override onShow(): void {
    log.push(`${this.dataSource} shows`);
  }
  protected override createChildren(): void {
    this.height = 750;
    // With `left` and `right` at 0 the width follows the screen while the height stays 750; the
    // test of window ratios relies on this.
    Object.assign(this.contentRoot, { left: 0, right: 0, height: 750, centerY: 0 });
    this.addChild(this.contentRoot);
  }
}

beforeAll(() => {
  pictures.setManifest({ "game/tip_bar.png": [300, 94], "game/black.png": [8, 8] });
  // Screens are created through the class name in their entry, so each name must be registered
  // before a test opens it.
  for (const entry of Object.values(ScreenTable)) classRegistry.register(entry.class, TestScreen);
});
beforeEach(() => {
  log.length = 0;
  runningClock.set(() => timer.now + 1e6);
});
afterEach(async () => {
  UIManager.closeUIWithoutAny(ScreenTable.GetVipView);
  stage.resize(1334, 750);
  // `onShow` arrives some ticks after a close. Stepping here keeps late calls out of the next
  // test's log.
  await ticks.step(3);
});

/**
 * The `!` holds only for an entry that has a class and isn't open yet; otherwise `openUI` returns
 * undefined.
 */
const open = (entry: ScreenEntry, name = "") => UIManager.openUI(entry, name)!;

test("a new screen opens above all others", () => {
  const first = open(IndexView).zOrder;
  expect([open(SignView).zOrder, open(RankView).zOrder]).toEqual([first + 1, first + 2]);
  UIManager.closeUI(SignView);
  // The reopened screen goes above RankView at `first + 2` instead of returning to its old place
  // at `first + 1`.
  expect(open(SignView).zOrder).toBe(first + 3);
  expect(UIManager.openUI(SignView)).toBeUndefined();
  expect(UIManager.topUI()).toBe(UIManager.findUI(SignView));
});

test("entries with equal ids are different screens", () => {
  open(NoviceGiftView);
  const other = open(DrawContinueView);
  // A lookup by id alone would confuse the two screens here, so closing and finding must tell the
  // entries apart.
  UIManager.closeUI(NoviceGiftView);
  expect(UIManager.findUI(NoviceGiftView)).toBeNull();
  expect(UIManager.findUI(DrawContinueView)).toBe(other);
});

test("a screen is notified when it is covered, and when it is on top again", async () => {
  open(IndexView, "home");
  open(SignView, "sign");
  UIManager.blurTopUI(SignView);
  open(RankView, "rank");
  UIManager.closeUI(RankView);
  UIManager.closeUI(SignView);
  // Nothing is shown synchronously. Both closes happen before the next tick, so only the screen
  // that is on top by then is notified, and "sign shows" never appears.
  expect(log).toEqual(["home hides", "sign hides"]);
  await ticks.step(3);
  expect(log).toEqual(["home hides", "sign hides", "home shows"]);
  open(SignView, "sign");
  UIManager.closeUI(SignView);
  open(RankView, "rank");
  await ticks.step(3);
  // The first three entries were checked above. Home is covered by "sign" and then by "rank"
  // before a tick passes, so it hides twice with no "home shows" between.
  expect(log.slice(3)).toEqual(["home hides", "home hides"]);
});

test("a screen isn't shown again if another one opens while the top one closes", async () => {
  open(IndexView, "home");
  // The close call opens the next screen while "sign" is still being closed, so home must not be
  // told that it is on top.
  open(SignView, "sign").addCloseCall(() => open(RankView, "rank"), undefined);
  UIManager.closeUI(SignView);
  await ticks.step(3);
  expect(log).toEqual(["home hides", "home hides"]);
  expect(UIManager.topUI()).toBe(UIManager.findUI(RankView));
});

test("reports a screen without a class", () => {
  const error = vi.spyOn(console, "error").mockImplementation(() => {});
  const entry = { id: 1, class: "script/Nowhere" };
  expect(UIManager.openUI(entry)).toBeUndefined();
  expect(error).toHaveBeenCalledWith("openUI error", entry);
  error.mockRestore();
});

// The expected scale is the window width divided by 1334, but at most 1. A ratio of 4 / 3 gives a
// width of 1000 and 1000 / 1334 = 0.7496; a ratio of 2.4 gives 1800, which stays at 1.
test.each([
  [4 / 3, 0.7496],
  [16 / 9, 0.9995],
  [2.4, 1],
])("content fits a window of ratio %f", (ratio, scale) => {
  const screen = open(IndexView);
  stage.resize(750 * ratio, 750);
  // One screen was open during the resize and the other opens after it; both must fit.
  for (const shown of [screen, open(SignView)]) {
    const { contentRoot } = shown as TestScreen;
    expect(contentRoot.scaleX).toBeCloseTo(scale, 3);
    expect(contentRoot.width * contentRoot.scaleX).toBeCloseTo(750 * ratio);
  }
});

test("closing a screen removes its listeners, timers and timelines", async () => {
  const heard = vi.fn();
  const closed = vi.fn();
  const screen = open(IndexView);
  screen.regEvent(EventName.RefreshGold, heard);
  // The wrapper makes this a second, distinct listener for the same event, so removal has to go by
  // caller and not stop at one function.
  screen.regEvent(EventName.RefreshGold, () => heard());
  timer.once(50, screen, heard);
  runningTimer.once(50, screen, heard);
  // The timeline belongs to a child, so clearing only the screen's own tweens would leave it
  // looping.
  TweenTimeline.get(screen.getChildAt(0)!, { loop: true }).wait(50).call(heard);
  // `destroy` skips a missing function and still calls the next one.
  screen.addCloseCall(undefined, undefined);
  screen.addCloseCall(closed, closed);
  screen.closeData = "done";
  screen.destroy();
  // The screen is already destroyed, and closing it again must not repeat its close calls.
  UIManager.closeUI(IndexView);
  GlobalEvents.instance.event(EventName.RefreshGold);
  await ticks.stepMs(100);
  expect(heard).not.toHaveBeenCalled();
  expect(closed).toHaveBeenCalledExactlyOnceWith("done");
});

test("the dark covers the widest window, and is removed after an error", async () => {
  UIManager.initMaskBox();
  stage.resize(2400, 750);
  const touched = vi.fn();
  open(IndexView).on("mousedown", touched, touched);
  const touch = () => {
    // At a width of 2400, x = 2399 is the right edge, which a box sized for a narrower window
    // would leave open to touches.
    stage.pointer("down", 0, 2399, 10);
    stage.pointer("up", 0, 2399, 10);
  };
  const change = inTheDark(() => {
    touch();
    expect(touched).not.toHaveBeenCalled();
    throw new Error("broken");
  });
  // The ticks must run alongside the change, because its fades need time to pass; awaiting the
  // change first would wait forever.
  await Promise.all([expect(change).rejects.toThrow("broken"), ticks.stepMs(1000)]);
  touch();
  expect(touched).toHaveBeenCalledOnce();
});

test("a fade that is interrupted by another one resolves", async () => {
  UIManager.initMaskBox();
  const ends: string[] = [];
  const fade = (name: string, dark: boolean) => void UIManager.playDarkPageAni(dark).then(() => ends.push(name));
  fade("the match ends", true);
  await ticks.stepMs(200);
  fade("the gate opens", true);
  await ticks.stepMs(300);
  // The first fade started 500 ms ago and the second 300 ms ago. The interrupted one doesn't
  // resolve early, but waits until the dark is complete.
  expect(ends).toEqual([]);
  await ticks.stepMs(150);
  expect(ends).toEqual(["the match ends", "the gate opens"]);
  fade("light", false);
  fade("dark", true);
  await ticks.step();
  // A fade to light that is replaced by one to dark resolves within a tick, so its caller isn't
  // left waiting.
  expect(ends.at(-1)).toBe("light");
  await ticks.stepMs(450);
  expect(ends.at(-1)).toBe("dark");
});

test("shows up to three tips above each other", async () => {
  for (const text of ["a", "b", "c", "d"]) UIManager.showTips(text);
  // Bars are grandchildren of the stage. Those at half opacity or less count as gone, so the
  // checks needn't hit the exact end of a fade.
  const bars = () => stage.children.flatMap((node) => node.children).filter((bar) => bar.visible && bar.alpha > 0.5);
  const shown = () => bars().length;
  await ticks.stepMs(500);
  expect(shown()).toBe(3);
  const heights = bars()
    .map(({ y }) => y)
    .sort((a, b) => b - a);
  heights.slice(1).forEach((y, i) => expect(heights[i] - y).toBeGreaterThan(60));
  await ticks.stepMs(1600);
  expect(shown()).toBe(0);
  UIManager.showTips("e");
  await ticks.stepMs(500);
  expect(shown()).toBe(1);
});

test("a repeated tip is shown once, until its last repetition ends", async () => {
  const shown = () =>
    stage.children.flatMap((node) => node.children).filter((bar) => bar.visible && bar.alpha > 0.5).length;
  for (let i = 0; i < 4; i++) {
    UIManager.showTips("a");
    await ticks.stepMs(500);
  }
  // The last repetition was at 1500 ms and it is now 2400 ms. A tip shown once is gone after 2100
  // ms, so the repetitions must have extended this one.
  await ticks.stepMs(400);
  expect(shown()).toBe(1);
  await ticks.stepMs(1200);
  expect(shown()).toBe(0);
});

test("input is unblocked after a shine, even if its screen was closed", async () => {
  const screen = open(IndexView);
  const done = vi.fn();
  UIManager.ButtonSaoGuangAni(screen.addChild(new Node2D()), done, false, true);
  // Two shines overlap, one on a child and one on the screen itself, yet `done` runs once and
  // input returns after both nodes are closed.
  UIManager.ButtonSaoGuangAni(screen, done, false, true);
  expect(stage.inputEnabled).toBe(false);
  UIManager.closeUI(IndexView);
  await ticks.stepMs(1050);
  expect(stage.inputEnabled).toBe(true);
  expect(done).toHaveBeenCalledOnce();
});

// The last column is where the tween stops: one unit past the target for width and scale, 0.1 for
// alpha, in the direction of movement. From 100 to 95 it ends at 94.
test.each([
  ["width", 100, 95, 94],
  ["alpha", 1, 0, -0.1],
  ["scaleX", 1, 3, 4],
] as const)("tweens %s beyond its target", async (property, from, target, end) => {
  const node = new Node2D();
  node[property] = from;
  const done = vi.fn();
  UIManager.TweenTo(node, target, done, 1, property);
  await ticks.step(20);
  expect(node[property]).toBeCloseTo(end);
  expect(done).toHaveBeenCalledOnce();
});
