import { afterEach, beforeAll, expect, test } from "vitest";
import { openHud } from "../../dev/openHud.ts";
import { standIns } from "../../dev/standIns/standIns.ts";
import { startMatch } from "../../dev/startMatch.ts";
import { TouchPlayer } from "../../dev/touch/TouchPlayer.ts";
import { ScreenTable } from "../../src/core/ScreenTable.ts";
import { UIManager } from "../../src/core/UIManager.ts";
import { stage } from "../../src/engine/stage/stage.ts";
import { ticks } from "../../src/engine/time/ticks.ts";
import type { GameViewMgr } from "../../src/script/GameViewMgr.ts";
import { GameMgr } from "../../src/world/GameMgr.ts";
import { playInNode } from "../playInNode.ts";
import { handsOnStage } from "./handsOnStage.ts";

/** Ticks after which a match is given up. */
const MATCH_LIMIT = 5 * 60 * 60;
/** Widths of the stage. */
const [TABLET, COMPUTER, LONG_PHONE] = [1000, 1334, 1666];

let hud: GameViewMgr;

beforeAll(async () => {
  await playInNode.open();
  hud = await openHud();
});
afterEach(async () => {
  // The fade between two screens.
  await ticks.step(300);
  GameMgr.instance.leaveMatch();
  UIManager.closeUIWithoutAny(ScreenTable.GameView);
});

test.each([
  ["a hider on a tablet lights a machine", "hider", TABLET, false, "lit"],
  ["a catcher on a long phone strikes a hider", "catcher", LONG_PHONE, false, "struck"],
  ["a newcomer with mouse and keyboard escapes", "newcomer", COMPUTER, true, "ended"],
] as const)("%s with the visible buttons", async (_, standIn, width, hasKeys, aim) => {
  stage.resize(width, 750);
  hud.showView(true);
  const { match } = await startMatch({
    pattern: standIns[standIn].pattern,
    seed: 7,
    hud,
    screens: UIManager,
    opening: true,
  });
  const player = new TouchPlayer(match, hud.view, standIn, hasKeys);
  const move = handsOnStage();
  const moments: string[] = [];
  while (!moments.includes(aim)) {
    expect(player.passed, moments.join(", ")).toBeLessThan(MATCH_LIMIT);
    const { gestures, moment } = await player.play();
    gestures.forEach(move);
    if (moment) moments.push(moment);
  }
});
