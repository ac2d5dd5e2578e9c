/*
 * Measures how much work the page's main thread has when a lobby screen opens for the first time,
 * and reports the slowest screen. Each visit starts a new player with a prepared save, enters the
 * lobby and installs helpers as `window.lobby`. These take over the frame loop, so that frames
 * advance only on request. Every screen is then prepared, opened between two readings of the
 * page's clock, and closed. The visits are combined per screen by their minimum.
 */
import type { Browser, CDPSession } from "playwright-core";
import type { Figure } from "../scripts/bench.ts";
import { BrowserPlayer } from "../scripts/BrowserPlayer.ts";
import { openBrowser } from "../scripts/openBrowser.ts";
import { pageTime } from "../scripts/pageTime.ts";
import { serveSources } from "../scripts/serveSources.ts";
import { enter } from "../tests/journeys/enter.ts";
import { saveOf } from "../tests/journeys/saveOf.ts";

/**
 * Keys of `ScreenTable`, and for two screens also of the data they are opened with. All visits use
 * this order, so index i means the same screen in each list of times.
 */
const PLACES = [
  "TaskMgrView",
  "roleShopView",
  "BackPackView",
  "PanaceaView",
  "SignView",
  "DrawMainView",
  "DrawStartView",
  "HeadIconView",
  "NickNameView",
  "RoleDataView",
  "GetRewardView",
];
/**
 * Each visit needs a page of its own, since a screen opens for the first time only once per page.
 */
const VISITS = 3;
/**
 * Multiplies the measured time instead of throttling the browser: 22 ms are reported as 88 ms.
 */
const SLOWDOWN = 4;
/** Time in the lobby before the first screen is opened, in ms. */
const LOBBY_TIME = 12_000;
/** Time limit for steps of the page in ms. */
const LOAD_TIMEOUT = 180_000;
/** Frames drawn during the shine or fade before a screen. */
const SHINE_FRAMES = 24;

/**
 * Gives the screens something to show. `props` and `roleSkins` are JSON text inside the save, not
 * objects.
 */
const WALLET = {
  gold: 9000,
  diamond: 300,
  props: '{"50":3,"30101":2,"30201":1,"10010201":20}',
  roleSkins: "[100102,100202]",
  dailyTaskExp: 30,
};

/** Script for the page. */
const PAGE_TOOLS = `(async () => {
  const { ticks } = await import("/src/engine/time/ticks.ts");
  const { ScreenTable } = await import("/src/core/ScreenTable.ts");
  const { fetchPlace, openPlace } = await import("/src/world/openPlace.ts");
  const { playable } = await import("/src/script/characters/playable.ts");
  const data = { RoleDataView: { rolecfg: playable.hiders()[0] }, GetRewardView: { arr: [{ id: 1, num: 100 }, { id: 50, num: 1 }] } };
  const gl = document.querySelector("canvas").getContext("webgl2");
/** Waits until the software renderer has finished. */
  const catchUp = () => gl.readPixels(0, 0, 1, 1, gl.RGBA, gl.UNSIGNED_BYTE, new Uint8Array(4));
  const draw = async (pictures) => { for (let i = 0; i < pictures; i++) { await ticks.step(); ticks.draw(); } };
  ticks.stop();
  window.lobby = {
    async prepare(place) { await fetchPlace(ScreenTable[place]); await draw(${SHINE_FRAMES}); catchUp(); },
    async open(place) { await openPlace(ScreenTable[place], data[place]); await draw(1); },
    async close(place) { UIMgr.closeUI(ScreenTable[place]); await draw(30); },
  };
})()`;

/** Work of the page in ms from the end of the shine until the screen is drawn. */
async function openingTime(player: BrowserPlayer, client: CDPSession, place: string): Promise<number> {
  // Fetches the screen, draws the shine and waits for the renderer before the first reading, so
  // that none of this counts as opening.
  await player.page.evaluate(`lobby.prepare("${place}")`);
  const before = await pageTime(client);
  // Includes one drawn frame, so the work of showing the screen counts too.
  await player.page.evaluate(`lobby.open("${place}")`);
  const after = await pageTime(client);
  // Closing draws 30 more frames. They come after the second reading and before the next screen's
  // first one, so they count for neither.
  await player.page.evaluate(`lobby.close("${place}")`);
  return after - before;
}

async function visit(browser: Browser, url: string): Promise<number[]> {
  const player = await BrowserPlayer.open(browser, { url, save: saveOf(WALLET) });
  // Set before entering, so that the login gets the longer limit as well.
  player.page.setDefaultTimeout(LOAD_TIMEOUT);
  await enter(player);
  await player.untilScreen("IndexView");
  await player.page.waitForTimeout(LOBBY_TIME);
  const client = await player.page.context().newCDPSession(player.page);
  // Counts the processor time of the thread instead of elapsed time, so that waiting adds nothing.
  await client.send("Performance.enable", { timeDomain: "threadTicks" });
  // Needs the game's canvas and stops its ticks, so it has to wait until the lobby is reached.
  await player.page.evaluate(PAGE_TOOLS);
  const times: number[] = [];
  for (const place of PLACES) times.push(await openingTime(player, client, place));
  await player.close();
  return times;
}

/** Measures the first opening of each screen of the lobby. */
export async function run(): Promise<Figure[]> {
  const { url, stop } = await serveSources();
  const browser = await openBrowser();
  const visits: number[][] = [];
  for (let i = 0; i < VISITS; i++) visits.push(await visit(browser, url));
  await browser.close();
  stop();
  // The minimum, since other programs can only slow it down.
  const times = PLACES.map((_, i) => SLOWDOWN * Math.min(...visits.map((visited) => visited[i])));
  const slowest = Math.max(...times);
  // `slowest` is itself an element of `times`, so the search can't fail. With equal times the
  // first screen is named.
  const place = PLACES[times.indexOf(slowest)];
  const name = `first opening of the lobby's slowest screen, ${place}, with a quarter of the speed`;
  return [{ name, value: slowest, unit: "ms", aim: "under 100" }];
}
