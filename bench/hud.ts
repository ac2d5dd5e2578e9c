import type { Page } from "playwright-core";
import { createServer } from "vite";
import type { Figure } from "../scripts/bench.ts";
import { openBrowser } from "../scripts/openBrowser.ts";

const PICTURES = 600;
const SLOWER = 4;

/** ms of the page's own work for each picture, however busy the machine is with other things. */
async function costOf(page: Page, slower: number): Promise<number> {
  const client = await page.context().newCDPSession(page);
  await client.send("Performance.enable", { timeDomain: "threadTicks" });
  await client.send("Emulation.setCPUThrottlingRate", { rate: slower });
  const read = async () => {
    const { metrics } = await client.send("Performance.getMetrics");
    return metrics.find(({ name }) => name === "ScriptDuration")!.value * 1000;
  };
  const before = await read();
  await page.evaluate(`(async () => {
    const { ticks } = await import("/src/engine/time/ticks.ts");
    ticks.stop();
    for (let i = 0; i < ${PICTURES}; i++) {
      await ticks.step();
      ticks.draw();
    }
  })()`);
  const cost = ((await read()) - before) / PICTURES;
  await client.detach();
  return cost;
}

/** What the match screen costs in its busiest moment, beside an empty stage. */
export async function run(): Promise<Figure[]> {
  const server = await createServer({ server: { port: 0, hmr: false }, logLevel: "error" });
  await server.listen();
  const browser = await openBrowser();
  const page = await browser.newPage({ viewport: { width: 844, height: 380 } });
  const figures: Figure[] = [];
  for (const slower of [1, SLOWER]) {
    const costs: number[] = [];
    for (const exhibit of ["", "match/hider"]) {
      await page.goto("about:blank");
      await page.goto(`${server.resolvedUrls!.local[0]}dev/#${exhibit}`);
      await page.waitForFunction(`document.querySelector("#run")?.textContent === "stop" && document.querySelector("#state").textContent === "${exhibit}"`);
      if (exhibit) await page.getByRole("button", { name: "cool down" }).click();
      await costOf(page, slower);
      costs.push(await costOf(page, slower));
    }
    const name = `script for a picture of the busiest match screen${slower > 1 ? ", processor slowed four times" : ""}`;
    figures.push({ name, value: costs[1] - costs[0], unit: "ms", aim: `under ${0.4 * slower}` });
  }
  await browser.close();
  await server.close();
  return figures;
}
