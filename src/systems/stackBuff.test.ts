import { beforeAll, expect, test, vi } from "vitest";
import { silent } from "../../tests/ai/silent.ts";
import { SkillStage } from "../../tests/skills/SkillStage.ts";
import type { GameEntity } from "../framework/entity/GameEntity.ts";
import { giveBuffs } from "../framework/records/giveBuffs.ts";
import { skillRecords } from "../framework/records/skillRecords.ts";

beforeAll(SkillStage.prepare);

function carry(hider: GameEntity, ...skills: number[]): void {
  for (const { buffs, selfBuffCfgs } of skills.map((id) => skillRecords.ofSkill(id, hider)!))
    giveBuffs([...buffs, ...selfBuffCfgs], hider);
}

/** The hourglass slows, the clock speeds up, a blade has two wounds, and the puppeteer pulls strings. */
test.each([
  ["an effect that can't begin", [30303, 30201], ["风之沙漏抵消了神速时计"]],
  ["one that ends for a new one", [30201, 30303], ["风之沙漏抵消了神速时计"]],
  ["both cuts of a blade as one", [201, 30102], ["净化药剂抵消了切割"]],
  ["a catcher's skill by its own name", [205, 30102], ["净化药剂抵消了木偶"]],
  ["nothing when both work", [30201, 30102], []],
])("players read of %s", (_, skills, read) => {
  const {
    hiders: [player, friend],
  } = new SkillStage(2);
  const showTips = vi.fn();
  Object.assign(player.match.screens, { showTips });
  Object.assign(player.match.gameViewMgr, { buffBox: silent({}) });
  player.roleData.isPlayerRole = true;
  carry(player, ...skills);
  carry(friend, ...skills);
  expect(showTips.mock.calls.flat()).toEqual(read);
});
