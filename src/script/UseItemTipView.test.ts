/*
 * Runs the dialog through its cases: an item is used if the player has one, otherwise a video is
 * watched. Each row names the item, the amount owned and the expected result.
 */
import { afterEach, beforeAll, expect, test, vi } from "vitest";
import { playInNode } from "../../tests/playInNode.ts";
import { ScreenTable } from "../core/ScreenTable.ts";
import { UIManager } from "../core/UIManager.ts";
import { ticks } from "../engine/time/ticks.ts";
import type { UseItemTipView } from "./UseItemTipView.ts";

const { until, tap } = playInNode;

// Once for all rows, as the tables do not change between them.
beforeAll(async () => {
  await playInNode.open();
  await playInNode.loadTables();
});
// Also closes a dialog that a failed row has left open.
afterEach(() => UIManager.closeUI(ScreenTable.UseItemTipView));

// `left` is the amount afterwards: a used card goes from 2 to 1, a pass stays at 1, and a video
// raises the passes from 0 to 1.
test.each([
  ["a card that the player has", 100102001, 2, { way: 2, left: 1, hint: "" }],
  ["one that gives fragments", 100202001, 1, { way: 2, left: 0, hint: "使用体验卡可以获得角色碎片哦" }],
  ["none left", 100102001, 0, { way: 1, left: 0, hint: "完成视频试用可获得额外碎片哦" }],
  ["none left, and a video brings no fragments", 101502001, 0, { way: 1, left: 0, hint: "" }],
  ["a gate pass for a video", 50, 0, { way: 1, left: 1, hint: "" }],
  ["a gate pass that the player keeps", 50, 1, { way: 2, left: 1, hint: "" }],
])("%s", async (_, targetSkinId, have, { way, left, hint }) => {
  const player = playInNode.newPlayer();
  player.addProp(targetSkinId, have);
  const suc = vi.fn<(way: number) => void>();
  const dialog = UIManager.openUI<UseItemTipView>(ScreenTable.UseItemTipView, { targetSkinId, suc })!;
  await ticks.stepMs(1200);
  expect([dialog.lab_have.text, dialog.btn_Ok.visible, dialog.videoBtn.visible]).toEqual([
    String(have),
    have > 0,
    have === 0,
  ]);
  // A hidden hint counts as empty, whatever text its label holds.
  expect(dialog.fragmentTip.visible ? dialog.try_tip.text : "").toBe(hint);
  await tap(have ? dialog.btn_Ok : dialog.videoBtn);
  await until(() => dialog.destroyed);
  // `[[way]]` means exactly one call with exactly one argument.
  expect([suc.mock.calls, player.getPropNum(targetSkinId)]).toEqual([[[way]], left]);
});
