/*
 * Runs the save's behaviour end to end: storing, restoring, repairing, merging between tabs, day
 * changes, and the rules that count goods, trials and levels. Openings within one test share the
 * device's storage but hold separate values in memory, so a further opening stands for a second
 * tab or a later start. Tests write raw entries to the device before opening, or change the user,
 * and then let time pass or tell the tabs so that the other side catches up. The device is cleared
 * before each test, since any leftover entry would be loaded as a save.
 */
import { beforeEach, expect, it, vi } from "vitest";
import { device, openGame } from "../../tests/account/openGame.ts";

/**
 * Months count from 0, so this is 1 May, 16:00 UTC, which is 00:00 on 2 May in UTC+8.
 */
const MIDNIGHT = Date.UTC(2024, 4, 1, 16);

beforeEach(() => device.clear());

/** Opens the game without a server, but with tables. */
async function open() {
  const game = await openGame("");
  const { CfgPath } = await import("../core/CfgPath.ts");
  const { ConfigMgr } = await import("../core/ConfigMgr.ts");
  const { loader } = await import("../engine/device/loader.ts");
  const { runningClock } = await import("../engine/time/runningClock.ts");
  const streaks = (...series: number[]) => series.map((seriesNum) => ({ seriesNum }));
  // Small tables with just the rows that the tests use. The second row of streaks is in falling
  // order, so a lookup that relies on rising order would fail.
  const tables = {
    [CfgPath.global]: { basicExpPerGame: { value: 60 } },
    [CfgPath.playerLevel]: {
      0: { id: 0, scoreSectionA: 0, scoreSectionB: 50 },
      1: { id: 1, scoreSectionA: 50, scoreSectionB: 100 },
    },
    [CfgPath.dynamicDifficulty]: { 1: streaks(2, 5, 10), 2: streaks(11, 6, 3) },
    [CfgPath.goods]: { 10010201: { goodType: 204 }, 8: { goodType: 401 } },
    [CfgPath.skinChips]: { 77: { exchangeNum: 2 } },
  };
  // The order matters: tables go into the loader before ConfigMgr starts, and the user is loaded
  // last.
  for (const [path, table] of Object.entries(tables)) loader.put(path, "json", table);
  ConfigMgr.instance.init();
  game.user.init();
  // Listening begins after the save was loaded, so events sent during loading don't appear in the
  // list.
  const heard: string[] = [];
  for (const event of [
    "RefreshGold",
    "RefreshPass",
    "PassReduced",
    "RewardStateChanged",
    "RED_POINT_REFRESH",
  ] as const) {
    game.events.on(event, heard, () => heard.push(event));
  }
  return { ...game, heard, clock: runningClock };
}

it("saves each change at once and restores all types", async () => {
  const { user, heard } = await open();
  // The marker shows that the event comes from the assignment itself, before the next statement
  // runs.
  heard.push("before");
  user.gold = 120;
  expect(heard).toEqual(["before", "RefreshGold"]);
  expect(Number(device.getItem("cacheTime"))).toBeGreaterThan(0);
  user.addRoleSkin(100302);
  // The fraction is dropped: 2.7 is restored as 2.
  user.addProp(8, 2.7);
  user.replaceSuitProps("8_1", 2);
  user.isnoviciate = false;
  user.setPlayerName("月下");
  // An id of null comes back as -1 after a restart.
  user.userId = null;
  expect(device.getItem("KTMZ_gold")).toBe("120");
  const again = (await open()).user;
  expect([again.gold, again.roleSkins, again.allProps, again.suiProps]).toEqual([
    120,
    [100302],
    { 8: 2 },
    ["", "", "8_1"],
  ]);
  expect([again.isFirstGuide, again.getPlayerName(), again.userId]).toEqual([false, "月下", -1]);
});

