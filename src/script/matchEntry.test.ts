/*
 * Plays the ways into a match and out of it by opening, tapping and awaiting screens. The tests
 * share one game, one stage and one clock, so each starts with a new player and leaves its match
 * afterwards. The helpers form a chain: `enter` goes from the lobby through the map screen, `end`
 * settles a prepared result and opens the results, and `finish` goes on to the rewards. Tests that
 * replace functions of the loader or the platform put them back at their end.
 */
import { afterEach, beforeAll, beforeEach, expect, test, vi } from "vitest";
import { playInNode } from "../../tests/playInNode.ts";
import { grantRewards } from "../account/grantRewards.ts";
import { platform } from "../account/platform.ts";
import type { UserData } from "../account/UserData.ts";
import { EventName } from "../core/EventName.ts";
import { GlobalEvents } from "../core/GlobalEvents.ts";
import { Layer } from "../core/screens/Layer.ts";
import { type ScreenEntry, ScreenTable } from "../core/ScreenTable.ts";
import type { UIBaseView } from "../core/UIBaseView.ts";
import { UIManager } from "../core/UIManager.ts";
import { loader } from "../engine/device/loader.ts";
import type { Node2D } from "../engine/stage/Node2D.ts";
import type { Picture } from "../engine/stage/Picture.ts";
import { stage } from "../engine/stage/stage.ts";
import { ticks } from "../engine/time/ticks.ts";
import { timer } from "../engine/time/timer.ts";
import { PatternType } from "../framework/match/PatternType.ts";
import type { BossResult, MatchResult, PlayerResult } from "../modes/result/MatchResult.ts";
import { settleMatch } from "../modes/result/settleMatch.ts";
import { GameMgr } from "../world/GameMgr.ts";
import { matchScreen } from "./wayIn/matchScreen.ts";
import { openLobby } from "./wayIn/openLobby.ts";

const { tap } = playInNode;
/** Waits in real time, since files load while the game's clock runs much faster. */
const until = (condition: () => unknown) => playInNode.until(condition, 1e6);
const game = GameMgr.instance;
/**
 * Entry of the top screen, compared by identity with those of `ScreenTable`; undefined if no
 * screen is open.
 */
const top = () => UIManager.topUI()?.$uiConfig;
/** Model of the robot, which every match loads. */
const ROBOT_MODEL = "scene/Conventional/r_5001_1.lh";
/**
 * Replaced before each test, so helpers read it when they run and don't keep a copy.
 */
let player: UserData;

/** Waits until a screen is on top and accepts touches. */
async function arrive<View extends UIBaseView>(entry: ScreenEntry<View>): Promise<View> {
  // Being on top isn't enough for a tap, so 1500 ms of game time follow.
  await until(() => top() === entry);
  await ticks.stepMs(1500);
  return UIManager.findUI(entry) as UIBaseView as View;
}

// Done once, since the opened game and its tables serve all tests here.
beforeAll(async () => {
  await playInNode.open();
  await playInNode.loadTables();
});
// Flags for first visits and for the sign-in are cleared; the test of the first character sets
// `isnoviciate` again.
beforeEach(() => {
  player = playInNode.newPlayer();
  Object.assign(player, {
    isnoviciate: false,
    is20230714first: false,
    isHideModeFirst: false,
    isBossModeFirst: false,
    canSign: false,
  });
});
// Also runs after tests that started no match or have left it already. The second of game time
// passes before the next test gets its player.
afterEach(async () => {
  game.leaveMatch();
  UIManager.closeUIWithoutAny(ScreenTable.GetVipView);
  await ticks.stepMs(1000);
});

/** Goes from the lobby to the choice of a character. */
async function enter(kind: PatternType): Promise<void> {
  // Returns right after the tap, because the next screen depends on the kind of match and on what
  // the player has: a choice of characters or catchers, the loading screen, or the tip about a
  // gate pass.
  openLobby();
  game.changePattern(kind);
  UIManager.openUI(ScreenTable.SelMapView);
  await tap((await arrive(ScreenTable.SelMapView)).sure_btn);
}

