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

interface Look {
  calls: number;
  triangles: number;
  /** ms of script for each picture of one second. */
  times: number[];
}

/** Looks into all directions, then lets a second go by. It runs in the page, as a text: nothing here is known there. */
const LOOK = `(async () => {
  const { cameraRoot } = game.match.mapMgr;
  const before = cameraRoot.transform.rotationEuler;
  const look = { calls: 0, triangles: 0, times: [] };
  for (let turn = 0; turn < 360; turn += 45) {
    cameraRoot.transform.rotationEuler = { ...before, y: before.y + turn };
    graphics.calls = graphics.triangles = 0;
    await game.step(0);
    look.calls = Math.max(look.calls, graphics.calls);
    look.triangles = Math.max(look.triangles, graphics.triangles);
  }
  cameraRoot.transform.rotationEuler = before;
  await game.step(0);
  for (let i = 0; i < 60; i++) {
    const begin = performance.now();
    await game.step(1 / 60);
    look.times.push(performance.now() - begin);
  }
  return look;
})()`;

async function watch(page: Page): Promise<{ usual: Look[]; slowed: Look[] }> {
  const client = await page.context().newCDPSession(page);
  const [usual, slowed]: [Look[], Look[]] = [[], []];
  for (let time = 0; time < LENGTH && !(await page.evaluate<boolean>("game.match.curPhase !== 1")); time += EVERY) {
    await page.evaluate(`game.step(${EVERY - 2})`);
    usual.push(await page.evaluate<Look>(LOOK));
    await client.send("Emulation.setCPUThrottlingRate", { rate: SLOWER });
    slowed.push(await page.evaluate<Look>(LOOK));
    await client.send("Emulation.setCPUThrottlingRate", { rate: 1 });
  }
  return { usual, slowed };
}

const share = (numbers: number[], part: number) => numbers.toSorted((a, b) => a - b)[Math.floor((numbers.length - 1) * part)];
/** Other programs disturb single pictures: the middle one of each second counts. */
const busiest = (looks: Look[]) => Math.max(...looks.map(({ times }) => share(times, 0.5)));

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
    { name: "one in a hundred of those, over whole matches", value: share(slowed.flatMap(({ times }) => times), 0.99), unit: "ms", aim: "12" },
    { name: "draw calls of any view", value: Math.max(...usual.map(({ calls }) => calls)), unit: "a picture", aim: "150" },
    { name: "triangles of any view", value: Math.max(...usual.map(({ triangles }) => triangles)), unit: "a picture", aim: "220,000" },
  ];
}
