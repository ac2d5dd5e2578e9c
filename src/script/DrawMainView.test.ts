/*
 * Checks divination on two levels. The rules of a run, such as when the demon comes and how prizes
 * add up, are tested on `DivinationRun` alone, without any screen. The later tests tap through the
 * real screens from the parlour to the cards and the demon's dialog, and compare the player's
 * goods before and after.
 */
import { afterEach, expect, test, vi } from "vitest";
import { playInNode } from "../../tests/playInNode.ts";
import { platform } from "../account/platform.ts";
import { ConfigMgr } from "../core/ConfigMgr.ts";
import { ScreenTable } from "../core/ScreenTable.ts";
import { UIManager } from "../core/UIManager.ts";
import { runningClock } from "../engine/time/runningClock.ts";
import { ticks } from "../engine/time/ticks.ts";
import { changeConstellationsChip } from "./divination/changeConstellationsChip.ts";
import { DivinationRun } from "./divination/DivinationRun.ts";
import type { DrawEmoView } from "./DrawEmoView.ts";
import type { DrawMainView } from "./DrawMainView.ts";
import type { DrawStartView } from "./DrawStartView.ts";

const { tap, until } = playInNode;
/**
 * Time in ms that the tests let pass after a press that leads to another screen.
 */
const SHINE_TIME = 1100;
const top = () => UIManager.topUI()?.$uiConfig;
const player = playInNode.withNewPlayer();

// A clock or prize pool left replaced would change the results of the tests that follow.
afterEach(() => void vi.restoreAllMocks());

test.each([
  [1, 19, "摩羯座"],
  [1, 20, "水瓶座"],
  [4, 20, "金牛座"],
  [12, 22, "摩羯座"],
])("the sign of %i/%i is %s", (month, day, name) => {
  // `Date.UTC` counts months from 0, hence `month - 1`. At 03:00 UTC the date is the same in all
  // zones from UTC-3 to UTC+14.
  vi.spyOn(runningClock, "now").mockReturnValue(Date.UTC(2024, month - 1, day, 3));
  expect(changeConstellationsChip()?.starSignName).toBe(name);
});

/** Rounds of a run with the demon. */
function demons(): number[] {
  // Plays a run to its end, past each demon. A turn without `picked` is the demon's, and rounds
  // count from 1.
  const run = new DivinationRun();
  return Array.from({ length: run.maxTimes }, () => run.turn()).flatMap(({ picked }, index) =>
    picked ? [] : [index + 1],
  );
}

test("the demon first comes in rounds 6 to 9, never in gold rounds, and at least three cards apart", () => {
  const runs = Array.from({ length: 200 }, demons);
  // The sets must be equal, so each of the four rounds has to come first at least once; that takes
  // many runs.
  expect(new Set(runs.map(([first]) => first))).toEqual(new Set([6, 7, 8, 9]));
  expect(runs.flat().filter((round) => round % 5 === 0)).toEqual([]);
  // Counts the rounds strictly between two demons, without gold ones: from 7 to 12 these are 8, 9
  // and 11, so 3.
  const plainBetween = (from: number, to: number) =>
    Array.from({ length: to - from - 1 }, (_, i) => from + i + 1).filter((n) => n % 5).length;
  // `slice(1)` shifts the index by one, so `run[index]` is the demon before `round`.
  const pauses = runs.flatMap((run) => run.slice(1).map((round, index) => plainBetween(run[index], round)));
  expect(Math.min(...pauses)).toBe(3);
});

test("equal prizes are added up", () => {
  const gold = { goodsID: 1, goodsName: "梦魇金币", goodsNum: 280, power: 1 };
  // With three equal entries the pick doesn't matter: two turns give 2 × 280 = 560 in a single
  // entry.
  vi.spyOn(ConfigMgr.instance, "getDivinationPoolCfg").mockReturnValue([gold, gold, gold]);
  const run = new DivinationRun();
  run.turn();
  run.turn();
  expect(run.itemObj).toEqual([{ id: 1, num: 560 }]);
});

async function begin(): Promise<DrawStartView> {
  const parlour = UIManager.openUI<DrawMainView>(ScreenTable.DrawMainView)!;
  await ticks.step(2);
  await tap(parlour.startDraw_btn);
  await ticks.stepMs(SHINE_TIME);
  // The first divination has been used up, and the parlour now offers the video.
  expect([player.firstZhanbu, parlour.btn_video.visible]).toEqual([false, true]);
  return UIManager.findUI<DrawStartView>(ScreenTable.DrawStartView)!;
}

test("quick taps play one round, and collected prizes are granted", async () => {
  const cards = await begin();
  // The second and third taps come while the first card is still being played, and must not start
  // further rounds.
  await tap(cards.page1);
  await ticks.stepMs(300);
  await tap(cards.page1);
  await tap(cards.cardPage2);
  await until(() => cards.collectBtn.visible);
  expect([cards.l0.text, player.gold + player.diamond]).toEqual(["2", 0]);
  await tap(cards.collectBtn);
  await ticks.stepMs(SHINE_TIME);
  expect(top()).toBe(ScreenTable.GetRewardView);
  // The prize is random, so gold, diamonds and kinds of goods are added up: whichever it was, the
  // sum is above 0.
  expect(player.gold + player.diamond + Object.keys(player.allProps).length).toBeGreaterThan(0);
});

/** Turns cards until the demon appears. */
async function meetDemon(cards: DrawStartView): Promise<DrawEmoView> {
  // The round of the demon is random, so the loop watches the top screen instead of counting taps.
  while (top() !== ScreenTable.DrawEmoView) {
    await tap(cards.page1);
    await ticks.stepMs(300);
  }
  return UIManager.findUI<DrawEmoView>(ScreenTable.DrawEmoView)!;
}

test("driving the demon away is free once a day, then costs a video; leaving loses all prizes", async () => {
  const cards = await begin();
  const first = await meetDemon(cards);
  await tap(first.killemo_btn);
  await ticks.stepMs(SHINE_TIME);
  expect([top(), cards.page1.visible, cards.filters, player.firstEmo]).toEqual([
    ScreenTable.DrawStartView,
    true,
    [],
    false,
  ]);

  const second = await meetDemon(cards);
  // The video ends without success this once, so the demon has to stay.
  vi.spyOn(platform, "createRewardedVideoAd").mockImplementationOnce((done) => done(false));
  await tap(second.videoStopBtn);
  await ticks.stepMs(SHINE_TIME);
  expect(top()).toBe(ScreenTable.DrawEmoView);
  await tap(second.back_btn);
  await ticks.step(3);
  // Leaving closes the cards as well, and nothing collected has reached the player.
  expect([top(), player.gold, player.diamond, player.allProps]).toEqual([ScreenTable.DrawMainView, 0, 0, {}]);
});
