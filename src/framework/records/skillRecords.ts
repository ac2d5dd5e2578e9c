import { ConfigMgr } from "../../core/ConfigMgr.ts";
import type { BulletRow } from "../../core/tables/bullet.ts";
import type { SkillRow } from "../../core/tables/skill.ts";
import { assign } from "../../engine/base/assign.ts";
import type { GameEntity } from "../entity/GameEntity.ts";
import type { Buff } from "./Buff.ts";
import { BuffRecord } from "./BuffRecord.ts";
import { skillClasses } from "./skillClasses.ts";

/** Templates of buffs, which `giveBuffs` clones. Ids without a class are left out. */
function buffTemplates(ids: readonly number[], owner: GameEntity | undefined): Buff[] {
  return ids.flatMap((id) => {
    const cfg = ConfigMgr.instance.getBuffCfgById(id);
    const Type = skillClasses.buff(id);
    return cfg && Type ? [assign(new Type(), { cfg, originEntity: owner })] : [];
  });
}

function record(
  skillCfg: SkillRow,
  owner: GameEntity | undefined,
  effectIds: readonly number[],
  buffIds: readonly number[],
): BuffRecord {
  const made = BuffRecord.create();
  made.originEntity = owner;
  made.skillCfg = skillCfg;
  made.effectCfgs = effectIds.flatMap((id) => ConfigMgr.instance.getEffectCfgById(id) ?? []);
  made.buffs = buffTemplates(buffIds, owner);
  made.harmDefenseIntervention = made.effectCfgs.some((effect) => effect.harmDefenseIntervention) ? 1 : 0;
  return made;
}

/** Makes the record of a skill, which is cloned for each use and each hit. */
export const skillRecords = {
  /** Undefined without a row. A machine's skill has no owner. */
  ofSkill(skillId: number, owner: GameEntity | undefined): BuffRecord | undefined {
    const cfg = ConfigMgr.instance.getSkillById(skillId);
    if (!cfg) return undefined;
    const made = record(cfg, owner, cfg.effectID, cfg.buffID);
    made.selfBuffCfgs = buffTemplates(cfg.selfBuffID, owner);
    return made;
  },

  /** The hit of a projectile or trap. */
  ofBullet(bullet: BulletRow, skillCfg: SkillRow, owner: GameEntity): BuffRecord {
    return record(skillCfg, owner, bullet.createEffectID, bullet.createBuffID);
  },
};