it("uses the default for an unreadable entry, and keeps the entry", async () => {
  const broken = {
    _gold: "much",
    _roleSkins: "[1,",
    _props: "[1]",
    _suitProps: "null",
    _isHideModeFirst: "TRUE",
    _headIconId: "12",
  };
  for (const [field, text] of Object.entries(broken)) device.setItem(`KTMZ${field}`, text);
  const { user } = await open();
  expect([user.gold, user.roleSkins, user.allProps, user.suiProps]).toEqual([0, [], {}, ["", "", ""]]);
  // Without skins the highest valid avatar is 11, so the readable number 12 is replaced by 1 as
  // well.
  expect([user.isHideModeFirst, user.headIconId]).toEqual([false, 1]);
  expect(device.getItem("KTMZ_roleSkins")).toBe("[1,");
});

// Suit props have exactly three slots: wrong types become empty ones and a fourth entry is cut
// off. Counts given as numeric text are converted, while "many" and null lose their entry.
it.each([
  ["missing slots", "_suitProps", '["8_1"]', ["8_1", "", ""]],
  ["surplus slots and wrong types", "_suitProps", '["8_1",5,null,"9_1"]', ["8_1", "", ""]],
  ["strings among counts", "_props", '{"8":"3","9":"many","10":null,"11":2}', { 8: 3, 11: 2 }],
  ["strings among skins", "_roleSkins", '["100302",null,100402]', [100302, 100402]],
])("repairs %s", async (_, field, text, healed) => {
  device.setItem(`KTMZ${field}`, text);
  const { user } = await open();
  expect(user[field as "_props"]).toEqual(healed);
});

it("merges successive changes of two tabs", async () => {
  const first = await open();
  first.user.gold = 100;
  // Opened after the first tab saved 100, so it starts from that amount: 100 - 60 = 40, and later
  // 40 + 5 = 45.
  const second = await open();
  second.user.gold -= 60;
  second.user.addRoleSkin(100302);
  device.tellTabs();
  expect([first.user.gold, first.user.roleSkins]).toEqual([40, [100302]]);
  expect(first.heard).toEqual(expect.arrayContaining(["RefreshGold", "RED_POINT_REFRESH"]));
  first.user.addRoleSkin(100402);
  first.user.gold += 5;
  device.tellTabs();
  expect([second.user.gold, second.user.roleSkins]).toEqual([45, [100302, 100402]]);
});

it("merges simultaneous changes of two tabs", async () => {
  const first = await open();
  first.user.addProp(8, 1);
  const tabs = [first, await open()];
  for (let i = 0; i < 60; i++) {
    // Both tabs catch up before either of them writes. Each then saves a total that lacks the
    // other's change of this round, which is the conflict to be merged.
    for (const tab of tabs) await tab.pass(0);
    // Neither tab has seen the other's change.
    for (const [n, { user }] of tabs.entries()) {
      user.gold += 5;
      user.addProp(8, 2);
      if (i === 30) user.addRoleSkin(100302 + 100 * n);
      if (i === 40) user.reduceProp(8, 1);
    }
  }
  // Two rounds, so that each tab also runs once more after the other has caught up.
  for (const tab of [...tabs, ...tabs]) await tab.pass(0);
  const owned = ({ user }: (typeof tabs)[0]) => [user.gold, user.getPropNum(8), new Set(user.roleSkins)];
  // Gold: 60 rounds × 2 tabs × 5 = 600. Goods: 1 + 60 × 2 × 2 - 2 = 239. The newly opened game
  // proves that the stored save is right too, not just the values in memory. Skins are compared as
  // sets because their order may differ between tabs.
  for (const tab of [...tabs, await open()]) expect(owned(tab)).toEqual([600, 239, new Set([100302, 100402])]);
});

it("keeps a tab's own choices for the match", async () => {
  const first = await open();
  first.user.suiProps = ["30101_1", "", ""];
  const second = await open();
  // Suit props aren't among the fields added up across tabs, and a change elsewhere must not alter
  // the choice of a tab that is already open.
  second.user.resetSuitProps();
  device.tellTabs();
  expect(first.user.suiProps).toEqual(["30101_1", "", ""]);
});

