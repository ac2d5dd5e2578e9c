import { expect, test } from "vitest";
import { startMatch } from "../../../dev/startMatch.ts";
import { readFilesFromDisk } from "../../engine/node/readFilesFromDisk.ts";
import { ticks } from "../../engine/time/ticks.ts";
import { PatternType } from "../../framework/match/PatternType.ts";
import { skillRecords } from "../../framework/records/skillRecords.ts";

const BLOW = 200_101;

test("a hunter reads once whom each of its blows has hit, and who falls soon", async () => {
  readFilesFromDisk();
  const { match, end } = await startMatch({ pattern: PatternType.CatcherIII });
  while (!match.mapMgr.curMap.bossIsShow) await ticks.step();
  await ticks.stepMs(100);
  const [, prey] = match.playerCampEntities;
  for (let i = 0; i < 2; i++) {
    prey.skillSystem.beAttack(skillRecords.ofSkill(BLOW, match.roleEntity)!);
    await ticks.stepMs(500);
  }
  const told = match.globalMsg.filter(({ desc }) => desc === "你击中了").map(({ name1, desc1 }) => [name1, desc1]);
  expect(told).toEqual(["", "，它快倒了"].map((words) => [prey.roleData.getName(), words]));
  end();
});
