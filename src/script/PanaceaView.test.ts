/*
 * Plays the shop by taps and moves the clock by hand, so that the state during a draw's animation
 * can be checked as well as the state after it. The shop is opened anew before each test.
 */
import { beforeEach, expect, test } from "vitest";
import { playInNode } from "../../tests/playInNode.ts";
import { ScreenTable } from "../core/ScreenTable.ts";
import { UIManager } from "../core/UIManager.ts";
import { stage } from "../engine/stage/stage.ts";
import { ticks } from "../engine/time/ticks.ts";
import type { PanaceaView } from "./PanaceaView.ts";

const { tap } = playInNode;
const player = playInNode.withNewPlayer();
let shop: PanaceaView;

beforeEach(async () => {
  shop = UIManager.openUI<PanaceaView>(ScreenTable.PanaceaView)!;
  await ticks.stepMs(600);
});

const props = () => Object.keys(player.allProps).map(Number);

test("quick taps buy one potion for its price", async () => {
  player.gold = 5000;
  await tap(shop.drawBtn1);
  await tap(shop.drawBtn1);
  await tap(shop.quitBtn);
  // The first tap has blocked input, so the second tap and the one on `quitBtn` do nothing. The
  // gold is still complete because payment follows the 2000 ms animation.
  expect([player.gold, props(), stage.inputEnabled]).toEqual([5000, [], false]);
  await ticks.stepMs(2100);
  expect([player.gold, props().length, stage.inputEnabled]).toEqual([0, 1, true]);
  expect([30101, 30102, 30104, 30105]).toContain(props()[0]);
});

test("a draw needs its price, also after the button's animation", async () => {
  player.diamond = 99;
  await tap(shop.drawBtn2);
  expect(stage.inputEnabled).toBe(true);
  player.diamond = 200;
  await ticks.stepMs(400);
  await tap(shop.drawBtn3);
  player.diamond = 50;
  // The draw began with 200, but 50 is too little when its 1500 ms are over, so the second price
  // test refuses it.
  await ticks.stepMs(1600);
  expect([player.diamond, props()]).toEqual([50, []]);
});

test("the shop shows the odds of each pool", async () => {
  await tap(shop.infoBtn2);
  const odds = { title: "获得概率", content: expect.arrayContaining(["神速时计20%"]) as unknown };
  expect(UIManager.topUI()?.dataSource).toEqual([[odds], "shop_box_1.png"]);
});
