/*
 * Checks that a purchase stores its price and its goods together. Each case prepares the player,
 * opens a screen, taps its button and collects the different states of the stored fields tick by
 * tick. Just two may occur, the one before and the one after.
 */
import { expect, test } from "vitest";
import { playInNode } from "../../tests/playInNode.ts";
import { type ScreenEntry, ScreenTable } from "../core/ScreenTable.ts";
import { UIManager } from "../core/UIManager.ts";
import { storage } from "../engine/device/storage.ts";
import type { Node2D } from "../engine/stage/Node2D.ts";
import { ticks } from "../engine/time/ticks.ts";

const player = playInNode.withNewPlayer();
const FRAGMENT = 10010201;
/** Ticks of the longest purchase, with its animations. */
const LONGEST_PURCHASE = 200;

/** Save that a page would find if it was loaded now. */
const kept = () =>
  [
    "_gold",
    "_diamond",
    "_props",
    "_roleSkins",
    "_sign",
    "_canSign",
    "_dailyTaskRw",
    "_dailyTaskExp",
    "_dailyTaksExpRw",
    "_firstZhanbu",
  ]
    .map((field) => storage.get(player.storageKey(field)))
    .join("|");

/**
 * The `never` lets functions for different screens share one list, so the test has to cast the
 * screen it passes.
 */
type Member = (screen: never) => Node2D;
const purchases: [name: string, save: object, entry: ScreenEntry, button: Member][] = [
  [
    "a sale",
    { allProps: { [FRAGMENT]: 3 } },
    ScreenTable.BackTipView,
    (view: { confirmBtn: Node2D }) => view.confirmBtn,
  ],
  ["a potion", { gold: 6000 }, ScreenTable.PanaceaView, (view: { drawBtn1: Node2D }) => view.drawBtn1],
  [
    "a chest",
    { dailyTaskExp: 30 },
    ScreenTable.TaskMgrView,
    (view: { dailyTaskPanel: { btn1: Node2D } }) => view.dailyTaskPanel.btn1,
  ],
  [
    "a new character",
    { allProps: { [FRAGMENT]: 80 } },
    ScreenTable.roleShopView,
    (view: { hiderList: { itemList: { cells: Node2D[] } } }) =>
      view.hiderList.itemList.cells[0].getChildByName("btn_Ok")!,
  ],
  ["the day's gift", {}, ScreenTable.SignView, (view: { d1: { d1: Node2D } }) => view.d1.d1],
];

test.each(purchases)("the price and the goods of %s are saved in one tick", async (_, save, entry, button) => {
  Object.assign(player, save);
  const slot = { propId: FRAGMENT, total: 3, goodsCfg: { recycleGain: [[1, 1850]] } };
  const screen = UIManager.openUI(
    entry,
    entry === ScreenTable.BackTipView ? { data: slot, disposeWays: 2 } : undefined,
  );
  await ticks.stepMs(600);
  // Starts with the state before the tap, which would otherwise be missed if the purchase is
  // stored at once.
  const moments = new Set([kept()]);
  await playInNode.tap(button(screen as never));
  for (let tick = 0; tick < LONGEST_PURCHASE; tick++) {
    // Read before each step, so that a state lasting a single tick is seen too.
    moments.add(kept());
    await ticks.step();
  }
  // One state would mean that nothing was bought, a third that price and goods were stored apart.
  expect(moments.size).toBe(2);
});
