/*
 * Plays the scene transition by stepping the ticks by hand and checks what it covers, hides and
 * blocks. The transition keeps its two pages and uses them again in later tests, so each test
 * starts with the state the previous one left behind.
 */
import { expect, test } from "vitest";
import { Node2D } from "../../engine/stage/Node2D.ts";
import { pictures } from "../../engine/stage/pictures.ts";
import { stage } from "../../engine/stage/stage.ts";
import type { View } from "../../engine/stage/View.ts";
import { ticks } from "../../engine/time/ticks.ts";
import "../../ui/ani/CutToA_aniUI.ts";
import "../../ui/ani/CutToB_aniUI.ts";
import { cutPages } from "./cutPages.ts";

pictures.setManifest({ "game/black.png": [128, 128] });

test.each([1000, 1334, 1700, 2600])("covers all corners of a stage %i wide", async (width) => {
  stage.resize(width, 750);
  const covered = cutPages.playPageAni(true);
  await ticks.stepMs(600);
  await covered;
  // Finds the covering page, since playing it has hidden the clearing one.
  const page = stage.children.find((node) => node.visible) as View;
  const band = page.getChildAt(0)!.getChildAt(0)!;
  for (const [x, y] of [
    [0, 0],
    [width, 0],
    [0, 750],
    [width, 750],
  ] as const) {
    // In the band's own coordinates its picture spans 0 to 128 both ways, so a stage corner
    // outside that range would stay uncovered.
    const { x: along, y: across } = band.stageToLocal({ x, y });
    expect(Math.min(along, across) >= 0 && Math.max(along, across) <= 128, `${along}, ${across}`).toBe(true);
  }
});

test("disappears when the scene is left", async () => {
  // The ticks are stepped alongside, because the promise waits for the end of the animation.
  await Promise.all([cutPages.playPageAni(true), ticks.stepMs(600)]);
  cutPages.endPageAni();
  expect(stage.children.filter((node) => node.visible)).toEqual([]);
});

test("blocks touches only while it covers the stage", async () => {
  const button = stage.addChildAt(Object.assign(new Node2D(), { width: 1000, height: 750, mouseEnabled: true }), 0);
  const presses: boolean[] = [];
  for (const isCovering of [true, false]) {
    let isPressed = false;
    // In the covered round this listener doesn't fire and is still there in the next one, but then
    // it sets the variable of its own round, whose result is already stored.
    button.once("mousedown", button, () => (isPressed = true));
    void cutPages.playPageAni(isCovering);
    await ticks.step();
    stage.pointer("down", 1, 500, 400);
    stage.pointer("up", 1, 500, 400);
    presses.push(isPressed);
    // Lets the animation finish before the next round starts.
    await ticks.stepMs(600);
  }
  expect(presses).toEqual([false, true]);
  button.destroy();
});
