import type { CDPSession, Page } from "playwright-core";
import type { Figure } from "../scripts/bench.ts";
import { openDevPage } from "../scripts/openDevPage.ts";
import { pageTime } from "../scripts/pageTime.ts";

const PICTURES = 300;
/** Pictures before them: the browser makes the script fast within the first half minute of a match. */
const EARLIER = 1500;
const SLOWER = 4;

/** ms of the page's own work for each picture: script, and handing it to the browser. What others do meanwhile doesn't count. */
async function costOf(page: Page, client: CDPSession, pictures = PICTURES): Promise<number> {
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
 * What an exhibit of the developers' page costs: at full speed, and with the processor slowed. The graphics card gets all
 * commands but fills no pixels: where the processor has to stand in for it, the page would wait for each picture.
 */
async function costsOf(exhibit: string): Promise<number[]> {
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
  await costOf(page, client, EARLIER);
  const coolDown = async () => exhibit && (await page.getByRole("button", { name: "cool down" }).click());
  await coolDown();
  const usual = await costOf(page, client);
  await client.send("Emulation.setCPUThrottlingRate", { rate: SLOWER });
  await coolDown();
  const slowed = await costOf(page, client);
  await page.context().browser()!.close();
  return [usual, slowed];
}

/** The match screen in its busiest moment, beside an empty stage. */
export async function run(): Promise<Figure[]> {
  const empty = await costsOf("");
  const busy = await costsOf("match/hider");
  const name = "the page's work for a picture of the busiest match screen";
  return [
    { name, value: busy[0] - empty[0], unit: "ms", aim: "under 0.4" },
    { name: `${name}, processor slowed four times`, value: busy[1] - empty[1], unit: "ms", aim: "under 1.6" },
  ];
}