it("merges changes of another tab before the browser reports them", async () => {
  const first = await open();
  first.user.gold = 100;
  const second = await open();
  // With both clocks stopped at the same moment, the time of saving can't tell which change is
  // newer.
  for (const { clock } of [first, second]) clock.set(() => MIDNIGHT);
  // Alternating within the same millisecond, without storage events.
  for (const [here, there] of [
    [first, second],
    [second, first],
    [first, second],
  ]) {
    await here.pass(0);
    here.user.gold += 5;
    await there.pass(0);
    there.user.gold -= 10;
  }
  await first.pass(0);
  // 100 + 3 × 5 - 3 × 10 = 85.
  expect([first.user.gold, second.user.gold]).toEqual([85, 85]);
});

it("continues when the device refuses to save, and reports it", async () => {
  const { user } = await open();
  device.isFull = true;
  user.gold = 5;
  user.gold += 2;
  device.isFull = false;
  // Nothing was saved after the device had room again, so the failure is still reported, while the
  // amount in memory is complete.
  expect([user.gold, user.isKept]).toEqual([7, false]);
});

it("deletes everything on request, and then saves nothing for 20 seconds", async () => {
  const { user, pass } = await open();
  user.gold = 5;
  user.addRoleSkin(100302);
  // Loading a second time also happens in the game, so deletion has to work after it.
  user.init();
  user.clearAllData();
  expect([user.gold, user.roleSkins, device.getItem("KTMZ_gold")]).toEqual([0, [], null]);
  user.gold = 6;
  expect(device.getItem("KTMZ_gold")).toBeNull();
  await pass(20_000);
  user.gold = 7;
  expect(device.getItem("KTMZ_gold")).toBe("7");
});

it("starts a new day at the server's midnight in UTC+8, and never returns to an old one", async () => {
  const { user, session } = await open();
  const done = () => {
    user.dailyWinTimes = 3;
    user.addDailyTaskRw(1);
    user.firstEmo = false;
  };
  const isNew = () => [user.dailyWinTimes, user.dailyTaskRw.length, user.dailyLogin, user.firstEmo];
  done();
  // No time has come from the server yet, so no day can begin.
  expect(user.checkNewDay()).toBe(false);
  // The third time is one millisecond after the second but belongs to the next day. The last lies
  // before the day already begun and is refused, or setting the time back would renew the daily
  // rewards.
  for (const [time, begins] of [
    [MIDNIGHT - 1000, true],
    [MIDNIGHT - 1, false],
    [MIDNIGHT, true],
    [MIDNIGHT - 5000, false],
  ] as const) {
    done();
    session.serveTimestamp = time;
    expect(user.checkNewDay()).toBe(begins);
    expect(isNew()).toEqual(begins ? [0, 0, 1, true] : [3, 1, 1, false]);
  }
});

it("counts a reward taken before the server's first answer for the first day", async () => {
  const { user, session } = await open();
  user.addSign(1);
  user.issurestartgame = true;
  session.serveTimestamp = MIDNIGHT;
  // The first answer does begin a day, but with no earlier date stored, the sign-in already used
  // and the restart mark stay as they are. A day later both are renewed.
  expect([user.checkNewDay(), user.canSign, user.issurestartgame]).toEqual([true, false, true]);
  session.serveTimestamp += 24 * 3600_000;
  expect([user.checkNewDay(), user.canSign, user.issurestartgame]).toEqual([true, true, false]);
});

it("signs in one day after another", async () => {
  const { user, heard } = await open();
  expect(user.getSignDay()).toBe(1);
  // Only the day that is due is accepted, and once per day: 2 is too early, 1 succeeds, and then
  // both are refused.
  expect([user.addSign(2), user.addSign(1), user.addSign(1), user.addSign(2)]).toEqual([false, true, false, false]);
  // Refused calls send no events, and the due day stays 1 until signing is possible again.
  expect([user.getSignDay(), user.isSigned(2), heard]).toEqual([1, false, ["RewardStateChanged", "RED_POINT_REFRESH"]]);
  for (let day = 2; day <= 7; day++) {
    user.canSign = true;
    expect(user.getSignDay()).toBe(day);
    user.addSign(day);
  }
  user.canSign = true;
  // After the seventh day the count goes on to 8 instead of returning to 1.
  expect(user.getSignDay()).toBe(8);
});