/**
 * A hider who did nothing. The given deeds are spread last, so they replace these values.
 */
const hider = (deeds: Partial<PlayerResult> = {}): PlayerResult => ({
  roleName: "乐瑶",
  userName: "玩家",
  roleImage: "headIconiii/r_1001.png",
  lihuiImage: "",
  isBeRole: true,
  collapseNum: 0,
  rescueNum: 0,
  isDead: false,
  isClear: false,
  isUp: false,
  pinMonsterTime: 0,
  crystalNum: 0,
  Cure: 0,
  Strike: 0,
  contain: 0,
  ...deeds,
});
/**
 * A catcher who did nothing, with the same rule for given deeds.
 */
const boss = (deeds: Partial<BossResult> = {}): BossResult => ({
  roleName: "雷戈",
  userName: "雷戈",
  roleImage: "headIconiii/r_2001.png",
  lihuiImage: "",
  soulSuck: 0,
  hitCount: 0,
  knockout: 0,
  breakNum: 0,
  monsterCampTotalDamage: 0,
  ...deeds,
});
/**
 * A won match of hiders in which nobody did anything, so that a test names just what matters to
 * it.
 */
const result = (changes: Partial<MatchResult>): MatchResult => ({
  isBossMode: false,
  isWin: true,
  bossInfo: boss(),
  playerArray: [hider(), hider(), hider(), hider()],
  rewardNum: 0,
  ...changes,
});

/** Ends a match by its rules, and goes to the results. */
async function end(result: MatchResult) {
  // The match can't end during its first screen transition.
  await ticks.stepMs(3000);
  // Grants the rewards before a screen of the results opens, so they don't depend on the taps that
  // follow.
  const how = settleMatch({ player, grant: grantRewards }, result);
  // Handed to the picture story, whose return button leads to the results through it.
  const closeCb = () => void UIManager.openUI(ScreenTable.FinishView, how);
  UIManager.openUI(ScreenTable.CGView, { win: how.isWin, isBossPattern: how.isBossMode, closeCb });
  await tap((await arrive(ScreenTable.CGView)).returnBtn);
  return arrive(ScreenTable.FinishView);
}

/** Goes from the results to the rewards. */
async function finish(how: MatchResult): Promise<void> {
  // Waits for the rewards to be on top, but not until they accept touches; its callers close them
  // or just read the player.
  await tap((await end(how)).resume_btn);
  await until(() => top() === ScreenTable.RankGetRewardView);
}

