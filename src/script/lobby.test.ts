/*
 * Tests the lobby and what opens from it: sign-in, rewards, settings and red dots. The tests share
 * one player object and drive real screens by taps, while time passes only as far as `ticks` and
 * the server timestamp are moved. Sign-in is due by default and covers the lobby, so tests that
 * need the bare lobby clear `canSign` before they open it. Rewards are granted when they are
 * requested; the screen that `takeRewards` closes only shows them.
 */
import { beforeEach, expect, test, vi } from "vitest";
import { ServerSession } from "../account/server/ServerSession.ts";
import { ConfigMgr } from "../core/ConfigMgr.ts";
import { ScreenTable } from "../core/ScreenTable.ts";
import { SoundMgr } from "../core/SoundMgr.ts";
import { UIBaseView } from "../core/UIBaseView.ts";
import { UIManager } from "../core/UIManager.ts";
import { classRegistry } from "../engine/base/classRegistry.ts";
import { sounds } from "../engine/device/sounds.ts";
import { createView } from "../engine/stage/createView.ts";
import { ticks } from "../engine/time/ticks.ts";
import { PatternType } from "../framework/match/PatternType.ts";
import { PlayerIconInfo } from "../framework/records/PlayerIconInfo.ts";
import { GameMgr } from "../world/GameMgr.ts";
import { openPlace } from "../world/openPlace.ts";
import { grantRewards } from "../account/grantRewards.ts";
import { redPoints } from "./lobby/redPoints.ts";
import { showRewards } from "./rewards/showRewards.ts";
import type { GetRewardView } from "./GetRewardView.ts";
import type { GetRoleView } from "./GetRoleView.ts";
import type { IndexView } from "./IndexView.ts";
import { RewardItem } from "./item/RewardItem.ts";
import { playInNode } from "../../tests/playInNode.ts";
import type { PrivacyView2 } from "./PrivacyView2.ts";
import type { SignView } from "./SignView.ts";

/**
 * In ms, like the server timestamp it is added to.
 */
const DAY = 24 * 3600_000;
const { until, tap } = playInNode;
/**
 * Entry of `ScreenTable` for the uppermost screen, or undefined if none is open.
 */
const top = () => UIManager.topUI()?.$uiConfig;
/**
 * Empty screen that takes the place of the match, so the lobby can open without one.
 */
class MatchScreen extends UIBaseView {}
const player = playInNode.withNewPlayer();

beforeEach(() => {
  Object.assign(player, { isnoviciate: false, is20230714first: false });
  // A fixed time makes the day predictable. `onUpdate` must follow, as it takes over the new day.
  ServerSession.instance.serveTimestamp = Date.UTC(2024, 4, 1, 4);
  player.onUpdate();
});

/** Opens the lobby above the hidden match screen, as the game does. */
async function openHome(data?: object): Promise<IndexView> {
  // The class must be registered before `openUI` looks it up by name.
  classRegistry.register(ScreenTable.GameView.class, MatchScreen);
  UIManager.openUI(ScreenTable.GameView, undefined, false);
  const home = UIManager.openUI<IndexView>(ScreenTable.IndexView, data)!;
  await ticks.step(2);
  return home;
}

/** Waits for the button under the rewards, and taps it. */
async function takeRewards(): Promise<void> {
  // The rewards must already be open, or there is no view to wait for.
  const view = UIManager.findUI<GetRewardView>(ScreenTable.GetRewardView)!;
  await until(() => view.btn_exit.visible);
  await ticks.stepMs(600);
  await tap(view.btn_exit);
  await until(() => view.destroyed);
  // Leaves time for the closing callbacks and for the next rewards in the queue, so that this
  // function can be called again directly.
  await ticks.step(4);
}

// This test comes first, since the message appears once.
test("a player whose device can't store the save gets one message", async () => {
  const tips = vi.spyOn(UIManager, "showTips");
  // Keeps the sign-in away, so that only the message about the save is at stake.
  player.canSign = false;
  player.isKept = false;
  await openHome();
  UIManager.closeUI(ScreenTable.IndexView);
  await openHome();
  // The count covers both openings of the lobby; the second adds no message.
  expect(tips).toHaveBeenCalledTimes(1);
  tips.mockRestore();
});

