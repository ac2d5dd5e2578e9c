import { ConfigMgr } from "../../core/ConfigMgr.ts";
import { EffectName } from "../../core/EffectName.ts";
import type { SkinMonsterRow } from "../../core/tables/skinMonster.ts";
import { Vector3 } from "../../engine/space/Vector3.ts";
import type { Match } from "../../world/Match.ts";

/** Under the hall's floor, where nobody sees it. */
const PLACE = new Vector3(0, -10, 35);
/** ms */
const SHOWN = 500;

/** Shows once what the match and its catchers will need, so that nothing stumbles when it is first seen. */
export function prePlayEffects({ monsterCampEntities, mapMgr }: Match): void {
  for (const name of Object.values(EffectName)) void mapMgr.showEffectForTime(name, PLACE, SHOWN);
  const tables = ConfigMgr.instance;
  const skins = monsterCampEntities.map(({ roleData }) => roleData.skinCfg as SkinMonsterRow);
  for (const id of new Set(skins.flatMap(({ normalAttack, skillID }) => normalAttack.concat(skillID)))) {
    void mapMgr.showEffectForTimeByName(tables.getSkillHitEffectNameById(id), tables.getSkillHitEffectUrlById(id), PLACE, SHOWN);
    void mapMgr.showEffectForTimeByName(tables.getSkillReleaseEffectNameById(id), tables.getSkillReleaseEffectUrlById(id), PLACE, SHOWN);
  }
}