test("a match from the lobby and back grants its rewards", async () => {
  await enter(PatternType.Normal);
  const choice = await arrive(ScreenTable.SelRoleView);
  choice.roleIconPanel.scrollY = 124;
  await tap(choice.start_btn);
  await ticks.stepMs(1500);
  expect(top(), "a match needs an owned character").toBe(ScreenTable.SelRoleView);
  // The trial stands in for an owned character. The start button is tapped again only when the
  // time left is shown.
  await tap(choice.tryVideoBtn);
  await until(() => choice.lab_freeTimeLeft.visible);
  await tap(choice.start_btn);

  await until(() => top() === ScreenTable.MatchView);
  // Measured in game time: the match may exist only after more than 2900 ms on the match screen,
  // however fast its files load.
  const begin = timer.now;
  await until(() => game.match);
  expect(timer.now - begin).toBeGreaterThan(2900);
  await until(() => top() === ScreenTable.GameView);
  // The lobby is closed by now, and the match uses the skin on trial, which the player doesn't
  // own.
  expect([UIManager.findUI(ScreenTable.IndexView), game.match!.roleEntity.roleData.skinCfg.id]).toEqual([null, 100202]);
  // A set drops duplicates, so a size of 4 means four different characters.
  expect(new Set(game.cast.playerDatas.map(({ cfg }) => cfg.id)).size, "nobody else plays the same character").toBe(4);

  player.statueLitNum = 2;
  const results = await end(
    result({
      playerArray: [
        hider({ rescueNum: 1, pinMonsterTime: 45_000, collapseNum: 1, Strike: 150 }),
        hider(),
        hider(),
        hider(),
      ],
    }),
  );
  // A function, because the same values are read right after the match is settled and again at the
  // rewards.
  const gains = () => [
    player.gold,
    player.playerExp,
    player.getRoleProficiency(1002),
    player.getPropNum(10020201),
    player.winOrLoseStreak,
  ];
  expect(gains(), "who leaves the game at the results has all").toEqual([880, 60, 60, 1, 1]);
  expect(results.outcome.skin).toContain("won");
  await tap(results.resume_btn);
  await until(() => top() === ScreenTable.RankGetRewardView);
  expect(gains(), "nothing is given twice").toEqual([880, 60, 60, 1, 1]);
  // The match counts once for the day, as finished, won and played as a hider, and no trial is
  // left.
  expect([player.dailyFinishTimes, player.dailyWinTimes, player.dailyHideMode, player.NowTryID]).toEqual([1, 1, 1, -1]);
  const rewards = UIManager.findUI(ScreenTable.RankGetRewardView)! as UIBaseView as NonNullable<
    typeof ScreenTable.RankGetRewardView.view
  >;
  // The button appears later than its screen, and the tap waits another 600 ms of game time.
  await until(() => rewards.btn_double.visible);
  await ticks.stepMs(600);
  await tap(rewards.btn_double);
  await until(() => top() === ScreenTable.IndexView);
  // Doubling pays the gold of the match once more, 880 + 880 = 1760, and the way back to the lobby
  // drops the match.
  expect([player.gold, game.match]).toEqual([1760, undefined]);
});

test("a perfect escape counts for the daily tasks, a hunt doesn't", async () => {
  // Both rounds use the same deeds and the same catcher, so only the mode can explain a different
  // count.
  const deeds = { rescueNum: 9, pinMonsterTime: 600_000, Strike: 4000 };
  const counts: number[][] = [];
  for (const isBossMode of [false, true]) {
    await finish(
      result({
        isBossMode,
        bossInfo: boss({ monsterCampTotalDamage: 20_000 }),
        playerArray: [hider(deeds), hider(), hider(), hider()],
      }),
    );
    // Closed so that the second round doesn't begin with the rewards of the first on top.
    UIManager.closeUI(ScreenTable.RankGetRewardView);
    counts.push([player.dailyPerfectEndOfHideMode, player.dailyHideMode, player.dailyHuntMode]);
  }
  // The player is kept between the rounds, so the second row builds on the first: the hunt raises
  // the last counter alone.
  expect(counts).toEqual([
    [1, 1, 0],
    [1, 1, 1],
  ]);
});

test("sharing a match is rewarded once, also after several presses", async () => {
  const results = await end(result({}));
  // Records the requests without answering them, so the test decides when a share succeeds.
  const sharing = vi.spyOn(platform, "onShare").mockImplementation(() => {});
  // Both presses come before the first success, so two shares are open at the same time.
  for (const _ of [1, 2]) {
    await tap(results.share_btn);
    await ticks.stepMs(1500);
  }
  const before = player.gold;
  for (const [{ success }] of sharing.mock.calls) success!();
  // Two shares were requested and both succeeded, yet the gold rises by 400 in total.
  expect([sharing.mock.calls.length, player.gold - before]).toEqual([2, 400]);
  vi.restoreAllMocks();
});

test("a match that ends during its first screen transition shows its results", async () => {
  await enter(PatternType.Normal);
  // With owned characters the start button leads to a match without a trial.
  player.roleSkins = [100202, 100102];
  await tap((await arrive(ScreenTable.SelRoleView)).start_btn);
  await until(() => top() === ScreenTable.GameView);
  // A transition shows as a visible child of the stage on the curtain layer.
  const isCovered = () => stage.children.some(({ visible, zOrder }) => visible && zOrder === Layer.curtain);
  // The end has to fall into the transition, so it is sent only once the curtain is there.
  await until(isCovered);
  GlobalEvents.instance.event(EventName.GAME_END, true);
  await tap((await arrive(ScreenTable.CGView)).returnBtn);
  await arrive(ScreenTable.FinishView);
  // A curtain left behind would cover the results.
  expect(isCovered()).toBe(false);
});

