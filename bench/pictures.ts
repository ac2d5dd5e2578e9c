import type { CDPSession, Page } from "playwright-core";
import type { Figure } from "../scripts/bench.ts";
import { keepOnOneCore } from "../scripts/keepOnOneCore.ts";
import { openExhibit } from "../scripts/openExhibit.ts";
import { pageTime } from "../scripts/pageTime.ts";

/** Address of a live match, see `dev/exhibits/liveMatch.ts`. */
const MATCH = "play=hider&seed=3&opening";
/**
 * Seconds of it, with the film that each match begins with: in its dark the game makes ready what flashes up later. The
 * browser learns the game's script in the first ones, which don't count.
 */
const LENGTH = 150;
const FIRST = 10;
/** Pictures of ten seconds: the busiest ones are the busiest moment. */
const MOMENT = 600;
const SLOWER = 4;
/** The same match is played so often, and the quickest counts: shared machines work half as fast now and then, for a minute. */
const MATCHES = 3;

/** ms that the page works only because it is asked: a match that runs by itself doesn't wait between tick and picture. */
async function costOfAsking(page: Page, client: CDPSession): Promise<number> {
  await page.evaluate("import('/src/engine/time/settled.ts').then((file) => void Object.assign(window, file))");
  const before = await pageTime(client);
  for (let i = 0; i < 100; i++) {
    await page.evaluate("settled()");
    await pageTime(client);
  }
  return ((await pageTime(client)) - before) / 100;
}

const share = (numbers: number[], part: number) =>
  numbers.toSorted((a, b) => a - b)[Math.floor((numbers.length - 1) * part)];

interface Costs {
  /** ms for a picture of the busiest moment, and for one in a hundred of the whole match. */
  busiest: number;
  slow: number;
  calls: number;
}

async function playOnce(): Promise<Costs> {
  const count = (opened: Page) => opened.addInitScript({ path: "scripts/countDrawing.js" });
  const page = await openExhibit("match/live", MATCH, { width: 667, height: 375 }, count);
  await page.evaluate("void (graphics.idle = true)");
  await keepOnOneCore(page);
  const client = await page.context().newCDPSession(page);
  // Other programs don't count, nor does the drawing, which is the graphics card's work.
  await client.send("Performance.enable", { timeDomain: "threadTicks" });
  // Every picture is drawn, as for players: what comes new in many of them would else come all in one.
  const costs: number[] = [];
  let calls = 0;
  let before = 0;
  for (let i = 0; i < LENGTH * 60; i++) {
    calls = Math.max(
      calls,
      await page.evaluate<number>("(graphics.calls = 0, game.step(1 / 60).then(() => graphics.calls))"),
    );
    const now = await pageTime(client);
    if (i >= FIRST * 60) costs.push(now - before);
    before = now;
  }
  const asking = await costOfAsking(page, client);
  await page.context().browser()!.close();
  const moments = Array.from({ length: costs.length / MOMENT }, (_, i) =>
    share(costs.slice(i * MOMENT, (i + 1) * MOMENT), 0.5),
  );
  return { busiest: Math.max(...moments) - asking, slow: share(costs, 0.99) - asking, calls };
}

/** What a picture of a match costs. */
export async function run(): Promise<Figure[]> {
  const matches: Costs[] = [];
  for (let i = 0; i < MATCHES; i++) matches.push(await playOnce());
  const { busiest, slow, calls } = matches.toSorted((a, b) => a.busiest - b.busiest)[0];
  return [
    { name: "work of the page for a picture of the busiest moment", value: busiest, unit: "ms", aim: "1.5" },
    { name: "the same, processor slowed four times", value: busiest * SLOWER, unit: "ms", aim: "5" },
    { name: "one in a hundred of those, over a whole match", value: slow * SLOWER, unit: "ms", aim: "12" },
    { name: "draw calls of the player's views, buttons too", value: calls, unit: "a picture", aim: "150" },
  ];
}
