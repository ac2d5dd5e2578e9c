import type { Figure } from "../scripts/bench.ts";
import { BrowserPlayer } from "../scripts/BrowserPlayer.ts";
import { openBrowser } from "../scripts/openBrowser.ts";
import { startServer } from "../scripts/startServer.ts";

/** Somebody who has played before, and has nothing to collect today. */
const save = { KTMZ_isFirstGuide: "false", KTMZ_is20230714first: "false", KTMZ_sign: "511" };
const STARTS = 3;
const SLOWER = 4;
/** ms */
const WATCHED = 5000;

const median = (values: number[]) => values.toSorted((a, b) => a - b)[Math.floor(values.length / 2)];
/** `performance.now()` in the page: ms since its address was called. */
const CLOCK = "performance.now()";
const SCRIPTS = `performance.getEntriesByType("resource").filter(({ name }) => name.endsWith(".js"))
  .reduce((sum, { encodedBodySize }) => sum + encodedBodySize, 0) / 1024`;

async function frameCost(player: BrowserPlayer): Promise<number> {
  const client = await player.page.context().newCDPSession(player.page);
  await client.send("Performance.enable");
  await client.send("Emulation.setCPUThrottlingRate", { rate: SLOWER });
  const read = async () => {
    const { metrics } = await client.send("Performance.getMetrics");
    return metrics.find(({ name }) => name === "ScriptDuration")!.value * 1000;
  };
  await player.page.evaluate("window.frames_ = 0; (function count() { frames_++; requestAnimationFrame(count); })()");
  const before = await read();
  await player.page.waitForTimeout(WATCHED);
  return ((await read()) - before) / (await player.page.evaluate<number>("frames_"));
}

/** From the address to the lobby, in a browser that draws in software. */
export async function run(): Promise<Figure[]> {
  const server = await startServer();
  const browser = await openBrowser();
  const times: number[] = [];
  let scripts = 0;
  let frame = 0;
  for (let i = 0; i < STARTS; i++) {
    const player = await BrowserPlayer.open(browser, { url: server.url, save });
    await player.untilScreen("LogoView");
    scripts = await player.read(SCRIPTS);
    await player.untilTouchable("btn_enter");
    times.push(await player.read(CLOCK));
    if (i === STARTS - 1) {
      await player.tap("btn_enter");
      await player.tap("closebetatest.no");
      await player.untilScreen("IndexView");
      await player.untilTouchable("task_btn");
      frame = await frameCost(player);
    }
    await player.close();
  }
  await browser.close();
  server.stop();
  return [
    { name: "from the address to a usable enter button, nothing cached", value: median(times), unit: "ms", aim: "under 4000" },
    { name: "compressed script before the first picture", value: scripts, unit: "kB", aim: "under 450" },
    { name: "script for a frame of the lobby, processor slowed four times", value: frame, unit: "ms", aim: "under 4" },
  ];
}