test.each(["during the final fade", "at the picture story"])(
  "a match grants its rewards once if the game is closed %s",
  async (moment) => {
    await enter(PatternType.Normal);
    player.roleSkins = [100202, 100102];
    await tap((await arrive(ScreenTable.SelRoleView)).start_btn);
    await until(() => top() === ScreenTable.GameView);
    await ticks.stepMs(3000);
    const gains = () => [player.gold, player.playerExp, player.dailyFinishTimes, player.winOrLoseStreak];
    // Sent while the hiders still stand, so it must not grant anything.
    GlobalEvents.instance.event(EventName.GO_AWAY);
    expect(gains(), "nothing is decided yet").toEqual([0, 0, 0, 0]);
    // With all hiders down, the check that follows decides the match as a defeat, which takes the
    // streak from 0 to -1.
    for (const { stateSystem } of game.match!.hiderEntities) stateSystem.isFall = true;
    GlobalEvents.instance.event(EventName.CHECK_PLAYER_CAMP_STATE);
    if (moment === "while it grows dark") {
      GlobalEvents.instance.event(EventName.GO_AWAY);
      expect(gains()).toEqual([400, 60, 1, -1]);
    }
    const picture = await arrive(ScreenTable.CGView);
    expect(gains()).toEqual([400, 60, 1, -1]);
    await tap(picture.returnBtn);
    await tap((await arrive(ScreenTable.FinishView)).resume_btn);
    const rewards = await arrive(ScreenTable.RankGetRewardView);
    await until(() => rewards.btn_exit.visible);
    await ticks.stepMs(600);
    // Leaves by the exit instead of doubling, so the gold has to stay at 400.
    await tap(rewards.btn_exit);
    await arrive(ScreenTable.IndexView);
    // The same four values as at the picture story: neither the results nor the rewards grant them
    // again.
    expect(gains()).toEqual([400, 60, 1, -1]);
  },
);

test("a hunt costs a gate pass when the match begins, not before", async () => {
  await enter(PatternType.CatcherIII);
  await ticks.stepMs(1500);
  expect(top(), "without a pass the game shows how to get one").toBe(ScreenTable.itemPathTipView);
  UIManager.closeUI(ScreenTable.itemPathTipView);
  player.addProp(50, 1);
  // The map screen is still open below the closed tip, so the way is tried again from there, now
  // with a pass.
  await tap(UIManager.findUI(ScreenTable.SelMapView)!.getChildAt(0)!.getChildAt(3)!);
  const choice = await arrive(ScreenTable.SelMonsterView);
  expect([choice.roleNameText.text, choice.skillname.text, choice.startButton.visible]).toEqual(["雷戈", "切割", true]);
  await tap(choice.tryVideoBtn);
  // The trial of the catcher has to be running before the start button is tapped.
  await until(() => player.getFreeToPlayRoleLimitTime(200102) > 0);
  await ticks.stepMs(500);
  await tap(choice.startButton);
  await until(() => top() === ScreenTable.MatchView);
  // The pass is still there on the match screen and gone once the game screen is on top.
  expect(player.getPropNum(50)).toBe(1);
  await until(() => top() === ScreenTable.GameView);
  expect(player.getPropNum(50)).toBe(0);

  player.statueLitNum = 1;
  const left = { isDead: true };
  // Kept so that only the change made by this defeat is compared.
  const wins = player.dailyWinTimes;
  await finish(
    result({
      isBossMode: true,
      isWin: false,
      bossInfo: boss({ monsterCampTotalDamage: 1000 }),
      playerArray: [hider(), hider(), hider(left), hider(left)],
    }),
  );
  // The pass count stays at 0: the settlement neither gives the pass back nor takes another.
  expect([player.gold, player.getPropNum(50), player.dailyHuntMode]).toEqual([1360, 0, 1]);
  expect(player.dailyWinTimes - wins, "a defeat is no win").toBe(0);
});

