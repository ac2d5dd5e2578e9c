import assert from "node:assert/strict";
import type { BrowserPlayer } from "../../scripts/BrowserPlayer.ts";

/** Places of the fixed view, as `fixedView.measure` takes them, and how bright they may be, from 0 to 255. */
const PLACES = {
  "the grail, which mirrors the hall": { x: -0.476, y: -0.3, least: 50, most: 220 },
  "the wall beside a lamp": { x: 0.524, y: -0.127, least: 50, most: 220 },
  "who stands in the hall": { x: -0.1, y: 0.08, least: 25, most: 200 },
  "the carpet, far from all lamps": { x: 0.31, y: 0.41, least: 1, most: 60 },
};

/** Looks at the castle before the match goes on: bright where it should be, dark where it should be. */
export async function checkLight(player: BrowserPlayer, name: string): Promise<void> {
  const { page } = player;
  await page.evaluate("fixedView.show()");
  await player.picture(`${name}-light`);
  const found = await page.evaluate<number[]>(`fixedView.measure(${JSON.stringify(Object.values(PLACES))})`);
  const wrong = Object.entries(PLACES).flatMap(([place, { least, most }], i) =>
    found[i] >= least && found[i] <= most ? [] : [`${place}: ${Math.round(found[i])}, should be ${least} to ${most}`],
  );
  assert.deepEqual(wrong, [], `see .cache/journeys/${name}-light.png`);
  await page.evaluate("fixedView.hide()");
}
