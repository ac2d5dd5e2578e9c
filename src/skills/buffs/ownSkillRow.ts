import { ConfigMgr } from "../../core/ConfigMgr.ts";
import type { SkillRow } from "../../core/tables/skill.ts";

/** The row of the hider's own skill that gives a buff. Ids of such buffs begin with the id of their skill. */
export function ownSkillRow(buffId: number): SkillRow {
  return ConfigMgr.instance.getSkillById(Math.trunc(buffId / 1000))!;
}