test("after one match the next ones need no network, on both sides", async () => {
  // One owned skin for each side, and a single pass for the single hunt.
  Object.assign(player, { roleSkins: [100102], monsterSkins: [200102], allProps: { 50: 1 } });
  // Leaves as soon as the game screen is on top, since only the loading matters here.
  const begin = async (button: Node2D) => {
    await tap(button);
    await until(() => top() === ScreenTable.GameView);
    game.leaveMatch();
  };
  // The spy passes the calls on, so files load as usual while the requests are recorded.
  const asked = vi.spyOn(loader, "load");
  await enter(PatternType.Normal);
  await begin((await arrive(ScreenTable.SelRoleView)).start_btn);
  await finish(result({}));
  // Waits for all files requested so far, even those no screen waits for. Otherwise a late one
  // could be counted against the next matches.
  await until(() => asked.mock.calls.flatMap(([items]) => items).every(({ url }) => loader.isLoaded(url)));
  UIManager.closeUI(ScreenTable.RankGetRewardView);

  // From here on, each call of `source` counts as use of the network.
  const fetched = vi.spyOn(loader, "source");
  await enter(PatternType.CatcherIII);
  await begin((await arrive(ScreenTable.SelMonsterView)).startButton);
  await enter(PatternType.Normal);
  await begin((await arrive(ScreenTable.SelRoleView)).start_btn);
  // Compares the addresses instead of their number, so that a failure names the files.
  expect(fetched.mock.calls.map(([url]) => url)).toEqual([]);
  vi.restoreAllMocks();
});

test("a match that can't load leads back to the lobby, and costs nothing", async () => {
  // The failed load is expected to report an error, which is kept out of the test output.
  vi.spyOn(console, "error").mockImplementation(() => {});
  // Kept for two uses: it serves the other files, and it is put back later.
  const { source } = loader;
  loader.source = async (url) => (url === ROBOT_MODEL ? Promise.reject(new Error("no network")) : source(url));
  // An earlier match may have loaded the model. Once released, it has to be fetched again, and
  // fails.
  loader.release(ROBOT_MODEL);
  Object.assign(player, { monsterSkins: [200102], allProps: { 50: 1 } });
  await enter(PatternType.CatcherIII);
  await until(() => top() === ScreenTable.ResLoadView);
  await until(() => top() === ScreenTable.IndexView);
  // The second failure comes later: files load again, but the start of the game is refused once.
  loader.source = source;
  game.changePattern(PatternType.CatcherIII);
  game.initRoleMsg();
  vi.spyOn(game, "startGame").mockReturnValueOnce(false);
  // Closed first, so that the lobby on top proves the way back.
  UIManager.closeUI(ScreenTable.IndexView);
  UIManager.openUI(ScreenTable.MatchView);
  await until(() => top() === ScreenTable.IndexView);
  // Neither failure took the pass, and the game screen stays hidden.
  expect([player.getPropNum(50), UIManager.findUI(ScreenTable.GameView)!.visible]).toEqual([1, false]);
  vi.restoreAllMocks();
});

test("a new player whose first match doesn't load can try again", async () => {
  vi.spyOn(console, "error").mockImplementation(() => {});
  const { source } = loader;
  loader.source = async (url) => (url === ROBOT_MODEL ? Promise.reject(new Error("no network")) : source(url));
  loader.release(ROBOT_MODEL);
  matchScreen.open(true);
  game.changePattern(PatternType.Guide);
  const loading = UIManager.openUI(ScreenTable.ResLoadView, { loadGuideRes: true })!;
  // Unlike the failed hunt, this one doesn't lead to the lobby: the loading screen stays and
  // offers another try.
  await until(() => loading.tipText.text.includes("再试一次"));
  // Put back before the tap, so that the second try on the same screen succeeds.
  loader.source = source;
  await tap(loading.bg);
  await until(() => top() === ScreenTable.GameView);
  expect(game.match!.mapId).toBe(100);
  vi.restoreAllMocks();
});

