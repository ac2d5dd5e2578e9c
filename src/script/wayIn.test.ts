/*
 * Follows a player from the loading screen to the lobby, as a newcomer through the first choice
 * and the guided match, or directly with an existing save. Other tests make a table, a picture or
 * a script fail or come late, by replacing `loader.source` or `fetchCastle` and putting the
 * original back while the screen is still waiting. `until` waits for a condition, whereas `ticks`
 * moves on by a fixed time where an exact delay matters. The final two cover the pausing notice
 * and the tip that leads to another map.
 */
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import type { UserData } from "../account/UserData.ts";
import { AtlasPath } from "../core/AtlasPath.ts";
import { FloatTip } from "../core/FloatTip.ts";
import { ScreenTable } from "../core/ScreenTable.ts";
import { UIManager } from "../core/UIManager.ts";
import { loader } from "../engine/device/loader.ts";
import { stage } from "../engine/stage/stage.ts";
import { runningClock } from "../engine/time/runningClock.ts";
import { runningTimer } from "../engine/time/runningTimer.ts";
import { ticks } from "../engine/time/ticks.ts";
import { timer } from "../engine/time/timer.ts";
import { PatternType } from "../framework/match/PatternType.ts";
import { GameMgr } from "../world/GameMgr.ts";
import type { GetRewardView } from "./GetRewardView.ts";
import { ResListLoader } from "./ResListLoader.ts";
import type { GuideSelectRoleView } from "./GuideSelectRoleView.ts";
import type { itemPathTipView } from "./item/itemPathTipView.ts";
import { LoadingView } from "./LoadingView.ts";
import { playInNode } from "../../tests/playInNode.ts";

const { until, tap } = playInNode;
const top = () => UIManager.topUI()?.$uiConfig;
let player: UserData;

// The player is replaced before each test, so skins, items and flags set by one don't reach the
// next.
beforeEach(async () => {
  await playInNode.open();
  player = playInNode.newPlayer();
});
afterEach(async () => {
  UIManager.closeUIWithoutAny(ScreenTable.GetVipView);
  // The fade between two screens blocks touches.
  await ticks.stepMs(1000);
});

const openLoading = () => UIManager.openUI<LoadingView>(ScreenTable.LoadingView)!;

/** Closes the first notice of a day. */
async function enter(loading: LoadingView): Promise<void> {
  await until(() => loading.btn_enter.visible);
  await ticks.stepMs(500);
  await tap(loading.btn_enter);
  await until(() => loading.closebetatest.visible, 1e6);
  expect(top()).toBe(ScreenTable.LoadingView);
  await ticks.stepMs(600);
  await tap(loading.closebetatest.no);
  // A tap on the age badge must not open another screen over the loading screen.
  await tap(loading.ageBadge);
  expect(top()).toBe(ScreenTable.LoadingView);
  await until(() => loading.destroyed);
}

test("a missing table blocks the start, with a message", async () => {
  vi.spyOn(console, "error").mockImplementation(() => {});
  const { source } = loader;
  // Only this one table fails. All other requests go on to the real source.
  loader.source = async (url) => (url === "cfg/goods.json" ? Promise.reject(new Error("no network")) : source(url));
  const loading = openLoading();
  await until(() => loading.progressText.text.includes("网络"), 1e6);
  expect(loading.btn_enter.visible).toBe(false);
  // Nothing is tapped after this, so the loading screen has to try again by itself for the button
  // to appear.
  loader.source = source;
  await until(() => loading.btn_enter.visible, 1e6);
  vi.restoreAllMocks();
});

test.each([
  ["isn't JSON", () => new TextEncoder().encode("{ broken").buffer],
  ["lacks its keys", () => new TextEncoder().encode("{}").buffer],
])("a table that %s is reported, and requested again until it is valid", async (_, content) => {
  const report = vi.spyOn(console, "error").mockImplementation(() => {});
  // Tables kept from an earlier test would not be requested again, and the broken content would
  // never be read.
  ResListLoader.instance.forgetTables();
  const { source } = loader;
  loader.source = async (url) => (url === "cfg/global.json" ? content() : source(url));
  const loading = openLoading();
  await until(() => loading.progressText.text.includes("文件有误"), 1e6);
  // The calls are joined into one text, so it doesn't matter which argument names the file or the
  // tables.
  expect(report.mock.calls.flat().join()).toMatch(/global\.json|tables/);
  loader.source = source;
  await until(() => loading.btn_enter.visible, 1e6);
  UIManager.closeUI(ScreenTable.LoadingView);
  vi.restoreAllMocks();
});

