/*
 * Plays the backpack as a player would: a test sets the owned goods, opens the screen, taps its
 * parts and steps the ticks before it looks at the result. The checks read both the slots behind
 * the grid and what the cells and labels show. Selling runs through the separate dialog, so those
 * tests also cover the refresh that follows when it closes.
 */
import { expect, test } from "vitest";
import { playInNode } from "../../tests/playInNode.ts";
import { ScreenTable } from "../core/ScreenTable.ts";
import { UIManager } from "../core/UIManager.ts";
import type { Label } from "../engine/stage/Label.ts";
import { ticks } from "../engine/time/ticks.ts";
import type { BackPackView } from "./BackPackView.ts";
import type { BackTipView } from "./BackTipView.ts";
import type { BackpackSlot } from "./lobby/BackpackSlot.ts";

const LIFE_POTION = 30101;
const FRAGMENT = 10010201;
const { tap } = playInNode;
const top = () => UIManager.topUI()?.$uiConfig;
const player = playInNode.withNewPlayer();

/**
 * The goods must be set first, because the screen builds its list while it opens.
 */
async function open(props: Record<number, number>): Promise<BackPackView> {
  player.allProps = props;
  const view = UIManager.openUI<BackPackView>(ScreenTable.BackPackView)!;
  await ticks.step(2);
  return view;
}

const slots = (view: BackPackView) => view.propList.array as readonly BackpackSlot[];
const stacks = (view: BackPackView) => slots(view).flatMap((slot) => (slot.isEmpty ? [] : [[slot.propId, slot.total]]));

test("goods are sorted in stacks, and empty slots fill the grid", async () => {
  // Goods 1 and 77 and the potion with a count of 0 must not appear. The 150 potions split into 99
  // + 51, while 999 fragments stay in one stack.
  const view = await open({ 1: 5, 77: 1, [FRAGMENT]: 999, [LIFE_POTION]: 150, 50: 99, 30102: 0 });
  expect(stacks(view)).toEqual([
    [50, 99],
    [LIFE_POTION, 99],
    [LIFE_POTION, 51],
    [FRAGMENT, 999],
  ]);
  expect([slots(view).length, slots(view)[2].getPropKey(), slots(view)[23].getPropKey()]).toEqual([
    24,
    `${LIFE_POTION}_2`,
    "",
  ]);
  await tap(view.cardTabBox);
  expect(stacks(view)).toEqual([
    [LIFE_POTION, 99],
    [LIFE_POTION, 51],
  ]);
  await tap(view.propbtnbox);
  expect([stacks(view), view.propName.text]).toEqual([[[FRAGMENT, 999]], "乐瑶 碎片"]);
  // 25 full stacks don't fit into 24 slots, so the grid must grow. The tap switches tabs, which
  // builds the list from the new goods.
  player.allProps = { [LIFE_POTION]: 99 * 25 };
  await tap(view.allTabBox);
  expect(slots(view).length).toBe(30);
});

test("an empty backpack shows a message", async () => {
  const view = await open({});
  expect([slots(view).length, view.detail_box.visible, view.emptyHint.visible]).toEqual([24, false, true]);
});

test("a selected stack shows its description, and stays selected while it exists", async () => {
  const view = await open({ [LIFE_POTION]: 3, [FRAGMENT]: 7 });
  await tap(view.propList.cells[1]);
  expect(view.propName.text).toBe("乐瑶 碎片");
  const frames = view.propList.cells.map((cell) => cell.getChildByName("selectFrame")!.visible);
  expect(frames.indexOf(true)).toBe(1);
  player.addProp(LIFE_POTION, 1);
  // The fragments now come first instead of second. Their old index no longer holds them, so the
  // view falls back to the first slot, which has the same goods.
  player.allProps = { [FRAGMENT]: 7 };
  await tap(view.propbtnbox);
  expect(view.propName.text).toBe("乐瑶 碎片");
});

/**
 * The result is empty when no dialog has opened; the test for potions relies on that.
 */
async function sell(view: BackPackView): Promise<BackTipView> {
  await tap(view.sellButton);
  await ticks.stepMs(1100);
  return UIManager.findUI<BackTipView>(ScreenTable.BackTipView)!;
}

test("three fragments are sold for their price, and the grid is updated", async () => {
  const view = await open({ [FRAGMENT]: 4 });
  const dialog = await sell(view);
  await ticks.stepMs(600);
  // Six presses of plus stop at the 4 owned, and three of minus lead back to 1. The pause of 150
  // ms exceeds the buttons' least interval of 100 ms.
  for (let i = 0; i < 9; i++) {
    await tap(i < 6 ? dialog.plusBtn : dialog.minusBtn);
    await ticks.stepMs(150);
  }
  expect([dialog.sellCountLabel.text, dialog.sell.text]).toEqual([" 1", "×1850"]);
  for (let i = 0; i < 2; i++) {
    await tap(dialog.plusBtn);
    await ticks.stepMs(150);
  }
  await tap(dialog.confirmBtn);
  await ticks.stepMs(1100);
  // Two more presses make 3 sold: 4 - 3 = 1 is left, and 3 × 1850 = 5550 gold is paid.
  expect([player.getPropNum(FRAGMENT), player.gold, top()]).toEqual([1, 5550, ScreenTable.GetRewardView]);
  expect(view.propList.cells[0].getChildByName<Label>("propNum")!.text).toBe("1");
});

test("goods that have disappeared meanwhile can't be sold", async () => {
  const view = await open({ [FRAGMENT]: 2 });
  const dialog = await sell(view);
  // The dialog still holds the old stack, so it has to ask the player's data again on confirming.
  player.reduceProp(FRAGMENT, 2);
  await tap(dialog.confirmBtn);
  await ticks.stepMs(1100);
  expect([player.gold, top()]).toEqual([0, ScreenTable.BackPackView]);
});

test("potions can't be sold, and their buttons are grey", async () => {
  const view = await open({ [LIFE_POTION]: 1 });
  expect([view.sellButton.gray, view.useBtn.gray]).toEqual([true, true]);
  expect(await sell(view)).toBeFalsy();
});

test("the button for fragments opens the catalogue", async () => {
  const view = await open({ 10120201: 3 });
  await tap(view.useBtn);
  await ticks.stepMs(1100);
  expect(top()).toBe(ScreenTable.roleShopView);
});
