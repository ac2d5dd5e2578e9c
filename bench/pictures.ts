import { execFileSync } from "node:child_process";
import { cpus } from "node:os";
import type { CDPSession, Page } from "playwright-core";
import type { Figure } from "../scripts/bench.ts";
import { openExhibit } from "../scripts/openExhibit.ts";
import { pageTime } from "../scripts/pageTime.ts";

const pin = (id: number, cores: string, ...more: string[]) =>
  execFileSync("taskset", [...more, "--cpu-list", "--pid", cores, `${id}`], { stdio: "ignore" });

/**
 * Gives the main thread of a browser's only page its own processor core, for steady measurements. Does nothing without
 * `taskset`.
 */
async function keepOnOneCore(page: Page): Promise<void> {
  const client = await page.context().browser()!.newBrowserCDPSession();
  const { processInfo } = await client.send("SystemInfo.getProcessInfo");
  await client.detach();
  const busiest = processInfo.filter(({ type }) => type === "renderer").toSorted((a, b) => b.cpuTime - a.cpuTime)[0];
  const last = cpus().length - 1;
  try {
    for (const { id } of processInfo) pin(id, `0-${last - 1}`, "--all-tasks");
    pin(busiest.id, `${last}`);
  } catch {
    // Measures slightly higher times then.
  }
}

/** Settings of the match, see `dev/exhibits/liveMatch.ts`. */
const MATCH = "play=hider&seed=3&opening";
/** Duration of the match in seconds, including the opening film, during which the game prepares effects. */
const MATCH_TIME = 150;
/** Seconds at the start that don't count, while the browser compiles the script. */
const WARM_UP = 10;
/** Length of a moment in frames. The result is the busiest moment. */
const MOMENT_FRAMES = 600;
const SLOWDOWN = 4;
/** Number of runs. The fastest one counts, since shared machines are slow at times. */
const MATCHES = 3;

/** Work in ms that the measurement itself causes per frame. */
async function callOverhead(page: Page, client: CDPSession): Promise<number> {
  await page.evaluate("import('/src/engine/time/settled.ts').then((file) => void Object.assign(window, file))");
  const before = await pageTime(client);
  for (let i = 0; i < 100; i++) {
    await page.evaluate("settled()");
    await pageTime(client);
  }
  return ((await pageTime(client)) - before) / 100;
}

const percentile = (numbers: number[], part: number) =>
  numbers.toSorted((a, b) => a - b)[Math.floor((numbers.length - 1) * part)];

interface Costs {
  /** Median frame of the busiest moment, in ms. */
  busiest: number;
  /** 99th percentile of the match's frames, in ms. */
  slow: number;
  calls: number;
}

async function playOnce(): Promise<Costs> {
  const count = (opened: Page) => opened.addInitScript({ path: "scripts/countDrawing.js" });
  const page = await openExhibit("match/live", MATCH, { width: 667, height: 375 }, count);
  await page.evaluate("void (graphics.idle = true)");
  await keepOnOneCore(page);
  const client = await page.context().newCDPSession(page);
  // Excludes other programs, and the drawing in software.
  await client.send("Performance.enable", { timeDomain: "threadTicks" });
  // Draws each frame, as for players, so that preparations are spread over the match.
  const costs: number[] = [];
  let calls = 0;
  let before = 0;
  for (let i = 0; i < MATCH_TIME * 60; i++) {
    calls = Math.max(
      calls,
      await page.evaluate<number>("(graphics.calls = 0, game.step(1 / 60).then(() => graphics.calls))"),
    );
    const now = await pageTime(client);
    if (i >= WARM_UP * 60) costs.push(now - before);
    before = now;
  }
  const asking = await callOverhead(page, client);
  await page.context().browser()!.close();
  const moments = Array.from({ length: costs.length / MOMENT_FRAMES }, (_, i) =>
    percentile(costs.slice(i * MOMENT_FRAMES, (i + 1) * MOMENT_FRAMES), 0.5),
  );
  return { busiest: Math.max(...moments) - asking, slow: percentile(costs, 0.99) - asking, calls };
}

/** Measures the work per frame of a match. */
export async function run(): Promise<Figure[]> {
  const matches: Costs[] = [];
  for (let i = 0; i < MATCHES; i++) matches.push(await playOnce());
  const { busiest, slow, calls } = matches.toSorted((a, b) => a.busiest - b.busiest)[0];
  return [
    { name: "frame time of a match's busiest moment", value: busiest, unit: "ms", aim: "1.5" },
    {
      name: "frame time of the busiest moment, with a quarter of the speed",
      value: busiest * SLOWDOWN,
      unit: "ms",
      aim: "5",
    },
    {
      name: "99th percentile of the frame time, with a quarter of the speed",
      value: slow * SLOWDOWN,
      unit: "ms",
      aim: "12",
    },
    { name: "maximum draw calls of the player's view with buttons", value: calls, unit: "per frame", aim: "150" },
  ];
}
