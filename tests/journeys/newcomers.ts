import assert from "node:assert/strict";
import type { Page } from "playwright-core";
import type { BrowserPlayer, PlayerOptions } from "../../scripts/BrowserPlayer.ts";
import { missingOperations } from "../../scripts/missingOperations.ts";
import { enter } from "./enter.ts";
import type { Journey } from "./Journey.ts";
import { BrowserMatch } from "./BrowserMatch.ts";
import { meetTheCast } from "./meetTheCast.ts";
import { takeRewards } from "./takeRewards.ts";

/** Allowed brightness from 0 to 255 at points of the fixed view, see `fixedView.measure`. */
const BRIGHTNESS = {
  "the grail, which mirrors the hall": { x: -0.476, y: -0.3, least: 50, most: 220 },
  "the wall beside a lamp": { x: 0.524, y: -0.127, least: 50, most: 220 },
  "the character": { x: -0.1, y: 0.08, least: 25, most: 200 },
  "the carpet, far from all lamps": { x: 0.31, y: 0.41, least: 1, most: 60 },
};

/** Checks that the castle is bright and dark in the right places. */
async function checkLight(player: BrowserPlayer, name: string): Promise<void> {
  const { page } = player;
  await page.evaluate("fixedView.show()");
  await player.picture(`${name}-light`);
  const found = await page.evaluate<number[]>(`fixedView.measure(${JSON.stringify(Object.values(BRIGHTNESS))})`);
  const wrong = Object.entries(BRIGHTNESS).flatMap(([place, { least, most }], i) =>
    found[i] >= least && found[i] <= most ? [] : [`${place}: ${Math.round(found[i])}, should be ${least} to ${most}`],
  );
  assert.deepEqual(wrong, [], `see .cache/journeys/${name}-light.png`);
  await page.evaluate("fixedView.hide()");
}

/** Removes from a page everything that one of the oldest supported browsers lacks. Call it before the page is opened. */
async function growOld(page: Page): Promise<void> {
  await page.addInitScript((missing) => {
    const world = window as unknown as Record<string, Record<string, unknown> | undefined>;
    for (const [owner, member] of missing) {
      if (!member) delete world[owner];
      for (const place of member ? [world[owner], world[owner]?.prototype as object | undefined] : []) {
        if (place) Reflect.deleteProperty(place, member!);
      }
    }
  }, missingOperations());
}

/** The first visit: choose a character, play the guided match, take its gifts, sign in, and find everything after a reload. */
function firstVisit(name: string, options: Partial<PlayerOptions> = {}): Journey {
  return async (open) => {
    const player = await open(options);
    await meetTheCast(player, name);
    const match = await BrowserMatch.prepare(player, name);
    await player.tap("guideStartBtn");
    await match.begin();
    await checkLight(player, name);
    await match.play("newcomer");
    await player.untilScreen("GetRoleView");
    await player.picture(`${name}-character`);
    await player.tap("sure_btn");
    await takeRewards(player);
    await player.untilScreen("IndexView");
    await player.picture(`${name}-home`);
    await player.tap("signInBtn");
    await player.untilScreen("SignView");
    await player.tap("d1.d1");
    await takeRewards(player);
    await player.picture(`${name}-signed`);

    await player.page.reload();
    await enter(player);
    await player.untilScreen("IndexView");
    const save =
      "[UserData.instance.roleSkins, UserData.instance.getPropNum(50), UserData.instance.getPropNum(30101), UserData.instance.isSigned(1)]";
    assert.deepEqual(await player.read(save), [[100102], 1, 1, true]);
  };
}

export const newcomers: Record<string, Journey> = {
  /** With mouse and keyboard, and only the features of the oldest supported browsers. */
  newcomer: firstVisit("newcomer", { prepare: growOld }),
  tablet: firstVisit("tablet", { size: [800, 600], touch: true }),
  longPhone: firstVisit("longPhone", { size: [844, 380], touch: true }),
};
