import assert from "node:assert/strict";
import type { PlayerOptions } from "../../scripts/BrowserPlayer.ts";
import { checkLight } from "./checkLight.ts";
import { enter } from "./enter.ts";
import { growOld } from "./growOld.ts";
import type { Journey } from "./Journey.ts";
import { BrowserMatch } from "./BrowserMatch.ts";
import { meetTheCast } from "./meetTheCast.ts";
import { takeRewards } from "./takeRewards.ts";

/** The first visit: choose a character, play the guided match, get its gifts, sign in; all is still there after a reload. */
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
  /** With mouse and keyboard, in a browser that knows no more than the oldest that are promised. */
  newcomer: firstVisit("newcomer", { prepare: growOld }),
  tablet: firstVisit("tablet", { size: [800, 600], touch: true }),
  longPhone: firstVisit("longPhone", { size: [844, 380], touch: true }),
};
