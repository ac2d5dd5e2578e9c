/** Plays the built game in a real browser, as players would. Arguments choose journeys by name. */
import assert from "node:assert/strict";
import { openBrowser } from "../scripts/openBrowser.ts";
import { BrowserPlayer, type PlayerOptions } from "../scripts/BrowserPlayer.ts";
import { startServer } from "../scripts/startServer.ts";

const browser = await openBrowser();

async function enter(player: BrowserPlayer): Promise<void> {
  await player.untilScreen("LoadingView");
  await player.tap("btn_enter");
  if (!(await player.read("UserData.instance.issurestartgame"))) await player.tap("closebetatest.no");
}

async function takeRewards(player: BrowserPlayer): Promise<void> {
  await player.untilScreen("GetRewardView");
  await player.tap("btn_exit");
  await player.until("!screen.btn_exit");
}

/** Takes something in one of the lobby's places, and comes back. */
async function visit(player: BrowserPlayer, way: string, place: string, button: string, back: string): Promise<void> {
  await player.tap(way);
  await player.untilScreen(place);
  await player.untilTouchable(back);
  await player.picture(`lobby-${place}`);
  await player.tap(button);
  await takeRewards(player);
  await player.tap(back);
  await player.untilScreen("IndexView");
}

/** The first visit: choose a character, get the first gifts, sign in; all is still there after a reload. */
async function firstVisit(name: string, options: PlayerOptions): Promise<BrowserPlayer> {
  const player = await BrowserPlayer.open(browser, options);
  await enter(player);
  await player.untilScreen("GuideSelectRoleView");
  await player.until("screen.contentBox.alpha === 1 && screen.contentBox.visible");
  await player.picture(`${name}-choice`);
  await player.tap("rb3");
  await player.until("screen.detailPanel.visible && screen.guideStartBtn.alpha === 1");
  await player.picture(`${name}-profile`);
  await player.tap("guideStartBtn");
  await player.untilScreen("GameView");
  await player.tap("guideView.skipBtn");
  await player.until("screen.rocker.visible");
  await player.picture(`${name}-guided`);
  await player.read("GlobalEvents.instance.event('GAME_END', true)");
  await player.untilScreen("GetRoleView");
  await player.tap("sure_btn");
  await takeRewards(player);

  await player.untilScreen("IndexView");
  await player.picture(`${name}-home`);
  await player.tap("signInBtn");
  await player.untilScreen("SignView");
  await player.tap("d1.d1");
  await takeRewards(player);
  await player.picture(`${name}-signed`);

  await player.page.reload();
  await enter(player);
  await player.untilScreen("IndexView");
  const save = "[UserData.instance.roleSkins, UserData.instance.getPropNum(50), UserData.instance.isSigned(1)]";
  assert.deepEqual(await player.read(save), [[100102], 1, true]);
  return player;
}