test("the first match loads the sound package of its channel, or doesn't begin", async () => {
  vi.spyOn(console, "error").mockImplementation(() => {});
  platform.isOskel = true;
  // Only the first request fails; later ones reach the real function.
  const fetched = vi.spyOn(platform, "loadSubpackage").mockRejectedValueOnce(new Error("no network"));
  // A failed package leads back to the lobby, and the two tries after it reach the game.
  for (const end of [ScreenTable.IndexView, ScreenTable.GameView, ScreenTable.GameView]) {
    // `Object.assign` returns the game itself, so the map is set before the pattern changes.
    Object.assign(game, { mapId: GameMgr.matchMap }).changePattern(PatternType.Normal);
    game.initRoleMsg();
    UIManager.openUI(ScreenTable.MatchView);
    await until(() => top() === end);
    game.leaveMatch();
  }
  platform.isOskel = false;
  // Two requests for three tries: a failed package is requested again, a loaded one isn't.
  expect(fetched.mock.calls).toEqual([["soundsP2"], ["soundsP2"]]);
  vi.restoreAllMocks();
});

test("the first character is selected at once, and granted once", async () => {
  Object.assign(player, { isnoviciate: true, roleSkins: [100102] });
  const rewards = UIManager.openUI(ScreenTable.RankGetRewardView, { arr: [{ id: 100202, num: 1 }] })!;
  // Read without a wait, so the grant happens while the screen opens. The new character replaces
  // 100102 instead of joining it.
  expect([player.roleSkins, player.curSkin]).toEqual([[100202], 100202]);
  // Waiting for the exit makes sure that the missing double button isn't just a look taken too
  // early.
  await until(() => rewards.btn_exit.visible);
  expect(rewards.btn_double.visible).toBe(false);
});

test("the picture story covers the stage after a change of its size", () => {
  const { cg02Player, cg04Player, contentRoot } = UIManager.openUI(ScreenTable.CGView, { win: false, catcher: 2004 })!;
  expect([cg02Player.visible, cg04Player.visible]).toEqual([true, false]);
  // Only the width shrinks, so the picture has to keep covering the full height.
  stage.resize(1000, 750);
  // The scales of the player and of its root multiply; 749.9 instead of 750 leaves room for
  // rounding.
  expect(960 * cg02Player.scaleY * contentRoot.scaleY).toBeGreaterThanOrEqual(749.9);
  // The stage is shared, so later tests would otherwise get the narrow one.
  stage.resize(1334, 750);
});

// `win` is seen from the player's own side, so a false one leads to different stories for a hider
// and a catcher.
test.each([
  ["a hider that stays", { win: false }, "cg/3-1.png"],
  ["a catcher that kept a hider", { win: true, isBossPattern: true }, "cg/5-1.png"],
  ["a catcher that kept no hider", { win: false, isBossPattern: true }, "cg/2-1.png"],
])("%s gets its own story", (_, how, line) => {
  const { cg04Player } = UIManager.openUI(ScreenTable.CGView, how)!;
  expect(cg04Player.getChildAt(0)!.getChildByName<Picture>("font_01")!.skin).toBe(line);
});

test("a victory after defeats starts a new streak", () => {
  // One player goes through five matches in a row, and the streak is read after each.
  const streaks = [false, false, true, true, true].map((isWin) => {
    settleMatch({ player, grant: grantRewards }, result({ isWin }));
    return player.winOrLoseStreak;
  });
  // Defeats count down and victories up. The first victory goes from -2 straight to 1, not to -1.
  expect(streaks).toEqual([-1, -2, 1, 2, 3]);
});
