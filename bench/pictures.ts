import type { CDPSession, Page } from "playwright-core";
import type { Figure } from "../scripts/bench.ts";
import { openExhibit } from "../scripts/openExhibit.ts";
import { pageTime } from "../scripts/pageTime.ts";

/** Address of a live match, see `dev/exhibits/liveMatch.ts`. */
const MATCH = "play=hider&seed=3";
/** Seconds of it that are looked at, and between two looks. */
const LENGTH = 120;
const EVERY = 10;
/** Pictures in a row. */
const LOOK = 30;
const SLOWER = 4;

/** ms for each of some pictures in a row. */
async function look(page: Page, client: CDPSession): Promise<number[]> {
  const costs: number[] = [];
  const idle = await pageTime(client);
  await page.evaluate("game.step");
  const asking = (await pageTime(client)) - idle;
  for (let i = 0; i < LOOK; i++) {
    const before = await pageTime(client);
    await page.evaluate("game.step(1 / 60)");
    costs.push((await pageTime(client)) - before - asking);
  }
  return costs;
}

const share = (numbers: number[], part: number) => numbers.toSorted((a, b) => a - b)[Math.floor((numbers.length - 1) * part)];

/** What a picture of a match costs. */
export async function run(): Promise<Figure[]> {
  const count = (opened: Page) => opened.addInitScript({ path: "scripts/countGraphics.js" });
  const page = await openExhibit("match/live", MATCH, { width: 667, height: 375 }, count);
  await page.evaluate("void (graphics.idle = true)");
  const client = await page.context().newCDPSession(page);
  // Other programs don't count, nor does the drawing, which is the graphics card's work.
  await client.send("Performance.enable", { timeDomain: "threadTicks" });
  const looks: number[][] = [];
  let calls = 0;
  for (let time = 0; time < LENGTH; time += EVERY) {
    await page.evaluate(`game.step(${EVERY})`);
    looks.push(await look(page, client));
    calls = Math.max(calls, await page.evaluate<number>("(graphics.calls = 0, game.step(0).then(() => graphics.calls))"));
  }
  await page.context().browser()!.close();
  const busiest = Math.max(...looks.slice(1).map((costs) => share(costs, 0.5)));
  return [
    { name: "work of the page for a picture of the busiest moment", value: busiest, unit: "ms", aim: "1.5" },
    { name: "the same, processor slowed four times", value: busiest * SLOWER, unit: "ms", aim: "5" },
    { name: "one in a hundred of those, over a whole match", value: share(looks.slice(1).flat(), 0.99) * SLOWER, unit: "ms", aim: "12" },
    { name: "draw calls of the player's views, buttons too", value: calls, unit: "a picture", aim: "150" },
  ];
}
