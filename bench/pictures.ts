import type { Page } from "playwright-core";
import { createServer } from "vite";
import type { Figure } from "../scripts/bench.ts";
import { openBrowser } from "../scripts/openBrowser.ts";

/** Addresses of live matches, see `dev/liveMatch.ts`. */
const MATCHES = ["play=hider&seed=3", "play=catcher&seed=5"];
/** Seconds of each that are looked at, and between two looks. */
const LENGTH = 120;
const EVERY = 12;
const SLOWER = 4;

/** ms of script for each picture of one second. It runs in the page, as a text: nothing here is known there. */
const SECOND = `(async () => {
  const times = [];
  for (let i = 0; i < 60; i++) {
    const begin = performance.now();
    await game.step(1 / 60);
    times.push(performance.now() - begin);
  }
  return times;
})()`;

/** By second, then by picture. */
type Times = number[][];

async function watch(page: Page): Promise<{ usual: Times; slowed: Times; calls: number }> {
  const client = await page.context().newCDPSession(page);
  const [usual, slowed]: [Times, Times] = [[], []];
  let calls = 0;
  for (let time = 0; time < LENGTH && !(await page.evaluate<boolean>("game.match.curPhase !== 1")); time += EVERY) {
    await page.evaluate(`game.step(${EVERY - 2})`);
    usual.push(await page.evaluate<number[]>(SECOND));
    calls = Math.max(calls, await page.evaluate<number>("(graphics.calls = 0, game.step(0).then(() => graphics.calls))"));
    await client.send("Emulation.setCPUThrottlingRate", { rate: SLOWER });
    slowed.push(await page.evaluate<number[]>(SECOND));
    await client.send("Emulation.setCPUThrottlingRate", { rate: 1 });
  }
  return { usual, slowed, calls };
}

const share = (numbers: number[], part: number) => numbers.toSorted((a, b) => a - b)[Math.floor((numbers.length - 1) * part)];
/** Other programs disturb single pictures: the middle one of each second counts. */
const busiest = (seconds: Times) => Math.max(...seconds.map((times) => share(times, 0.5)));

/** What a picture of a match costs, without the drawing itself, which is the graphics card's work. */
export async function run(): Promise<Figure[]> {
  const server = await createServer({ server: { port: 0, hmr: false }, logLevel: "error" });
  await server.listen();
  const browser = await openBrowser();
  const looks = [];
  for (const match of MATCHES) {
    const page = await browser.newPage({ viewport: { width: 667, height: 375 } });
    page.setDefaultTimeout(180_000);
    await page.addInitScript({ path: "scripts/countGraphics.js" });
    await page.goto(`${server.resolvedUrls!.local[0]}dev/?${match}&hold&bare#match/live`);
    await page.waitForFunction("window.game");
    await page.evaluate("void (graphics.idle = true)");
    looks.push(await watch(page));
    await page.close();
  }
  await browser.close();
  await server.close();
  const [usual, slowed] = [looks.flatMap((look) => look.usual), looks.flatMap((look) => look.slowed)];
  return [
    { name: "script for a picture of the busiest second", value: busiest(usual), unit: "ms", aim: "1.5" },
    { name: "the same, processor slowed four times", value: busiest(slowed), unit: "ms", aim: "5" },
    { name: "one in a hundred of those, over whole matches", value: share(slowed.flat(), 0.99), unit: "ms", aim: "12" },
    { name: "draw calls of the player's views, buttons too", value: Math.max(...looks.map(({ calls }) => calls)), unit: "a picture", aim: "150" },
  ];
}
