/*
 * Plays the game while its network, storage or graphics fail, and checks that it goes on. Failures
 * are made from outside, by routes that abort or hold requests, by scripts that run before the
 * page's own, or by cutting the network. A journey then waits for the game's reaction, ends the
 * disturbance and waits for the recovery. Where rewards are at stake, a second device opens the
 * same account, with its id as the whole save, to prove that the server has them.
 */
import assert from "node:assert/strict";
import type { Page } from "playwright-core";
import type { BrowserPlayer } from "../../scripts/BrowserPlayer.ts";
import { enter } from "./enter.ts";
import { goHome } from "./goHome.ts";
import type { Journey } from "./Journey.ts";
import { saveOf } from "./saveOf.ts";
import { enterMatch } from "./enterMatch.ts";
import { untilStored } from "./untilStored.ts";

const account = "localStorage.getItem('_serveAccountId')";

/** Longest time until the game reports a silent network, in ms. It tries twice. */
const REPORT_TIME = 180_000;

/** Accepts requests for some files, and never answers. */
async function silence(page: Page, files: string): Promise<void> {
  // Holds for later waits on this page too, unless they set their own limit.
  page.setDefaultTimeout(REPORT_TIME);
  // The handler neither answers, continues nor aborts, so the request stays open. An abort would
  // be noticed at once and test something else.
  await page.route(files, () => {});
}

/**
 * Takes away all routes of the page, so new requests reach the server again.
 */
const answer = ({ page }: BrowserPlayer) => page.unrouteAll({ behavior: "ignoreErrors" });

