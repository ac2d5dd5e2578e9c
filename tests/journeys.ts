/** Plays the built game in a real browser, as players would. Arguments choose journeys by name. */
import assert from "node:assert/strict";
import { openBrowser } from "../scripts/openBrowser.ts";
import { BrowserPlayer } from "../scripts/BrowserPlayer.ts";
import { startServer } from "../scripts/startServer.ts";
import type { Journey, Open } from "./journeys/Journey.ts";
import { lobbyDays } from "./journeys/lobbyDays.ts";
import { matches } from "./journeys/matches.ts";
import { networks } from "./journeys/networks.ts";
import { newcomers } from "./journeys/newcomers.ts";

const journeys: Record<string, Journey> = { ...newcomers, ...matches, ...lobbyDays, ...networks };

const browser = await openBrowser();
const { url, stop } = await startServer({ hands: "dev/touch/page.ts" });

async function take(name: string): Promise<boolean> {
  const start = Date.now();
  const players: BrowserPlayer[] = [];
  const open: Open = async (options) => {
    players.push(await BrowserPlayer.open(browser, { url, tools: ["hands.js"], ...options }));
    return players.at(-1)!;
  };
  try {
    await journeys[name](open);
    assert.deepEqual(players.flatMap(({ errors }) => errors), []);
    console.log(`${name}: played in ${Math.round((Date.now() - start) / 1000)} s`);
    return true;
  } catch (error) {
    console.error(`${name}: failed\n`, error);
    for (const [i, player] of players.entries()) await player.picture(`${name}-failed${i}`).catch(console.error);
    return false;
  } finally {
    for (const player of players) await player.close();
  }
}

const wanted = process.argv.slice(2);
let failures = 0;
for (const name of wanted.length ? wanted : Object.keys(journeys)) if (!(await take(name))) failures++;
await browser.close();
stop();
process.exit(failures ? 1 : 0);
