import { ConfigMgr } from "../../core/ConfigMgr.ts";
import type { SkillRow } from "../../core/tables/skill.ts";
import type { SkinRoleRow } from "../../core/tables/skinRole.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";

/** The skill that only this hider has. */
export function ownSkillRow({ roleData }: GameEntity): SkillRow {
  const { SpecialSkill } = roleData.skinCfg as SkinRoleRow;
  return ConfigMgr.instance.getSkillById(SpecialSkill[0])!;
}
