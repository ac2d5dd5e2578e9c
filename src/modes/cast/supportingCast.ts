import { ConfigMgr } from "../../core/ConfigMgr.ts";
import type { SkinMonsterRow } from "../../core/tables/skinMonster.ts";
import { EntityType } from "../../framework/entity/EntityType.ts";
import type { PlayerIconInfo } from "../../framework/records/PlayerIconInfo.ts";
import { describe } from "./describe.ts";

/** Skill that calls a helper. Its first effect has the helper's character. */
const HELPER_SKILL = 700101;

/**
 * The characters that can be called: the first catcher's creature and the hiders' helper. `hiders` is the number of
 * hiders.
 */
export function supportingCast(
  catcher: SkinMonsterRow,
  hiders: number,
): { monsterDatas: PlayerIconInfo[]; callRoBotDatas: PlayerIconInfo[] } {
  const tables = ConfigMgr.instance;
  const creature = tables.getSkinMonsterCfgById(catcher.monsterSummonSkin!)!;
  const call = tables.getEffectCfgById(tables.getSkillById(HELPER_SKILL)!.effectID[0])!;
  const helper = tables.getRoleCfgById(call.effectValue1)!;
  return {
    monsterDatas: [describe.catcher(creature, 0, EntityType.Monster)],
    callRoBotDatas: [describe.hider(tables.getSkinRoleCfgById(helper.skinID[0])!, hiders, EntityType.robot)],
  };
}