test("a new player chooses a character, plays the guided match, and gets to the lobby", async () => {
  await playInNode.loadTables();
  await enter(openLoading());
  expect(top()).toBe(ScreenTable.GuideSelectRoleView);
  const choice = UIManager.topUI() as unknown as GuideSelectRoleView;
  // The choice fades in, so being visible isn't enough: it must be fully opaque before the first
  // tap.
  await until(() => choice.contentBox.visible && choice.contentBox.alpha === 1);
  await tap(choice.rb3);
  expect([choice.roleNameText.text, choice.height_text.text]).toEqual(["乐瑶", "158cm."]);

  await ticks.stepMs(1500);
  await tap(choice.quitBtn);
  // Sets the clock back by an hour while it keeps running with the timer: 800 ms later it reads an
  // hour less 800 ms before the present moment. A pause between taps that was measured by this
  // clock would then last for more than an hour.
  const anHourBack = runningClock.now() - runningTimer.now - 3600_000;
  runningClock.set(() => anHourBack + runningTimer.now);
  await ticks.stepMs(800);
  // 800 ms after the previous tap this one is still ignored, so the name stays. The tap 600 ms
  // later is accepted, despite the changed clock.
  await tap(choice.rb2);
  expect(choice.roleNameText.text).toBe("乐瑶");
  await ticks.stepMs(600);
  await tap(choice.rb1);
  expect(choice.roleNameText.text).toBe("伊诺");

  await ticks.stepMs(1500);
  await tap(choice.guideStartBtn);
  // The castle loads in real time.
  await until(() => GameMgr.instance.match, 1e6);
  expect(GameMgr.instance.match!.isPattern(PatternType.Guide)).toBe(true);
  // Ends the guided match as won without playing it.
  GameMgr.instance.mode!.onGameEnd(true);
  await until(() => top() === ScreenTable.GetRewardView);
  // The chosen character is the player's only one, and he no longer counts as a newcomer.
  expect([player.curSkin, player.roleSkins, player.isnoviciate]).toEqual([100202, [100202], false]);
  const rewards = UIManager.topUI() as unknown as GetRewardView;
  await until(() => top() === ScreenTable.GetRoleView);
  // The screen of the new character lies over the rewards and has to go before their exit can be
  // tapped.
  UIManager.closeUI(ScreenTable.GetRoleView);
  await ticks.stepMs(1000);
  await tap(rewards.btn_exit);
  await until(() => rewards.destroyed);
  await ticks.step(4);
  expect(top()).toBe(ScreenTable.IndexView);
});

test("a player whose save arrives during the first choice gets to the lobby with it", async () => {
  await playInNode.loadTables();
  const choice = UIManager.openUI<GuideSelectRoleView>(ScreenTable.GuideSelectRoleView)!;
  await until(() => choice.contentBox.visible && choice.contentBox.alpha === 1);
  await tap(choice.rb3);
  // The server's save arrives late, or another tab has changed it.
  Object.assign(player, { isnoviciate: false, roleSkins: [100202, 100302], curSkin: 100302 });
  await ticks.stepMs(1500);
  // Confirms the choice after the save has replaced the player's data. The characters in the save
  // must survive: a choice treated as a newcomer's would change them.
  await tap(choice.guideStartBtn);
  await until(() => choice.destroyed);
  expect([player.roleSkins, player.curSkin]).toEqual([[100202, 100302], 100302]);
  // Looks for the lobby anywhere among the open screens, since another one may lie on top of it.
  expect(UIManager.findUI(ScreenTable.IndexView)).not.toBeNull();
});

test("a returning player gets to the lobby at once", async () => {
  player.isnoviciate = false;
  await enter(openLoading());
  await until(() => top() === ScreenTable.GetRewardView);
  // The lobby and the sign-in screen are both open already, beneath the reward.
  expect([UIManager.findUI(ScreenTable.IndexView), UIManager.findUI(ScreenTable.SignView)]).not.toContain(null);
  expect(player.getPropNum(30101)).toBe(1);
});

