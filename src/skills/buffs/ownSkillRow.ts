import { ConfigMgr } from "../../core/ConfigMgr.ts";
import type { SkillRow } from "../../core/tables/skill.ts";

/** The own skill of a hider that brings this buff: buffs are numbered after their skill. */
export function ownSkillRow(buffId: number): SkillRow {
  return ConfigMgr.instance.getSkillById(Math.trunc(buffId / 1000))!;
}
