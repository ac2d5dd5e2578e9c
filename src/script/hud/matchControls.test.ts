import { afterEach, beforeAll, beforeEach, expect, test } from "vitest";
import { playInNode } from "../../../tests/playInNode.ts";
import { createView } from "../../engine/stage/createView.ts";
import { Node2D } from "../../engine/stage/Node2D.ts";
import { stage } from "../../engine/stage/stage.ts";
import type { View } from "../../engine/stage/View.ts";
import { ticks } from "../../engine/time/ticks.ts";
import { timer } from "../../engine/time/timer.ts";
import { AttkBtn } from "../component/AttkBtn.ts";
import { CdBtn } from "../component/CdBtn.ts";
import { HideBtn } from "../component/HideBtn.ts";
import { monstIcon } from "../component/monstIcon.ts";
import { Rocker } from "../component/Rocker.ts";
import { SkillBtn } from "../component/SkillBtn.ts";

beforeAll(async () => {
  await playInNode.open();
  await playInNode.loadTables();
  stage.multiTouch = true;
});
let shown: View[] = [];
beforeEach(() => ticks.step(30));
afterEach(() => {
  for (const view of shown) view.destroy();
  shown = [];
});

function show<T extends View>(Type: new () => T, x = 0): T {
  const view = stage.addChild(createView(Type));
  view.x = x;
  shown.push(view);
  return view;
}

test("a thumb on a fading cover steers as soon as the cover is gone", async () => {
  const rocker = show(Rocker);
  const cover = stage.addChild(Object.assign(new Node2D(), { width: 1334, height: 750, mouseEnabled: true }));
  let strength = 0;
  rocker.bindControl((_, pushed) => (strength = pushed));
  stage.pointer("down", 1, 230, 130);
  await ticks.step(3);
  expect(strength).toBe(0);
  cover.destroy();
  await ticks.step(3);
  expect(strength).toBeGreaterThan(0.5);
  stage.pointer("up", 1, 230, 130);
  expect(strength).toBe(0);
});

test("a new finger takes the stick if the release of the last one was lost", async () => {
  const rocker = show(Rocker);
  const reports: [number, number][] = [];
  rocker.bindControl((...report) => reports.push(report));
  stage.pointer("down", 1, 130, 65);
  await ticks.step();
  stage.pointer("down", 2, 130, 230);
  await ticks.step();
  expect(reports.at(-1)![0]).toBe(180);
  stage.pointer("cancel", 1, 130, 65);
  await ticks.step();
  expect(reports.at(-1)).toEqual([0, expect.closeTo(0.77, 1)]);
  stage.pointer("up", 2, 130, 230);
  expect(reports.at(-1)).toEqual([0, 0]);
});

test("the stick reports angle and strength in each tick until its finger is released anywhere", async () => {
  const rocker = show(Rocker);
  const reports: [number, number][] = [];
  rocker.bindControl((...report) => reports.push(report));
  const last = () => reports.at(-1);
  expect(last()).toEqual([-1, 0]);

  stage.pointer("down", 1, 130, 65);
  await ticks.step();
  expect(last()).toEqual([180, 0.5]);
  stage.pointer("move", 1, 165, 130);
  await ticks.step();
  expect([last(), rocker.stick.x]).toEqual([[90, 0.5], 165]);
  stage.pointer("move", 1, 143, 130);
  await ticks.step();
  expect(last()).toEqual([90, 0.5]);
  stage.pointer("move", 1, 130, 330);
  await ticks.step();
  expect([last(), rocker.stick.x, rocker.stick.y]).toEqual([[0, 1], 130, 260]);

  stage.pointer("down", 2, 20, 130);
  stage.pointer("move", 2, 10, 130);
  stage.pointer("up", 2, 10, 130);
  await ticks.step();
  expect(last()).toEqual([0, 1]);

  stage.pointer("up", 1, 900, 700);
  expect([last(), rocker.stick.y]).toEqual([[0, 0], 130]);
  const count = reports.length;
  await ticks.step(3);
  expect(reports).toHaveLength(count);

  stage.pointer("down", 1, 5, 5);
  rocker.removeControl();
  expect(last()).toEqual([-1, 0]);
  stage.pointer("move", 1, 200, 130);
  await ticks.step();
  expect(last()).toEqual([-1, 0]);
  stage.pointer("up", 1, 200, 130);
  stage.pointer("down", 1, 255, 130);
  await ticks.step();
  expect(last()![0]).toBe(90);
  stage.pointer("cancel", 1, 255, 130);
  expect(last()).toEqual([90, 0]);

  stage.pointer("down", 1, 143, 130);
  await ticks.step();
  expect(last()).toEqual([90, 0.5]);
  stage.pointer("up", 1, 143, 130);
});