it("counts goods as integers from 0, and reports changes of gate passes", async () => {
  const { user, heard } = await open();
  user.addProp(50, 2);
  user.reduceProp(50, 3);
  // Taking 3 from 2 leaves 0, not -1.
  expect([user.getPropNum(50), user.hasProp(50)]).toEqual([0, false]);
  expect(heard).toEqual(["RefreshPass", "PassReduced", "RefreshPass"]);
  const { UmengPlatform } = await import("./UmengPlatform.ts");
  const track = vi.spyOn(UmengPlatform, "trackEvent");
  user.addProp(8, 1);
  user.addProp(10010201, 0);
  expect(track).not.toHaveBeenCalled();
  user.addProp(10010201, 1);
  // Goods 8 has another type, and an amount of 0 adds nothing, so neither is tracked. The reported
  // text is the id 10010201 without its last two digits.
  expect(track).toHaveBeenCalledWith(expect.anything(), { role_collect: "100102" });
  expect([user.getEmptySuitPropIndex(0), user.getEmptySuitPropIndex()]).toEqual([1, 0]);
});

it("extends trials by the time of a video", async () => {
  const { user, clock } = await open();
  let now = MIDNIGHT;
  clock.set(() => now);
  // The limit is given in seconds, whereas the remaining time is read in milliseconds: 180 s less
  // 10 s gives 170,000.
  user.setFreeToPlayRoleLimitTime(100302, 180);
  now += 10_000;
  expect(user.getFreeToPlayRoleLimitTime(100302)).toBe(170_000);
  user.resetTimeToThity(30_000);
  user.resetTimeToThity(181_000);
  user.resetTimeToThity(1000, 100302);
  // The three calls add 32,000 ms although their arguments sum to 212,000, so a long video isn't
  // credited in full.
  expect(user.getFreeToPlayRoleLimitTime(100302)).toBe(202_000);
  now += 202_000;
  // A remainder of exactly 0 counts as expired. Reading it also sets the stored entry to -1, so
  // the call must come before the map is read.
  expect([user.getFreeToPlayRoleLimitTime(100302), user.freeToPlayRoleLimitTimes]).toEqual([-1, { 100302: -1 }]);
});

it("reads level, difficulty and special skins from the tables", async () => {
  const { user } = await open();
  expect([user.addGameExp(), user.playerLevel, user.playerMaxExp]).toEqual([60, 1, 100]);
  // 120 lies beyond the last row, which ends at 100: the level stays 1 and the call returns -1.
  expect([user.addGameExp(), user.playerExp, user.playerLevel]).toEqual([-1, 120, 1]);
  user.playerExp = 0;
  // 49 is still level 0. One more makes 50, which ends level 0 and starts level 1, and counts as
  // level 1.
  const levels = [49, 1].map((exp) => user.addGameExp(exp) && user.playerLevel);
  expect(levels, "a level starts at its minimum").toEqual([0, 1]);
  const streaks = [0, 1, 12, 3, -5, -20].map((streak) => {
    user.winOrLoseStreak = streak;
    return user.getDynamicDifficultyCfgByStreak()?.seriesNum;
  });
  // The highest threshold reached applies: 12 wins give 10, 3 wins give 2, and 5 losses give 3
  // because 6 isn't reached. A streak below the lowest threshold has no row.
  expect(streaks, "wins and losses have separate rows").toEqual([undefined, undefined, 10, 2, 3, 11]);

  const { AppConfig } = await import("../core/AppConfig.ts");
  AppConfig.zhanbuchangeOne = 77;
  user.addProp(77, 1);
  user.changehasFull(77);
  // The exchange needs 2 fragments, so one isn't enough.
  expect(user.hasOneSkin).toBe(false);
  user.addProp(77, 1);
  user.changehasFull(77);
  expect([user.hasOneSkin, user.hasTwoSkin]).toEqual([true, false]);
});
