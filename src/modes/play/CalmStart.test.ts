import { expect, test } from "vitest";
import { startMatch } from "../../../dev/startMatch.ts";
import { beginAlone } from "../../../tests/match/beginAlone.ts";
import { readFilesFromDisk } from "../../engine/node/readFilesFromDisk.ts";
import { ticks } from "../../engine/time/ticks.ts";
import { faceAlong } from "../../framework/geometry/faceAlong.ts";
import { PatternType } from "../../framework/match/PatternType.ts";

test.each([
  [PatternType.Normal, true],
  [PatternType.CatcherIII, false],
])("in a match of kind %i the hunter's creature comes after a calm beginning: %s", async (pattern, isCalm) => {
  readFilesFromDisk();
  const { match, end } = await startMatch({ pattern });
  while (!match.mapMgr.curMap.bossIsShow) await ticks.step();
  expect(match.calm.isOn).toBe(isCalm);
  await ticks.stepMs(34_000);
  const before = [match.calm.isOn, match.calm.senses < 1, match.monsterEntities[0].inScene];
  await ticks.stepMs(72_000);
  const after = [match.calm.isOn, match.calm.senses < 1, match.monsterEntities[0].inScene];
  end();
  expect([before, after]).toEqual([[isCalm, isCalm, false], [false, false, isCalm]]);
});

test("the calm is over once the hunter stands face to face with the player", async () => {
  readFilesFromDisk();
  const started = await startMatch();
  await beginAlone(started);
  const { match, end } = started;
  const { roleEntity: player, bossMonsterEntities: [hunter] } = match;
  const look = (sign: number) => faceAlong(hunter.transform, player.transform.position.sub(hunter.transform.position).multiplyScalar(sign));
  hunter.transform.position = player.transform.position.addScaledVector({ x: 0, y: 0, z: 1 }, 7);
  look(-1);
  await ticks.stepMs(2000);
  const before = match.calm.isOn;
  look(1);
  await ticks.stepMs(2500);
  const after = [match.calm.isOn, match.calm.senses];
  end();
  expect([before, after]).toEqual([true, [false, 1]]);
});