test("only a thumb that waits on the appearing stick steers at once", async () => {
  const rocker = show(Rocker);
  let strength = 0;
  rocker.visible = false;
  stage.pointer("down", 1, 400, 30);
  stage.pointer("move", 1, 130, 30);
  rocker.visible = true;
  rocker.bindControl((_, per) => (strength = per));
  await ticks.step();
  expect(strength).toBe(0);
  rocker.visible = false;
  stage.pointer("down", 2, 130, 30);
  rocker.visible = true;
  rocker.bindControl((_, per) => (strength = per));
  await ticks.step();
  expect(strength).toBeCloseTo(0.77, 1);
  for (const finger of [1, 2]) stage.pointer("up", finger, 130, 30);
  expect(strength).toBe(0);
});

test("releasing a finger over a pressed button still releases the stick", async () => {
  const rocker = show(Rocker);
  const button = show(HideBtn, 600);
  let strength = 0;
  let presses = 0;
  rocker.bindControl((_, per) => (strength = per));
  button.bindClick(() => presses++, undefined);
  button.showBtn(true);
  await ticks.step(20);
  stage.pointer("down", 1, 130, 30);
  stage.pointer("move", 1, 610, 10);
  stage.pointer("down", 2, 600, 10);
  await ticks.step();
  expect(strength).toBe(1);
  stage.pointer("up", 1, 610, 10);
  stage.pointer("up", 2, 600, 10);
  await ticks.step(3);
  expect([strength, presses]).toEqual([0, 1]);
});

test("the strike button has a cool-down, and shows it", async () => {
  const button = show(AttkBtn);
  const start = timer.now;
  const taken: number[] = [];
  let early = 0;
  button.bindClick(() => taken.push(timer.now - start) > 0, 2800);
  button.bindInCoolTimeClick(() => early++);
  button.showBtn(true);
  button.onClick();
  while (timer.now - start < 400) await ticks.step();
  expect([button.time_txt.text, button.skillMask.visible]).toEqual(["2.4s", true]);
  while (timer.now - start < 2799) {
    button.onClick();
    expect(taken).toEqual([0]);
    await ticks.step();
  }
  expect(early).toBeGreaterThan(100);
  await playInNode.tap(button);
  expect(taken).toHaveLength(2);
  await ticks.step();
  expect(button.skillMask.visible).toBe(true);

  button.resetBtnState();
  expect([button.visible, button.skillMask.visible]).toEqual([false, false]);
  button.bindClick(() => false, 2800);
  button.onClick();
  expect(button.skillMask.visible).toBe(false);
});

test("failed calls and forbidden skills shake their button, without a cool-down", async () => {
  const call = show(CdBtn);
  const skill = show(SkillBtn, 300);
  let used = 0;
  call.bindClick(() => false, 1000);
  skill.bindClick(() => ++used > 0, 1000);
  call.showBtn(true);
  skill.showBtn(true);
  skill.OnStopSkill(true);
  await playInNode.tap(call);
  await playInNode.tap(skill);
  await ticks.step();
  expect([call.skillMask.visible, used]).toEqual([false, 0]);
  expect([call, skill].map(({ btn }) => btn.rotation !== 0)).toEqual([true, true]);
  skill.OnStopSkill(false);
  await playInNode.tap(skill);
  expect(used).toBe(1);
});

test("a button flashes once when it is enabled, and works while it appears", async () => {
  const button = show(HideBtn, 100);
  let presses = 0;
  button.showBtn(true);
  button.bindClick(() => presses++, undefined);
  await playInNode.tap(button);
  await ticks.step(30);
  expect([presses, button.btn.scaleX, button.shine_ani.visible]).toEqual([1, 1, false]);
  button.showBtn(true);
  expect(button.shine_ani.visible).toBe(false);
  button.showBtn(false);
  button.showBtn(true);
  expect(button.shine_ani.visible).toBe(true);
});

test("the icon of a called creature counts its time down", async () => {
  const icon = show(monstIcon);
  icon.initMonst(300102, 0.5);
  icon.startTimeOut();
  await ticks.stepMs(110);
  expect(icon.time_txt.text).toBe("0.4s");
  await ticks.stepMs(420);
  expect([icon.skillMask.visible, icon.mbox.visible]).toEqual([false, false]);
  await ticks.stepMs(200);
  expect(icon.mbox.visible).toBe(true);
});
