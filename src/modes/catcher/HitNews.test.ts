import { expect, test, vi } from "vitest";
import { startMatch } from "../../../dev/startMatch.ts";
import { readFilesFromDisk } from "../../engine/node/readFilesFromDisk.ts";
import { ticks } from "../../engine/time/ticks.ts";
import { PatternType } from "../../framework/match/PatternType.ts";
import { skillRecords } from "../../framework/records/skillRecords.ts";

const BLOW = 200_101;

test("a hunter reads once whom each of its blows has hit, and who falls with the next one", async () => {
  readFilesFromDisk();
  const { match, end } = await startMatch({ pattern: PatternType.CatcherIII });
  while (!match.mapMgr.curMap.bossIsShow) await ticks.step();
  await ticks.stepMs(100);
  const [, prey] = match.playerCampEntities;
  let blows = 0;
  for (; prey.attrSystem.healthPoint > 0; blows++) {
    prey.skillSystem.beAttack(skillRecords.ofSkill(BLOW, match.roleEntity)!);
    await ticks.stepMs(500);
  }
  const told = match.globalMsg.filter(({ desc }) => desc === "你击中了").map(({ name1, desc1 }) => [name1, desc1]);
  const words = Array.from({ length: blows - 1 }, (_, i) => (i === blows - 2 ? "，快撑不住了" : i ? "，又中了一下" : ""));
  expect(told).toEqual(words.map((word) => [prey.roleData.getName(), word]));
  const [, , other] = match.playerCampEntities;
  const hit = async () => {
    other.skillSystem.beAttack(skillRecords.ofSkill(BLOW, match.roleEntity)!);
    await ticks.stepMs(1500);
    return match.globalMsg.findLast(({ name1 }) => name1 === other.roleData.getName())?.desc1;
  };
  while ((await hit()) !== "，快撑不住了");
  const [, , , third] = match.playerCampEntities;
  const twice = skillRecords.ofSkill(BLOW, match.roleEntity)!;
  for (let stroke = 0; stroke < 2; stroke++) {
    third.skillSystem.beAttack(twice);
    await ticks.stepMs(200);
  }
  await ticks.stepMs(1500);
  expect(match.globalMsg.filter(({ desc, name1 }) => desc === "你击中了" && name1 === third.roleData.getName()).map(({ desc1 }) => desc1), "both strokes of one skill").toHaveLength(2);
  // As some skills do.
  vi.spyOn(other.attrSystem, "countHp").mockReturnValue();
  expect(await hit()).toBe("，就差一点！");
  end();
});
