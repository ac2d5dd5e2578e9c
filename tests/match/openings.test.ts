import { afterEach, beforeAll, expect, test } from "vitest";
import { OpeningOnly } from "../../dev/standIns/OpeningOnly.ts";
import { type StartedMatch, startMatch } from "../../dev/startMatch.ts";
import { EventName } from "../../src/core/EventName.ts";
import { GlobalEvents } from "../../src/core/GlobalEvents.ts";
import { readFilesFromDisk } from "../../src/engine/node/readFilesFromDisk.ts";
import { matchTimer } from "../../src/engine/time/matchTimer.ts";
import { matchTweens } from "../../src/engine/time/matchTweens.ts";
import { runningTimer } from "../../src/engine/time/runningTimer.ts";
import { ticks } from "../../src/engine/time/ticks.ts";
import { timer } from "../../src/engine/time/timer.ts";
import { PatternType } from "../../src/framework/match/PatternType.ts";

beforeAll(readFilesFromDisk);
afterEach(() => expect(matchTimer.pending).toBe(0));

async function untilPlay({ game, match }: StartedMatch): Promise<number> {
  const mode = game.mode as OpeningOnly;
  while (!mode.isGameStarted && matchTimer.now < 60_000) await ticks.step();
  await ticks.step(2);
  expect(match.allEntities.map(({ isPause, sp }) => [isPause, sp!.active])).toEqual(
    match.allEntities.map(() => [false, true]),
  );
  expect(match.mapMgr.curMap.scene3d.activeCamera).toBe(match.mapMgr.camera);
  expect(mode.isChecking).toBe(true);
  return matchTimer.now;
}

test("both openings lead to play, with and without their scenes", async () => {
  const seconds: number[] = [];
  for (const opening of [true, false, true]) {
    for (const pattern of [PatternType.Normal, PatternType.CatcherIII]) {
      const started = await startMatch({ pattern, opening, rules: OpeningOnly });
      seconds.push(Math.round((await untilPlay(started)) / 100) / 10);
      expect(started.hud.isShown("showRoleIndication")).toBe(pattern === PatternType.Normal);
      started.end();
    }
  }
  const [hider, catcher, ...later] = seconds;
  expect(later).toEqual([9.3, 9.3, hider, catcher]);
});

test("twenty matches leave nothing behind, and each one starts with the castle in its first state", async () => {
  const listening = () => Object.values(EventName).filter((name) => GlobalEvents.instance.hasListener(name));
  const before = { listening: listening(), screens: timer.pending, running: runningTimer.pending };
  for (let i = 0; i < 20; i++) {
    const { match, end } = await startMatch({
      seed: i,
      pattern: i % 2 ? PatternType.CatcherIII : PatternType.Normal,
      rules: OpeningOnly,
    });
    const { curMap } = match.mapMgr;
    expect(match.allEntities.map(({ id }) => id)).toEqual(match.allEntities.map((_, k) => k));
    await ticks.stepMs(400);
    expect(curMap.birth.sp.active).toBe(true);
    expect(curMap.seal.active).toBe(true);
    void curMap.openDoor();
    await ticks.stepMs(1700);
    expect([curMap.doorOpen, curMap.seal.destroyed, curMap.dooref.active]).toEqual([true, true, true]);
    expect(curMap.scene3d.findByName("gate")!.findByName("left")!.transform.localRotationEuler.y).toBeCloseTo(-120, 1);
    end();
    expect(curMap.scene3d.destroyed).toBe(true);
    expect(matchTweens.count).toBe(0);
  }
  expect({ listening: listening(), screens: timer.pending, running: runningTimer.pending }).toEqual(before);
});
