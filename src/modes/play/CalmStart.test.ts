import { expect, test } from "vitest";
import { startMatch } from "../../../dev/startMatch.ts";
import { readFilesFromDisk } from "../../engine/node/readFilesFromDisk.ts";
import { ticks } from "../../engine/time/ticks.ts";
import { PatternType } from "../../framework/match/PatternType.ts";

test.each([
  [PatternType.Normal, true],
  [PatternType.CatcherIII, false],
])("in a match of kind %i the hunter's creature comes after a calm beginning: %s", async (pattern, isCalm) => {
  readFilesFromDisk();
  const { match, end } = await startMatch({ pattern });
  while (!match.mapMgr.curMap.bossIsShow) await ticks.step();
  expect(match.calm.isOn).toBe(isCalm);
  await ticks.stepMs(37_000);
  const before = [match.calm.isOn, match.calm.senses < 1, match.monsterEntities[0].inScene];
  await ticks.stepMs(69_000);
  const after = [match.calm.isOn, match.calm.senses < 1, match.monsterEntities[0].inScene];
  end();
  expect([before, after]).toEqual([[isCalm, isCalm, false], [false, false, isCalm]]);
});