test("entering waits until all pictures are loaded", async () => {
  // With `issurestartgame` set, this test enters without closing the notice that `enter` deals
  // with.
  Object.assign(player, { isnoviciate: false, issurestartgame: true });
  // The atlas may still be loaded from before. Once released, it has to be requested again and
  // meets the held source below.
  loader.release(AtlasPath.gameiii);
  const { source } = loader;
  let letCome = () => {};
  const held = new Promise<void>((resolve) => (letCome = resolve));
  // Holds back this one atlas until `letCome` is called, and then loads it as usual.
  loader.source = async (url) => (url === AtlasPath.gameiii ? held.then(() => source(url)) : source(url));
  const loading = openLoading();
  await until(() => loading.btn_enter.visible);
  await ticks.stepMs(500);
  await tap(loading.btn_enter);
  await ticks.stepMs(3000);
  // Three seconds after the tap the loading screen is still on top and shows its progress.
  expect([top(), loading.progressBox.visible]).toEqual([ScreenTable.LoadingView, true]);
  letCome();
  await until(() => loading.destroyed);
  loader.source = source;
  expect(UIManager.findUI(ScreenTable.IndexView)).not.toBeNull();
});

test("a missing script blocks the entrance with a message, until it is loaded", async () => {
  vi.spyOn(console, "error").mockImplementation(() => {});
  Object.assign(player, { isnoviciate: false, issurestartgame: true });
  const { fetchCastle } = LoadingView;
  // Replaced on the class, so that the attempt to enter fails. The original is put back below, and
  // entering then succeeds without a second tap.
  LoadingView.fetchCastle = () => Promise.reject(new Error("no network"));
  const loading = openLoading();
  await until(() => loading.btn_enter.visible);
  await ticks.stepMs(500);
  await tap(loading.btn_enter);
  await until(() => loading.progressText.text.includes("网络"));
  expect([top(), loading.progressBox.visible]).toEqual([ScreenTable.LoadingView, true]);
  LoadingView.fetchCastle = fetchCastle;
  await until(() => loading.destroyed);
  expect(UIManager.findUI(ScreenTable.IndexView)).not.toBeNull();
  vi.restoreAllMocks();
});

test("a notice pauses the game until it is closed, for six seconds at most", async () => {
  // Tells whether the game's timer stands still while the ticks go on: its time must be the same
  // two ticks later.
  const stopped = async () => {
    const { now } = timer;
    await ticks.step(2);
    return timer.now === now;
  };
  UIManager.showTipsDown("…");
  const isTold = () => stage.children.some((row) => row.children.some((bar) => bar instanceof FloatTip && bar.visible));
  expect(isTold()).toBe(true);
  UIManager.openUI(ScreenTable.PopupView, { tips: "…", typeId: 1008 });
  expect(isTold(), "a fading tip would cover the button").toBe(false);
  timer.pause();
  await ticks.stepMs(1000);
  // This pair of pause and resume comes from elsewhere, while the notice is open. Its resume must
  // not start the game again, as the notice still holds it.
  timer.resume();
  expect(await stopped()).toBe(true);
  UIManager.closeUI(ScreenTable.PopupView);
  expect(await stopped()).toBe(false);
  UIManager.openUI(ScreenTable.PopupView, {});
  // Stays just below the limit of six seconds. The 600 ms that follow go past it, and the notice
  // has then closed by itself and released the game.
  await ticks.stepMs(5500);
  expect(await stopped()).toBe(true);
  await ticks.stepMs(600);
  expect([await stopped(), UIManager.findUI(ScreenTable.PopupView)]).toEqual([false, null]);
});

test("the way to get a gate pass leads to the hiders' map", async () => {
  // Starts as a catcher on map 100, so that both the mode and the map have to change for the test
  // to pass.
  GameMgr.instance.changePattern(PatternType.CatcherIII);
  GameMgr.instance.mapId = 100;
  const tip = UIManager.openUI<itemPathTipView>(ScreenTable.itemPathTipView)!;
  await ticks.step(2);
  await tap(tip.pathList.cells[1]);
  await until(() => tip.destroyed);
  expect([GameMgr.instance.mapId, GameMgr.instance.isPattern(PatternType.Normal)]).toEqual([105, true]);
});
