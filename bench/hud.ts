import type { CDPSession, Page } from "playwright-core";
import type { Figure } from "../scripts/bench.ts";
import { openDevPage } from "../scripts/openDevPage.ts";
import { pageTime } from "../scripts/pageTime.ts";

const FRAMES = 300;
/** Frames before the measurement, in which the browser optimises the script. */
const WARM_UP_FRAMES = 1500;
const SLOWDOWN = 4;

/** Page's own work per frame in ms: script and draw commands. */
async function frameTime(page: Page, client: CDPSession, pictures = FRAMES): Promise<number> {
  const before = await pageTime(client);
  await page.evaluate(`(async () => {
    const { ticks } = await import("/src/engine/time/ticks.ts");
    ticks.stop();
    for (let i = 0; i < ${pictures}; i++) {
      await ticks.step();
      ticks.draw();
    }
  })()`);
  return ((await pageTime(client)) - before) / pictures;
}

/**
 * Frame times of an exhibit, at full speed and slowed down. The graphics card discards all pixels, so that software
 * rendering doesn't count.
 */
async function frameTimes(exhibit: string): Promise<number[]> {
  const page = await openDevPage(`#${exhibit}`, { width: 844, height: 380 });
  await page.waitForFunction(`(() => {
    const says = (part, text) => document.querySelector(part).textContent === text;
    return says("#run", "stop") && says("#state", "${exhibit}") && document.querySelector("canvas");
  })()`);
  await page.evaluate(`(() => {
    const gl = document.querySelector("canvas").getContext("webgl2");
    gl.enable(gl.RASTERIZER_DISCARD);
  })()`);
  const client = await page.context().newCDPSession(page);
  await client.send("Performance.enable", { timeDomain: "threadTicks" });
  await frameTime(page, client, WARM_UP_FRAMES);
  const coolDown = async () => exhibit && (await page.getByRole("button", { name: "cool down" }).click());
  await coolDown();
  const usual = await frameTime(page, client);
  await client.send("Emulation.setCPUThrottlingRate", { rate: SLOWDOWN });
  await coolDown();
  const slowed = await frameTime(page, client);
  await page.context().browser()!.close();
  return [usual, slowed];
}

/** Measures the match screen in its busiest moment, relative to an empty stage. */
export async function run(): Promise<Figure[]> {
  const empty = await frameTimes("");
  const busy = await frameTimes("match/hider");
  const name = "frame time of the match screen's busiest moment";
  return [
    { name, value: busy[0] - empty[0], unit: "ms", aim: "under 0.4" },
    { name: `${name}, with a quarter of the speed`, value: busy[1] - empty[1], unit: "ms", aim: "under 1.6" },
  ];
}
