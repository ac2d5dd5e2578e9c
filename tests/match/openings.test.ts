import { afterEach, beforeAll, expect, test } from "vitest";
import { OpeningOnly } from "../../dev/standIns/OpeningOnly.ts";
import { type StartedMatch, startMatch } from "../../dev/startMatch.ts";
import { readFilesFromDisk } from "../../src/engine/node/readFilesFromDisk.ts";
import { matchTimer } from "../../src/engine/time/matchTimer.ts";
import { ticks } from "../../src/engine/time/ticks.ts";
import { PatternKind } from "../../src/framework/match/PatternKind.ts";

beforeAll(readFilesFromDisk);
afterEach(() => expect(matchTimer.pending).toBe(0));

async function untilPlay({ game, match }: StartedMatch): Promise<number> {
  const mode = game.mode as OpeningOnly;
  while (!mode.isGameStarted && matchTimer.now < 60_000) await ticks.step();
  await ticks.step(2);
  expect(match.allEntities.map(({ isPause, sp }) => [isPause, sp!.active])).toEqual(match.allEntities.map(() => [false, true]));
  expect(match.mapMgr.curMap.scene3d.activeCamera).toBe(match.mapMgr.camera);
  expect(mode.isChecking).toBe(true);
  return matchTimer.now;
}

test("both openings hand over to play, with and without their film, match after match", async () => {
  const seconds: number[] = [];
  for (const opening of [true, false, true]) {
    for (const pattern of [PatternKind.Normal, PatternKind.CatcherIII]) {
      const started = await startMatch({ pattern, opening, rules: OpeningOnly });
      seconds.push(Math.round((await untilPlay(started)) / 100) / 10);
      started.end();
    }
  }
  const [hider, catcher, ...later] = seconds;
  expect(later).toEqual([9.3, 9.3, hider, catcher]);
});