export const networks: Record<string, Journey> = {
  /** Without a network the game says so and goes on by itself later. The server gets the rewards won meanwhile. */
  async offline(open) {
    const player = await open({
      isCutOff: true,
      // The routes must be there before the page opens, or the first requests would slip through.
      async prepare(page) {
        for (const files of ["**/res/pictures.json", "**/{cfg,api}/**"])
          await page.route(files, (route) => route.abort());
      },
    });
    const { page } = player;
    await page.waitForFunction("document.getElementById('splash-text').textContent");
    await player.picture("offline-splash");
    // The network returns in two steps: the splash can finish now, while tables and server calls
    // still fail on the loading screen.
    await page.unroute("**/res/pictures.json");
    await player.until("screen.progressText?.text.includes('网络')");
    await player.picture("offline-loading");
    // Assigns through `read`, while calls to the server are still aborted. The 77 can therefore
    // reach it only after the next `unroute`.
    await player.read("(UserData.instance.gold = 77)");
    await page.unroute("**/{cfg,api}/**");
    await player.untilTouchable("btn_enter");
    await untilStored(player, "currencyInfo");

    const elsewhere = await open({ save: { _serveAccountId: await player.read<string>(account) } });
    await elsewhere.until("UserData.instance.gold === 77");
  },

  /** The game reports requests that are never answered, and goes on when the network does. */
  async silentSplash(open) {
    const player = await open({ isCutOff: true, prepare: (page) => silence(page, "**/res/pictures.json") });
    await player.page.waitForFunction("document.getElementById('splash-text').textContent.includes('连接不上')");
    await answer(player);
    await player.untilScreen("LoadingView");
  },

  async silentTables(open) {
    const player = await open({ isCutOff: true, prepare: (page) => silence(page, "**/cfg/**") });
    await player.until("screen.progressText?.text.includes('连接不上')");
    await answer(player);
    await player.untilTouchable("btn_enter");
  },

  async silentCastle(open) {
    const player = await open({
      isCutOff: true,
      save: saveOf(),
      // Just the castle's script is held back, so the loading screen still offers its button, and
      // the report is expected after the tap.
      prepare: (page) => silence(page, "**/assets/openCastle-*.js"),
    });
    await player.tap("btn_enter");
    await player.until("screen.progressText?.text.includes('连接不上')");
    await answer(player);
    await player.untilScreen("IndexView");
  },

  async silentModels(open) {
    const player = await open({ isCutOff: true, save: saveOf() });
    await enter(player);
    await player.untilTouchable("turtleModeCard");
    // Comes after the lobby is ready and before the way into the match, so only what is requested
    // from here on is held back.
    await silence(player.page, "**/scene/**");
    await player.tap("turtleModeCard");
    await player.untilScreen("SelMapView");
    await player.tap("sure_btn");
    await player.untilScreen("ResLoadView");
    // Nothing is answered in this journey: the game must leave the loading screen by itself.
    await player.until("screen.$uiConfig.class !== 'script/ResLoadView'");
    await player.picture("silentModels");
  },

  /** The game works if the browser clears or forbids its storage. */
  async forgetful(open) {
    const player = await open({ save: saveOf({ gold: 77 }) });
    await untilStored(player, "currencyInfo");
    const id = await player.read(account);
    // Runs at each load of the page. The mark in the session storage outlives a reload, so the
    // local storage is emptied once and what the game writes afterwards stays.
    await player.page.addInitScript(
      "if (!sessionStorage.isEmptied) localStorage.clear(); sessionStorage.isEmptied = true",
    );
    await player.page.reload();
    await player.until("UserData.instance.gold === 77");
    // The same id shows that the game found its old account again, instead of starting a new one.
    assert.equal(await player.read(account), id);

    // Both storages share this prototype, so reading from either one throws.
    const forbid = "Storage.prototype.getItem = () => { throw new Error('not allowed'); }";
    const forbidden = await open({ prepare: (page) => page.addInitScript(forbid) });
    await forbidden.untilTouchable("btn_enter");
  },

  /** Two tabs of the game win gold at the same time. */
  async twoTabs(open) {
    const player = await open({ save: saveOf() });
    await player.untilTouchable("btn_enter");
    // A page of the same context shares the local storage with the first one, as a second tab
    // does.
    const other = await player.page.context().newPage();
    await other.goto(player.page.url());
    await other.waitForFunction("window.UIMgr?.topUI()?.btn_enter?.visible");
    const tabs = [player.page, other];
    // One coin per frame makes the two tabs take turns. If both read 5 and both wrote 6, a coin
    // would be lost.
    const earn = `(async () => {
      for (let i = 0; i < 60; i++) {
        await new Promise(requestAnimationFrame);
        UserData.instance.gold++;
      }
    })()`;
    await Promise.all(tabs.map((page) => page.evaluate(earn)));
    // Gives each tab time to learn of the other's last coins.
    await other.waitForTimeout(1000);
    const gold = await Promise.all(
      tabs.map((page) => page.evaluate("[UserData.instance.gold, localStorage.KTMZ_gold]")),
    );
    // 60 coins from each tab make 120, in the memory of both and in the storage they share.
    assert.deepEqual(gold, [
      [120, "120"],
      [120, "120"],
    ]);
  },

  /** The network fails during a match and returns in the lobby. The server gets the reward then. */
  async offlineMatch(open) {
    const player = await open({ save: saveOf({ props: '{"50":1}' }) });
    await enter(player);
    const match = await enterMatch(player, "offlineMatch", true);
    // The match must have loaded before the network goes. `play` waits for the start again, which
    // is then already fulfilled.
    await match.begin();
    await player.cutNetwork(true);
    await match.play("catcher-idle");
    await goHome(player, "offlineMatch");
    // Taken before the network returns, so that an earlier storing can't pass for the one expected
    // now.
    const back = await player.read<number>("Date.now()");
    await player.cutNetwork(false);
    await untilStored(player, "currencyInfo", back);
    const gold = await player.read<number>("UserData.instance.gold");
    // Without a reward the comparison on the other device would prove nothing.
    assert.ok(gold > 0);

    const elsewhere = await open({ save: { _serveAccountId: await player.read<string>(account) } });
    await elsewhere.until(`UserData.instance.gold === ${gold}`);
  },

  /** The browser takes the graphics context away and restores it, as phones do in the background. */
  async lostGraphics(open) {
    const player = await open({ tools: [] });
    await player.untilTouchable("btn_enter");
    // Waits a second, then takes the size of the screenshot in bytes. An empty picture compresses
    // to far fewer bytes than a drawn one.
    const drawn = async () => (await player.page.waitForTimeout(1000), (await player.page.screenshot()).length);
    const before = await drawn();
    // The extension is kept in `window.taken`, because a lost context no longer hands it out, and
    // the same object has to restore it.
    const lose = `window.taken = document.querySelector("canvas").getContext("webgl2").getExtension("WEBGL_lose_context")`;
    await player.page.evaluate(`${lose}, taken.loseContext()`);
    // The page needs a moment to be told of the loss before the context comes back.
    await player.page.waitForTimeout(500);
    await player.page.evaluate("taken.restoreContext()");
    // Half the size is enough, as moving parts change the picture a little between two shots.
    assert.ok((await drawn()) > before / 2, "the picture stays empty");
  },
};
