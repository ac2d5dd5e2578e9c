import type { Page } from "playwright-core";
import type { Figure } from "../scripts/bench.ts";
import { BrowserPlayer } from "../scripts/BrowserPlayer.ts";
import { openBrowser } from "../scripts/openBrowser.ts";
import { pageTime } from "../scripts/pageTime.ts";
import { startServer } from "../scripts/startServer.ts";

/** Somebody who has played before, and has nothing to collect today. */
const save = { KTMZ_isFirstGuide: "false", KTMZ_is20230714first: "false", KTMZ_sign: "511" };
const STARTS = 3;
/** Bytes a second each way, and ms of delay: a usual phone's network. */
const LINE = { offline: false, latency: 20, downloadThroughput: 10e6 / 8, uploadThroughput: 2e6 / 8 };
const SLOWER = 4;
/** ms for which frames are counted, and after which the lobby has drawn its places ahead. */
const WATCHED = 5000;
const PREPARED = 20_000;

/** `performance.now()` in the page: ms since its address was called. */
const CLOCK = "performance.now()";
const SCRIPTS = `performance.getEntriesByType("resource").filter(({ name }) => name.endsWith(".js"))
  .reduce((sum, { encodedBodySize }) => sum + encodedBodySize, 0) / 1024`;

/** Ends with the number of frames that the page has drawn meanwhile. */
const COUNT_FRAMES = `new Promise((done) => {
  let frames = 0;
  const end = performance.now() + ${WATCHED};
  (function count() {
    if (performance.now() > end) return done(frames);
    frames++;
    requestAnimationFrame(count);
  })();
})`;

async function slowDown(page: Page): Promise<void> {
  const client = await page.context().newCDPSession(page);
  await client.send("Network.enable");
  await client.send("Network.emulateNetworkConditions", LINE);
  await client.send("Emulation.setCPUThrottlingRate", { rate: SLOWER });
}

async function untilEntered(player: BrowserPlayer): Promise<number> {
  await player.untilTouchable("btn_enter");
  return player.read<number>(CLOCK);
}

async function frameCost(player: BrowserPlayer): Promise<number> {
  const client = await player.page.context().newCDPSession(player.page);
  await client.send("Performance.enable");
  const before = await pageTime(client, "ScriptDuration");
  const frames = await player.page.evaluate<number>(COUNT_FRAMES);
  return ((await pageTime(client, "ScriptDuration")) - before) / frames;
}

/** From the address to the lobby on a slow phone; the browser draws in software, which costs a real phone less. */
export async function run(): Promise<Figure[]> {
  const server = await startServer();
  const browser = await openBrowser();
  const times: Record<"newcomer" | "returning", number[]> = { newcomer: [], returning: [] };
  let scripts = 0;
  const frames = { preparing: 0, resting: 0 };
  for (let i = 0; i < STARTS; i++) {
    const newcomer = await BrowserPlayer.open(browser, { url: server.url, prepare: slowDown });
    await newcomer.untilScreen("LogoView");
    scripts = await newcomer.read(SCRIPTS);
    times.newcomer.push(await untilEntered(newcomer));
    await newcomer.close();

    const player = await BrowserPlayer.open(browser, { url: server.url, save, prepare: slowDown });
    await untilEntered(player);
    await player.page.reload();
    times.returning.push(await untilEntered(player));
    if (i === STARTS - 1) {
      await player.tap("btn_enter");
      await player.tap("closebetatest.no");
      await player.untilScreen("IndexView");
      await player.untilTouchable("task_btn");
      frames.preparing = await frameCost(player);
      await player.page.waitForTimeout(PREPARED);
      frames.resting = await frameCost(player);
    }
    await player.close();
  }
  await browser.close();
  server.stop();
  const slow = "10 Mbit/s, processor slowed four times";
  // The best of them: other programs only make it slower.
  return [
    {
      name: `a newcomer's way to the enter button, ${slow}`,
      value: Math.min(...times.newcomer),
      unit: "ms",
      aim: "6000",
    },
    { name: "the same for who comes back", value: Math.min(...times.returning), unit: "ms", aim: "3500" },
    { name: "compressed script before the first picture", value: scripts, unit: "kB", aim: "under 450" },
    {
      name: "script for a frame of the lobby, processor slowed four times",
      value: frames.resting,
      unit: "ms",
      aim: "under 4",
    },
    { name: "the same while the lobby draws its places ahead", value: frames.preparing, unit: "ms", aim: "under 8" },
  ];
}