test("the sign-in opens above the lobby until the day's gift is taken, once", async () => {
  const home = await openHome();
  const redPoint = home.signInBtn.getChildAt(0)!;
  // The lobby has one filter while the sign-in covers it, and none once it is uncovered.
  expect([top(), redPoint.visible, home.filters.length]).toEqual([ScreenTable.SignView, true, 1]);

  const sign = UIManager.topUI() as unknown as SignView;
  // The second day can't be taken on the first: there are still no crystals.
  await tap(sign.d2.d1);
  expect(player.diamond).toBe(0);
  await tap(sign.d1.d1);
  // The first gift is one gate pass, goods 50. It is booked, and the red dot gone, before the
  // rewards are closed.
  expect([player.getPropNum(50), redPoint.visible, top()]).toEqual([1, false, ScreenTable.GetRewardView]);
  await takeRewards();
  // A repeated tap neither adds a pass nor opens the rewards again.
  await tap(sign.d1.d1);
  expect([player.getPropNum(50), top()]).toEqual([1, ScreenTable.SignView]);

  await tap(sign.back_btn);
  // The second tap of a double tap doesn't reach the lobby.
  await tap(home.playerheadIcon);
  await ticks.stepMs(300);
  expect([top(), home.filters.length]).toEqual([ScreenTable.IndexView, 0]);
  UIManager.closeUI(ScreenTable.IndexView);
  // On the same day, a lobby that is opened anew stays on top.
  await openHome();
  expect(top()).toBe(ScreenTable.IndexView);

  // Moving the timestamp alone isn't enough; `onUpdate` makes the next gift available.
  ServerSession.instance.serveTimestamp += DAY;
  player.onUpdate();
  UIManager.closeUI(ScreenTable.IndexView);
  await openHome();
  await tap((UIManager.topUI() as unknown as SignView).d2.d1);
  expect(player.diamond).toBe(100);
});

test("a sign-in that is open at midnight continues with the next day", async () => {
  const sign = UIManager.openUI<SignView>(ScreenTable.SignView)!;
  await ticks.step(40);
  await tap(sign.d1.d1);
  await takeRewards();
  ServerSession.instance.serveTimestamp += DAY;
  player.onUpdate();
  // The first day stays taken after midnight, so this tap changes nothing. The second day then
  // gives its 100 crystals on the same open screen.
  await tap(sign.d1.d1);
  expect([player.getPropNum(50), player.diamond]).toEqual([1, 0]);
  await tap(sign.d2.d1);
  expect([player.getPropNum(50), player.diamond, player.getSignDay()]).toEqual([1, 100, 2]);
  await takeRewards();
});

test("the seventh day gives a new character, which is shown", async () => {
  for (let day = 1; day < 7; day++) {
    // Signing six days in a row without moving the clock needs the permission to be renewed for
    // each.
    player.canSign = true;
    player.addSign(day);
  }
  player.canSign = true;
  const sign = UIManager.openUI<SignView>(ScreenTable.SignView)!;
  await ticks.step(40);
  await tap(sign.d7);
  // The skin is owned at the tap, but the cell turns grey only after the character and the rewards
  // have been shown.
  expect([player.hasRoleSkin(101502), sign.d7.gray]).toEqual([true, false]);
  await until(() => top() === ScreenTable.GetRoleView);
  await tap(UIManager.findUI<GetRoleView>(ScreenTable.GetRoleView)!.sure_btn);
  await until(() => top() === ScreenTable.GetRewardView);
  await takeRewards();
  expect(sign.d7.gray).toBe(true);
  expect([player.getSignDay(), redPoints.signIn()]).toEqual([7, false]);
});

test("the first rewards end the tutorial", async () => {
  // Overrides the value from `beforeEach`, since this test needs a player who is still in the
  // tutorial.
  player.isnoviciate = true;
  showRewards({ arr: [{ id: 200101, num: 1 }] });
  const view = UIManager.findUI<GetRewardView>(ScreenTable.GetRewardView)!;
  expect((view.itemRow.children[0] as RewardItem).name_txt.text).toBe("雷戈");
  await takeRewards();
  expect(player.isnoviciate).toBe(false);
});