const journeys: Record<string, (url: string) => Promise<BrowserPlayer>> = {
  newcomer: (url) => firstVisit("newcomer", { url }),
  tablet: (url) => firstVisit("tablet", { url, size: [800, 600], touch: true }),
  longPhone: (url) => firstVisit("longPhone", { url, size: [844, 380], touch: true }),

  /** From the lobby into a match and back home with what it gave, which is still there after a reload. */
  async match(url) {
    const player = await BrowserPlayer.open(browser, { url });
    await player.untilScreen("LoadingView");
    const past = "isFirstGuide: false, isHideModeFirst: false, is20230714first: false, canSign: false, issurestartgame: true";
    await player.read(`Object.assign(UserData.instance, { ${past}, roleSkins: [100102] }).gold`);
    await enter(player);
    await player.untilScreen("IndexView");
    for (const [screen, button] of [
      ["IndexView", "turtleModeCard"],
      ["SelMapView", "sure_btn"],
      ["SelRoleView", "start_btn"],
    ]) {
      await player.untilScreen(screen);
      // The first touch would only end its entrance.
      await player.until("!screen.openingCover?.visible");
      await player.picture(`match-${screen}`);
      await player.tap(button);
    }
    await player.untilScreen("GameView");
    await player.page.waitForTimeout(3000);
    await player.picture("match-begun");
    await player.read("GlobalEvents.instance.event('GAME_END', true)");
    for (const [screen, button] of [
      ["CGView", "returnBtn"],
      ["FinishView", "resume_btn"],
      ["RankGetRewardView", "btn_exit"],
    ]) {
      await player.untilScreen(screen);
      await player.untilTouchable(button);
      await player.picture(`match-${screen}`);
      await player.tap(button);
    }
    await player.untilScreen("IndexView");
    await player.page.reload();
    await enter(player);
    await player.untilScreen("IndexView");
    const gains = await player.read<number[]>("[UserData.instance.gold, UserData.instance.playerExp, UserData.instance.winOrLoseStreak]");
    assert.deepEqual(gains, [400, 60, 1]);
    return player;
  },

  /** Phones take the graphics context from pages in the background, and give it back later. */
  async lostGraphics(url) {
    const player = await BrowserPlayer.open(browser, { url });
    await player.untilTouchable("btn_enter");
    const drawn = async () => (await player.page.waitForTimeout(1000), (await player.page.screenshot()).length);
    const before = await drawn();
    const lose = `window.taken = document.querySelector("canvas").getContext("webgl2").getExtension("WEBGL_lose_context")`;
    await player.page.evaluate(`${lose}, taken.loseContext()`);
    await player.page.waitForTimeout(500);
    await player.page.evaluate("taken.restoreContext()");
    assert.ok((await drawn()) > before / 2, "the picture stays empty");
    return player;
  },

  /** A day among the lobby's places with a network that comes and goes: all is there after a reload, and then on another device. */
  async lobby(url) {
    const wallet = { gold: 9000, diamond: 100, props: '{"10010201":80,"10020201":2}', roleSkins: "[100302]" };
    const today = { isFirstGuide: false, is20230714first: false, issurestartgame: true, canSign: false, lastGameDate: Date.now(), dailyTaskExp: 30 };
    const save = Object.fromEntries(Object.entries({ ...wallet, ...today }).map(([field, value]) => [`KTMZ_${field}`, String(value)]));
    const player = await BrowserPlayer.open(browser, { url, save });
    await enter(player);
    await player.untilScreen("IndexView");
    const uploaded = "Number(localStorage.getItem('KTMZ_LOCALSTAGESIGN_itemInfo'))";
    await player.until(`${uploaded} > 0 && ${uploaded} < Date.now()`);

    player.isPatchy = true;
    await visit(player, "task_btn", "TaskMgrView", "dailyTaskPanel.btn1", "exitBtn");
    await visit(player, "treasureBtn", "PanaceaView", "drawBtn1", "quitBtn");
    await player.tap("catalogueBtn");
    await player.untilScreen("roleShopView");
    await player.tap("hiderList.itemList.cells[0].getChildByName('btn_Ok')");
    await player.untilScreen("GetRoleView");
    await player.tap("sure_btn");
    await player.untilScreen("roleShopView");
    await player.tap("quitBtn");
    await player.untilScreen("IndexView");
    await player.tap("btn_draw");
    await player.untilScreen("DrawMainView");
    await player.tap("startDraw_btn");
    await player.untilScreen("DrawStartView");
    // No card can be turned while they are dealt.
    await player.until("!screen.isOpen");
    await player.tap("page1");
    await player.until("screen.collectBtn.visible");
    await player.tap("collectBtn");
    await takeRewards(player);
    for (const place of ["DrawContinueView", "DrawMainView"]) {
      await player.untilScreen(place);
      await player.tap("headBackBtn");
    }
    await player.untilScreen("IndexView");
    player.isPatchy = false;
    await player.cutNetwork(true);
    await player.tap("backpack_btn");
    await player.tap("propbtnbox");
    await player.tap("sellButton");
    await player.untilScreen("BackTipView");
    await player.tap("confirmBtn");
    await takeRewards(player);
    await player.tap("headBackBtn");
    const owned = "JSON.stringify([UserData.instance.gold, UserData.instance.allProps, UserData.instance.roleSkins])";
    const before = await player.read<string>(owned);

    await player.cutNetwork(false);
    const last = await player.read<number>(uploaded);
    await player.page.reload();
    await enter(player);
    await player.untilScreen("IndexView");
    assert.equal(await player.read(owned), before);
    await player.until(`${uploaded} > ${last} && ${uploaded} < Date.now()`);
    const account = await player.read<string>("localStorage.getItem('_serveAccountId')");
    const elsewhere = await BrowserPlayer.open(browser, { url, save: { _serveAccountId: account } });
    await elsewhere.until(`${owned} === ${JSON.stringify(before)}`);
    await player.close();
    return elsewhere;
  },

  /** Without any network the game says so, and goes on by itself; then the server gets what was gained meanwhile. */
  async offline(url) {
    const player = await BrowserPlayer.open(browser, { url: "about:blank" });
    const { page } = player;
    await page.route("**/res/pictures.json", (route) => route.abort());
    await page.route("**/{cfg,api}/**", (route) => route.abort());
    await page.goto(url);
    await page.waitForFunction("document.getElementById('splash-text').textContent");
    await player.picture("offline-splash");
    await page.unroute("**/res/pictures.json");
    await player.until("screen.progressText?.text.includes('网络')");
    await player.picture("offline-loading");
    await player.read("(UserData.instance.gold = 77)");
    await page.unroute("**/{cfg,api}/**");
    await player.untilTouchable("btn_enter");
    await player.until("Number(localStorage.getItem('KTMZ_LOCALSTAGESIGN_currencyInfo')) > 0");

    const account = await player.read<string>("localStorage.getItem('_serveAccountId')");
    const elsewhere = await BrowserPlayer.open(browser, { url, save: { _serveAccountId: account } });
    await elsewhere.until("UserData.instance.gold === 77");
    await player.close();
    return elsewhere;
  },
};

const wanted = process.argv.slice(2);
const server = await startServer();
let failures = 0;
for (const [name, play] of Object.entries(journeys)) {
  if (wanted.length && !wanted.includes(name)) continue;
  const start = Date.now();
  try {
    const player = await play(server.url);
    assert.deepEqual(player.errors, []);
    await player.close();
    console.log(`${name}: played in ${Math.round((Date.now() - start) / 1000)} s`);
  } catch (error) {
    failures++;
    console.error(`${name}: failed\n`, error);
  }
}
await browser.close();
server.stop();
process.exit(failures ? 1 : 0);
