import { afterEach, beforeAll, expect, test } from "vitest";
import { Newcomer } from "../../dev/standIns/Newcomer.ts";
import { type StartedMatch, startMatch } from "../../dev/startMatch.ts";
import { EventName } from "../../src/core/EventName.ts";
import { GlobalEvents } from "../../src/core/GlobalEvents.ts";
import { ScreenTable } from "../../src/core/ScreenTable.ts";
import { readFilesFromDisk } from "../../src/engine/node/readFilesFromDisk.ts";
import { matchTimer } from "../../src/engine/time/matchTimer.ts";
import { Vector3 } from "../../src/engine/space/Vector3.ts";
import { ticks } from "../../src/engine/time/ticks.ts";
import { GuideCaption } from "../../src/framework/match/GuideCaption.ts";
import { MatchPhase } from "../../src/framework/match/MatchPhase.ts";
import { PatternType } from "../../src/framework/match/PatternType.ts";
import { EscapeLessons } from "../../src/modes/guide/EscapeLessons.ts";
import type { GuidePattern } from "../../src/modes/guide/GuidePattern.ts";

const MINUTE = 60 * 60;

/** Answers for how many ticks the newcomer has sat in a hide point. */
async function play(newcomer: Newcomer, { match }: StartedMatch, most: number): Promise<number> {
  let hidden = 0;
  for (let i = 0; i < most && match.curPhase !== MatchPhase.end; i++) {
    newcomer.play();
    await ticks.step();
    if (match.roleEntity?.stateSystem.isHide) hidden++;
  }
  // Through the dark into the lobby.
  await ticks.step(10);
  return hidden;
}

beforeAll(readFilesFromDisk);
afterEach(() => expect(matchTimer.pending).toBe(0));

test("who does what the guided match says gets away, and moves in with gifts", async () => {
  const started = await startMatch({ pattern: PatternType.Guide, opening: true });
  const { propSystem } = started.match.roleEntity;
  const hidden = await play(new Newcomer(started), started, 3 * MINUTE);
  expect(hidden, "until the catcher is far away, not until it has arrived").toBeLessThan(MINUTE / 3);
  expect(propSystem.suitPropEntities.some(Boolean)).toBe(false);
  expect(started.screens.opened).toHaveLength(2);
  const [lobby, gifts] = started.screens.opened;
  expect(lobby).toEqual({ entry: ScreenTable.IndexView, data: { isguide: true } });
  expect(gifts.entry).toBe(ScreenTable.GetRewardView);
  expect(gifts.data).toMatchObject({ arr: [{ id: started.game.player.curSkin, num: 1 }, { id: 30101 }, { id: 30104 }, { id: 30201 }] });
});

test("the catcher frightens who hides once, and goes on at once when it is found", async () => {
  const started = await startMatch({ pattern: PatternType.Guide });
  const { bossMonsterEntities: [catcher], roleEntity: player } = started.match;
  const newcomer = new Newcomer(started);
  for (let i = 0; i < 2 * MINUTE && catcher.curAniName !== "scare"; i++) {
    newcomer.play();
    await ticks.step();
  }
  expect(player.stateSystem.isHide).toBe(true);
  expect(catcher.transform.position.distanceTo(player.transform.position)).toBeLessThan(2.5);
  started.hud.press("setExHideBtnClick");
  for (let i = 0; i < MINUTE / 60 && player.stateSystem.isHide; i++) await ticks.step();
  await ticks.step(2);
  expect([player.stateSystem.isHide, catcher.mind.database.getDataByName("ScareTarget")]).toEqual([false, null]);
  // Nobody is taught to use the mask with the catcher at his heels.
  for (let i = 0; i < MINUTE / 6; i++) {
    await ticks.step();
    if (catcher.hatredSystem.target === player) expect(started.hud.getGuideTxtVisible(GuideCaption.prop)).toBe(false);
  }
  started.end();
});

test("the catcher comes by whoever hides, however late, before it is said to be gone", async () => {
  const started = await startMatch({ pattern: PatternType.Guide });
  const { match, hud } = started;
  const [catcher] = match.bossMonsterEntities;
  const newcomer = new Newcomer(started);
  const isAsked = (what: keyof typeof GuideCaption) => hud.getGuideTxtVisible(GuideCaption[what]);
  while (!isAsked("hide")) await play(newcomer, started, 1);
  const far = match.roleEntity.transform.position.clone();
  // It has gone its whole way when the newcomer hides at last.
  match.roleEntity.checkOb = false;
  await ticks.stepMs(60_000);
  match.roleEntity.checkOb = true;
  match.roleEntity.transform.position = far;
  let nearest = Infinity;
  for (let i = 0; i < MINUTE && !isAsked("comeOut"); i++) {
    newcomer.play();
    await ticks.step();
    if (match.roleEntity.stateSystem.isHide) nearest = Math.min(nearest, catcher.transform.position.distanceTo(match.roleEntity.transform.position));
  }
  expect(isAsked("comeOut")).toBe(true);
  expect(nearest).toBeLessThan(3);
  started.end();
});

test("the gate opens in a film, and after it the view looks there: it never swings", async () => {
  const started = await startMatch({ pattern: PatternType.Guide });
  const { match: { mapMgr, roleEntity }, hud, end } = started;
  const newcomer = new Newcomer(started);
  while (!hud.getGuideTxtVisible(GuideCaption.portal)) await play(newcomer, started, 1);
  // From where one sees it.
  roleEntity.transform.position = new Vector3(0, 0, 9);
  while (!hud.getGuideTxtVisible(GuideCaption.gate)) await play(newcomer, started, 1);
  expect(mapMgr.scene3d.activeCamera).not.toBe(mapMgr.camera);
  while (mapMgr.scene3d.activeCamera !== mapMgr.camera) await play(newcomer, started, 1);
  expect(mapMgr.cameraScript.viewWay.angleTo(mapMgr.camera.transform.position.setY(0).negate())).toBeLessThan(0.3);
  end();
});

test("who doesn't hide is struck, begins again, and can still get away", async () => {
  const started = await startMatch({ pattern: PatternType.Guide });
  const { match, hud } = started;
  await play(new Newcomer(started, true), started, 1.5 * MINUTE);
  expect(match.curPhase).toBe(MatchPhase.game);
  expect(hud.told.get("setGuideHealth")).toBeDefined();
  await play(new Newcomer(started), started, 3 * MINUTE);
  expect(match.curPhase).toBe(MatchPhase.end);
  expect(started.screens.opened).toHaveLength(2);
});

test("blows that come too late do nothing to who is through the gate", async () => {
  const { match, hud, game, screens } = await startMatch({ pattern: PatternType.Guide });
  const mode = game.mode as GuidePattern;
  new EscapeLessons(mode);
  mode.leaveCastle();
  for (let i = 0; i < 3; i++) GlobalEvents.instance.event(EventName.BossHit);
  await ticks.stepMs(1200);
  expect([hud.told.has("setGuideHealth"), match.curPhase, screens.opened.length]).toEqual([false, MatchPhase.end, 2]);
});