test("further rewards are granted at once, and shown after the open ones", async () => {
  const shown: string[] = [];
  showRewards({ arr: [{ id: 1, num: 5 }], closeCb: () => shown.push("gold") });
  showRewards({ arr: [{ id: 2, num: 7 }], closeCb: () => shown.push("crystals") });
  // Both balances are complete while the first rewards are still open. Closing them runs the
  // callbacks in order and adds nothing more.
  expect([player.gold, player.diamond]).toEqual([5, 7]);
  await takeRewards();
  expect(shown).toEqual(["gold"]);
  await takeRewards();
  expect([shown, player.gold, player.diamond]).toEqual([["gold", "crystals"], 5, 7]);
});

test("the catalogue has a red dot as soon as a character is complete", async () => {
  player.canSign = false;
  const home = await openHome();
  const dot = home.catalogueBtn.getChildAt(0)!;
  const [{ id, exchangeNum }] = Object.values(ConfigMgr.instance.getSkinChipsCfg());
  // `grantRewards` returns an object, so `&&` passes on the state of the dot. If a skin needs 80
  // chips, the first round grants 79 and the second the last one. The dot changes without the
  // lobby being reopened.
  const marks = [exchangeNum - 1, 1].map((num) => grantRewards([{ id, num }]) && dot.visible);
  expect(marks).toEqual([false, true]);
});

test.each([
  ["goods of events are given elsewhere", 13, 0, {}, []],
  ["gold goes to the balance", 1, 1, {}, ["rewardMoney"]],
  ["passes are counted", 50, 0, { 50: 1 }, ["rewardPass"]],
])("%s", (_, id, gold, props, voices) => {
  // Goods 13 leave both the balance and the props untouched, and have no voice.
  expect(grantRewards([{ id, num: 1 }]).voices).toEqual(voices);
  expect([player.gold, player.allProps]).toEqual([gold, props]);
});

test("a second copy of a skin becomes its price", () => {
  const { coinPrice } = ConfigMgr.instance.getGoodsCfgById(100102)!;
  player.addRoleSkin(100102);
  const skin = { id: 100102, num: 1 };
  // `exchanged` pairs the duplicate with the gold paid for it. The crystals aren't listed, as they
  // were granted unchanged.
  expect([...grantRewards([{ id: 2, num: 5 }, skin]).exchanged]).toEqual([[skin, { id: 1, num: coinPrice }]]);
  expect([player.gold, player.roleSkins]).toEqual([coinPrice, [100102]]);
});

test.each([
  [500, 2],
  [30_000, 5],
])("the reward of %i mastery points shows the new rank", (points, rank) => {
  const skin = ConfigMgr.instance.getSkinRoleCfgById(100102)!;
  const roleData = Object.assign(PlayerIconInfo.create(), { cfg: ConfigMgr.instance.getRoleCfgById(skin.roleID)! });
  // `setItem` isn't told the character, so the match must name the player's own one in `roleData`.
  GameMgr.instance.participants = {
    roleData,
    playerDatas: [roleData],
    bossDatas: [],
    monsterDatas: [],
    callRoBotDatas: [],
  };
  player.addRoleProficiency(skin.roleID, points);
  const cell = createView(RewardItem);
  // The label shows the 20 points of this reward, whereas the icon follows the total: 500 points
  // give rank 2, and 30,000 rank 5.
  cell.setItem(-2, 0, 20);
  expect([cell.name_txt.text, cell.theObj.skin]).toEqual([
    "熟练度+20",
    `commercializeIV/${ConfigMgr.instance.getMasteryCfg()[rank].leveIcon}`,
  ]);
});

test("unknown goods are shown as a parcel", () => {
  const cell = createView(RewardItem);
  // Id 777 has no goods, yet the count of 3 is kept in the label.
  cell.setItem(777, 3);
  expect([cell.name_txt.text, cell.theObj.skin]).toEqual(["神秘礼物×3", expect.stringContaining("gift")]);
});

