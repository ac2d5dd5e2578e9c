/*
 * Measures how long the game takes to start on a throttled page, and how much script time its
 * lobby costs per frame. `run` repeats a pair of starts on one server and browser: a page without
 * a save, then a page with a save that is loaded twice and timed on the second load. `slowDown` is
 * handed over as the `prepare` hook of both pages. Start times collect over the rounds and end as
 * a minimum, while the script size and the frame costs come from the last round.
 */
import type { Page } from "playwright-core";
import type { Figure } from "../scripts/bench.ts";
import { BrowserPlayer } from "../scripts/BrowserPlayer.ts";
import { openBrowser } from "../scripts/openBrowser.ts";
import { pageTime } from "../scripts/pageTime.ts";
import { startServer } from "../scripts/startServer.ts";

/** Save of a returning player without rewards to collect. */
const returningPlayer = { KTMZ_isFirstGuide: "false", KTMZ_is20230714first: "false", KTMZ_sign: "511" };
const STARTS = 3;
/** Typical mobile network: bytes per second, and latency in ms. */
const NETWORK = { offline: false, latency: 20, downloadThroughput: 10e6 / 8, uploadThroughput: 2e6 / 8 };
/**
 * Divisor for the processor's speed. The result names spell out "a quarter of the speed" and "10
 * Mbit/s" as plain text, so they have to change together with this and `NETWORK`.
 */
const SLOWDOWN = 4;
/** Time for counting frames in ms. */
const COUNTING_TIME = 5000;
/** Time after which the lobby has prepared its screens, in ms. */
const PREPARATION_TIME = 20_000;

/** Time since the navigation, in ms. */
const PAGE_TIME = "performance.now()";
/**
 * `encodedBodySize` is the size before decompression, so this sums what the scripts weigh in
 * transfer, without headers. It runs in the page as a string and covers only the resources
 * requested up to that moment.
 */
const SCRIPTS = `performance.getEntriesByType("resource").filter(({ name }) => name.endsWith(".js"))
  .reduce((sum, { encodedBodySize }) => sum + encodedBodySize, 0) / 1024`;

/** Counts the frames that the page draws. */
const COUNT_FRAMES = `new Promise((done) => {
  let frames = 0;
  const end = performance.now() + ${COUNTING_TIME};
  (function count() {
    if (performance.now() > end) return done(frames);
    frames++;
    requestAnimationFrame(count);
  })();
})`;

async function slowDown(page: Page): Promise<void> {
  const client = await page.context().newCDPSession(page);
  await client.send("Network.enable");
  await client.send("Network.emulateNetworkConditions", NETWORK);
  await client.send("Emulation.setCPUThrottlingRate", { rate: SLOWDOWN });
}

/**
 * `performance.now()` starts again at zero with each navigation, so after a reload the result
 * covers the second load alone.
 */
async function untilEntered(player: BrowserPlayer): Promise<number> {
  await player.untilTouchable("btn_enter");
  return player.read<number>(PAGE_TIME);
}

/**
 * Divides the growth of the script time by the frames drawn meanwhile: a growth of 600 over 300
 * frames gives 2. `COUNT_FRAMES` counts its first frame at once, so the divisor is at least 1.
 */
async function frameCost(player: BrowserPlayer): Promise<number> {
  const client = await player.page.context().newCDPSession(player.page);
  await client.send("Performance.enable");
  const before = await pageTime(client, "ScriptDuration");
  const frames = await player.page.evaluate<number>(COUNT_FRAMES);
  return ((await pageTime(client, "ScriptDuration")) - before) / frames;
}

/** Measures the start on a slow phone. Software rendering makes it slower than a real phone. */
export async function run(): Promise<Figure[]> {
  const server = await startServer();
  const browser = await openBrowser();
  const times: Record<"newcomer" | "returning", number[]> = { newcomer: [], returning: [] };
  let scripts = 0;
  const frames = { preparing: 0, resting: 0 };
  for (let i = 0; i < STARTS; i++) {
    const newcomer = await BrowserPlayer.open(browser, { url: server.url, prepare: slowDown });
    await newcomer.untilScreen("LogoView");
    // Has to be read as soon as the first screen shows, since scripts that load later would add to
    // the sum.
    scripts = await newcomer.read(SCRIPTS);
    times.newcomer.push(await untilEntered(newcomer));
    await newcomer.close();

    const player = await BrowserPlayer.open(browser, { url: server.url, save: returningPlayer, prepare: slowDown });
    await untilEntered(player);
    // The first load lets the browser cache what it may, so the timed second load resembles a
    // later visit.
    await player.page.reload();
    times.returning.push(await untilEntered(player));
    // The lobby is measured in the last round only, because counting twice and waiting in between
    // takes 30 seconds.
    if (i === STARTS - 1) {
      await player.tap("btn_enter");
      await player.tap("closebetatest.no");
      await player.untilScreen("IndexView");
      await player.untilTouchable("task_btn");
      frames.preparing = await frameCost(player);
      await player.page.waitForTimeout(PREPARATION_TIME);
      frames.resting = await frameCost(player);
    }
    await player.close();
  }
  await browser.close();
  server.stop();
  const slow = "with 10 Mbit/s and a quarter of the speed";
  // The minimum, since other programs can only slow it down.
  return [
    {
      name: `time until a new player can press the enter button, ${slow}`,
      value: Math.min(...times.newcomer),
      unit: "ms",
      aim: "6000",
    },
    {
      name: "time until a returning player can press it",
      value: Math.min(...times.returning),
      unit: "ms",
      aim: "3500",
    },
    { name: "compressed scripts before the first screen", value: scripts, unit: "kB", aim: "under 450" },
    {
      name: "script time per frame of the lobby, with a quarter of the speed",
      value: frames.resting,
      unit: "ms",
      aim: "under 4",
    },
    {
      name: "script time per frame while the lobby prepares its screens",
      value: frames.preparing,
      unit: "ms",
      aim: "under 8",
    },
  ];
}
