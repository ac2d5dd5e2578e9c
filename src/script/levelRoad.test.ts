/*
 * Tests the level road and the bounty list with a new player, on real views whose clock moves
 * through `ticks`. Some tests put a single view on the stage, and one goes through the lobby and
 * its level badge. Single views are kept in `panel`, which the clean-up after a test destroys.
 */
import { afterEach, expect, test } from "vitest";
import { playInNode } from "../../tests/playInNode.ts";
import { platform } from "../account/platform.ts";
import { EventName } from "../core/EventName.ts";
import { GlobalEvents } from "../core/GlobalEvents.ts";
import { ScreenTable } from "../core/ScreenTable.ts";
import { UIManager } from "../core/UIManager.ts";
import { createView } from "../engine/stage/createView.ts";
import type { Label } from "../engine/stage/Label.ts";
import { stage } from "../engine/stage/stage.ts";
import { ticks } from "../engine/time/ticks.ts";
import type { IndexView } from "./IndexView.ts";
import type { LevelsView } from "./LevelsView.ts";
import { watchVideo } from "./rewards/watchVideo.ts";
import { LevelPanelItem } from "./item/LevelPanelItem.ts";
import { MoneyTaskList } from "./item/MoneyTaskList.ts";

const { tap } = playInNode;
const player = playInNode.withNewPlayer();
let panel: LevelPanelItem | MoneyTaskList | undefined;

afterEach(() => {
  panel?.destroy();
  platform.showsAdverts = false;
});

// Levels are 203 apart, and a whole piece of the road spans two of them, 406. Level 6 lies 5 × 203
// = 1015 from the start: one whole piece and an open rest of 609. Level 8 lies at 1421 = 2 × 406 +
// 609.
test.each([
  [1, 0, 0],
  [6, 1, 3 * 203],
  [8, 2, 3 * 203],
])("the lit road ends at level %i", async (level, wholePieces, open) => {
  player.playerLevel = level;
  const road = stage.addChild(createView(LevelPanelItem));
  panel = road;
  road.focusCurrentLevel();
  await ticks.stepMs(700);
  const start = road.LevelPanel.width / 2;
  expect([road.progressMask.x, road.progressMask.width]).toEqual([start + wholePieces * 406, open]);
  expect(road.LevelPanel.scrollX).toBe((level - 1) * 203);
});

test("the road can be dragged back to the first levels", async () => {
  player.playerLevel = 8;
  const road = stage.addChild(createView(LevelPanelItem));
  panel = road;
  road.focusCurrentLevel();
  await ticks.stepMs(700);
  const before = road.LevelPanel.scrollX;
  stage.pointer("down", 1, 300, 300);
  // The first move of 20 only starts the drag. The second, from 320 to 620, scrolls by its full
  // 300.
  for (const x of [320, 620]) stage.pointer("move", 1, x, 300);
  expect(road.LevelPanel.scrollX).toBe(before - 300);
  stage.pointer("up", 1, 620, 300);
});

test("a level gives its reward once, and again after a video", async () => {
  player.playerLevel = 2;
  const road = stage.addChild(createView(LevelPanelItem));
  panel = road;
  // Only the cells of levels have a `level_txt`; other children of the panel are left out.
  const [first, , third] = road.LevelPanel.children.filter((node) => "level_txt" in node);
  await tap(first);
  // The free gift is 30 crystals; the later tap on the same level pays 600 gold instead.
  expect([player.diamond, player.gold]).toEqual([30, 0]);
  UIManager.closeUI(ScreenTable.GetRewardView);
  await ticks.stepMs(400);
  await tap(first);
  await ticks.stepMs(200);
  expect([player.diamond, player.gold]).toEqual([30, 600]);
  await ticks.stepMs(400);
  await tap(first);
  // Level 3 is above the player's level 2, so its tap gives nothing, like the third tap on level
  // 1.
  await tap(third);
  expect([player.diamond, player.gold]).toEqual([30, 600]);
});

test.each([false, true])("the level badge opens the road; with adverts: %s", async (showsAdverts) => {
  player.playerLevel = 2;
  platform.showsAdverts = showsAdverts;
  const home = UIManager.openUI<IndexView>(ScreenTable.IndexView, { isguide: true })!;
  await ticks.stepMs(500);
  const dot = () => home.levelBadge.getChildByName("redDot")!.visible;
  // Levels 1 and 2 are both reached and unclaimed, which lights the dot.
  expect(dot()).toBe(true);
  await tap(home.levelBadge);
  const screen = UIManager.findUI<LevelsView>(ScreenTable.LevelsView)!;
  await ticks.stepMs(700);
  // Level 2 is centred at (2 - 1) × 203 = 203.
  expect([screen.road.LevelPanel.scrollX, screen.bountyTab.visible]).toEqual([203, showsAdverts]);
  if (showsAdverts) await tap(screen.bountyTab);
  expect([screen.road.visible, screen.bounties.visible]).toEqual([!showsAdverts, showsAdverts]);
  await tap(screen.quitBtn);
  // Claims both levels directly; the dot follows only with the refresh event.
  for (const level of [1, 2]) player.adddLevelTaskRw(level);
  GlobalEvents.instance.event(EventName.RED_POINT_REFRESH);
  expect([UIManager.topUI() === home, dot()]).toEqual([true, false]);
  UIManager.closeUI(ScreenTable.IndexView);
});

test("the first video of a day fills the bounty's purse, which is paid out in phases", async () => {
  // Not awaited: the steps of the clock below let the video run.
  void watchVideo();
  await ticks.stepMs(200);
  player.collectMoney = 35;
  const list = stage.addChild(createView(MoneyTaskList));
  panel = list;
  await tap(list.btn_OK);
  await tap(list.collectList.cells[0]);
  await ticks.stepMs(350);
  await tap(list.btn_OK);
  // A purse of 35 is too small for the first payout. The task adds 5, and 40 is paid out in full,
  // after which the next quota is 55.
  expect([player.collectMoney, player.diamond]).toEqual([35, 0]);
  await tap(list.taskList.cells[0].getChildByName("btn_ok")!);
  expect([player.collectMoney, list.collectMoney.text]).toEqual([40, "×40"]);
  await ticks.stepMs(350);
  await tap(list.btn_OK);
  expect([player.collectMoney, player.diamond]).toEqual([0, 40]);
  expect(list.collectList.cells[0].getChildByName<Label>("quota")!.text).toBe("55");
});