test("rewards appear one by one, centred", async () => {
  const arr = Array.from({ length: 7 }, () => ({ id: 30101, num: 1 }));
  showRewards({ arr });
  const view = UIManager.topUI() as unknown as GetRewardView;
  const row = () => view.itemRow.children.map(({ centerX, scaleX }) => [centerX, scaleX]);
  // The first item appears without delay, alone in the middle.
  expect(row()).toEqual([[0, 1]]);
  await ticks.stepMs(640);
  // Two items at full size are 200 apart, so they lie 100 to each side of the middle.
  expect(row()).toEqual([
    [-100, 1],
    [100, 1],
  ]);
  expect(view.btn_exit.visible).toBe(false);
  await until(() => view.btn_exit.visible);
  // Seven items shrink to 0.7, which narrows the distance to 200 × 0.7 = 140. The outermost are
  // three steps from the middle, at 420. The button comes only now.
  expect(row()).toEqual([-420, -280, -140, 0, 140, 280, 420].map((x) => [x, 0.7]));
});

test("sound and music can be switched off and on", async () => {
  player.canSign = false;
  const { soundBtn } = await openHome();
  // The spy starts after the lobby has opened, so it counts only music started by the taps.
  const music = vi.spyOn(sounds, "playMusic");
  await tap(soundBtn);
  await ticks.stepMs(400);
  expect([SoundMgr.instance.isOpenVoice, soundBtn.skin, music.mock.calls.length]).toEqual([
    false,
    "loading/home_sound_off.png",
    0,
  ]);
  await tap(soundBtn);
  await ticks.stepMs(400);
  expect([SoundMgr.instance.isOpenVoice, soundBtn.skin, music.mock.calls.length]).toEqual([
    true,
    "loading/home_sound_on.png",
    1,
  ]);
});

test("buttons open their screen once, or say that it isn't available", async () => {
  player.canSign = false;
  const home = await openHome();
  await tap(home.privacyBtn);
  // If this tap opened a second sheet, closing one below wouldn't lead back to the lobby.
  await tap(home.privacyBtn);
  expect(top()).toBe(ScreenTable.PrivacyView2);
  UIManager.closeUI(ScreenTable.PrivacyView2);
  expect(top()).toBe(ScreenTable.IndexView);
  await tap(home.user_btn);
  const sheet = UIManager.topUI() as PrivacyView2;
  await tap(sheet.creditsLink);
  // The credits are loaded on demand, so their text arrives some time after the tap.
  await until(() => sheet.lab_text.text.includes("Erdie"));
  UIManager.closeUI(ScreenTable.PrivacyView2);
  // No screen opens for this place, and the lobby stays on top.
  await openPlace(ScreenTable.GetVipView);
  expect(top()).toBe(ScreenTable.IndexView);
  await tap(home.chasingModeCard);
  // The mode is already set when the map selection appears.
  expect(GameMgr.instance.isPattern(PatternType.CatcherIII)).toBe(true);
  await until(() => top() === ScreenTable.SelMapView);
});

// A chest needs 30 points per step, so the second opens at 60. With the first one taken, 59 points
// leave nothing to claim.
test.each([
  ["nothing done", {}, false],
  ["a task done", { dailyHideTimes: 99 }, true],
  ["59 points, the first chest taken", { dailyTaskExp: 59, dailyTaksExpRw: [1] }, false],
  ["60 points, the first chest taken", { dailyTaskExp: 60, dailyTaksExpRw: [1] }, true],
])("red point of the tasks: %s", (_, save, shown) => {
  // The values of the row come last, so they win over the cleared login count.
  Object.assign(player, { dailyLogin: 0 }, save);
  expect(redPoints.tasks()).toBe(shown);
});

test("the catalogue has a red dot until the complete skin is taken", () => {
  player.addProp(10010201, 80);
  expect(redPoints.skins()).toBe(true);
  // The 80 chips are still there, but an owned skin no longer counts as one to compose.
  player.addRoleSkin(100102);
  expect(redPoints.skins()).toBe(false);
});
