import { afterEach, beforeAll, expect, test, vi } from "vitest";
import { standIns } from "../../dev/standIns/standIns.ts";
import { startMatch } from "../../dev/startMatch.ts";
import { AppConfig } from "../../src/core/AppConfig.ts";
import { EventName } from "../../src/core/EventName.ts";
import { GlobalEvents } from "../../src/core/GlobalEvents.ts";
import { readFilesFromDisk } from "../../src/engine/node/readFilesFromDisk.ts";
import { matchTimer } from "../../src/engine/time/matchTimer.ts";
import { ticks } from "../../src/engine/time/ticks.ts";
import { PatternType } from "../../src/framework/match/PatternType.ts";
import type { MatchResult } from "../../src/modes/result/MatchResult.ts";
import { GameMgr } from "../../src/world/GameMgr.ts";

const { Normal, CatcherIII } = PatternType;
/** Ticks after which a match is given up. */
const MATCH_LIMIT = 15 * 60 * 60;

beforeAll(readFilesFromDisk);
afterEach(() => {
  AppConfig.AIqte = AppConfig.AIqtefaile = AppConfig.Mustkill = false;
  GameMgr.instance.leaveMatch();
  expect(matchTimer.pending).toBe(0);
});

async function play(
  standIn: "catcher" | "catcher-idle",
  seed: number,
): Promise<{ won: boolean; result: MatchResult; hadButtonsAfterGate: boolean }> {
  const { pattern, create } = standIns[standIn];
  const started = await startMatch({ pattern, seed });
  const { match, screens, hud } = started;
  const player = create(started);
  let hadButtonsAfterGate = false;
  for (let i = 0; i < MATCH_LIMIT && !screens.opened.length; i++) {
    player.play();
    await ticks.step();
    hadButtonsAfterGate ||= match.mapMgr.curMap.doorOpen && hud.isShown("showAttkBtn") && hud.isShown("showRocker");
  }
  const { win, closeCb } = screens.opened[0].data as { win: boolean; closeCb(): void };
  closeCb();
  const result = screens.opened[1].data as MatchResult;
  return { won: win, result, hadButtonsAfterGate };
}

test("an idle catcher loses: hiders light the machines and leave through the gate", { timeout: 180_000 }, async () => {
  AppConfig.AIqte = true;
  const { won, result, hadButtonsAfterGate } = await play("catcher-idle", 2);
  expect([won, result.isBossMode, result.isWin, hadButtonsAfterGate]).toEqual([false, true, false, true]);
  expect(result.playerArray.map(({ isClear }) => isClear)).toEqual([true, true, true, true]);
});

test("a good catcher wins with the buttons of the match screen", { timeout: 180_000 }, async () => {
  AppConfig.AIqte = AppConfig.AIqtefaile = AppConfig.Mustkill = true;
  const { won, result } = await play("catcher", 3);
  expect(won).toBe(true);
  const { hitCount, knockout, soulSuck } = result.bossInfo;
  expect(hitCount).toBeGreaterThan(1);
  expect(knockout).toBeGreaterThan(0);
  expect(soulSuck).toBe(result.playerArray.filter(({ isDead }) => isDead).length);
});

type Fate = "free" | "down" | "dead" | "gone";
type Case = [pattern: PatternType, gate: "open" | "shut", fates: Fate[], won: boolean | undefined];
test.each<Case>([
  [CatcherIII, "shut", ["down", "down", "down", "down"], true],
  [CatcherIII, "shut", ["dead", "dead", "dead", "free"], undefined],
  [CatcherIII, "open", ["gone", "gone", "gone", "down"], undefined],
  [CatcherIII, "open", ["gone", "gone", "gone", "dead"], true],
  [CatcherIII, "open", ["gone", "gone", "gone", "gone"], false],
  [Normal, "shut", ["down", "down", "down", "down"], false],
  [Normal, "open", ["down", "gone", "dead", "dead"], undefined],
])("in match %i, with the gate %s and hiders %j, the player has won: %s", async (pattern, gate, fates, won) => {
  const started = await startMatch({ pattern });
  const { match, screens } = started;
  match.stopUpdates();
  match.mapMgr.curMap.doorOpen = gate === "open";
  match.hiderEntities.forEach(({ stateSystem }, i) => {
    Object.assign(stateSystem, {
      isFall: fates[i] === "down",
      isDead: fates[i] === "dead",
      isClear: fates[i] === "gone",
    });
  });
  GlobalEvents.instance.event(EventName.CHECK_PLAYER_CAMP_STATE);
  await ticks.step(3);
  const end = screens.opened[0]?.data as { win: boolean; closeCb(): void } | undefined;
  expect(end?.win).toBe(won);
  if (!end) return;
  end.closeCb();
  const { playerArray } = screens.opened[1].data as MatchResult;
  expect(playerArray.map(({ isUp }) => isUp)).toEqual(fates.map((fate) => fate === "free"));
});

test("machines get easier when two hiders are left, and a message says so", async () => {
  const { match } = await startMatch();
  match.stopUpdates();
  const { curMap } = match.mapMgr;
  const told = vi.spyOn(match.screens, "showTips");
  const isEasier = match.hiderEntities.slice(2).map(({ stateSystem }) => {
    stateSystem.isDead = true;
    GlobalEvents.instance.event(EventName.CHECK_PLAYER_CAMP_STATE);
    return curMap.isEasyMode;
  });
  expect([isEasier, told.mock.calls.length]).toEqual([[false, true], 1]);
});
