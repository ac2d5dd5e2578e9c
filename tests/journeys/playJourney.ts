import assert from "node:assert/strict";
import type { Browser } from "playwright-core";
import { BrowserPlayer } from "../../scripts/BrowserPlayer.ts";
import type { Journey, Open } from "./Journey.ts";

/** Plays a journey, prints its result, and returns whether it succeeded. `url`: the game, built with `dev/touch/page.ts`. */
export async function playJourney(name: string, journey: Journey, browser: Browser, url: string): Promise<boolean> {
  const start = Date.now();
  const title = `${name} in ${browser.browserType().name()}`;
  const players: BrowserPlayer[] = [];
  const open: Open = async (options) => {
    players.push(await BrowserPlayer.open(browser, { url, tools: ["hands.js"], ...options }));
    return players.at(-1)!;
  };
  try {
    await journey(open);
    assert.deepEqual(
      players.flatMap(({ errors }) => errors),
      [],
    );
    console.log(`${title}: played in ${Math.round((Date.now() - start) / 1000)} s`);
    return true;
  } catch (error) {
    console.error(`${title}: failed\n`, error);
    for (const [i, player] of players.entries()) await player.picture(`${name}-failed${i}`).catch(console.error);
    return false;
  } finally {
    for (const player of players) await player.close();
  }
}
