import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import { skillRecords } from "../../framework/records/skillRecords.ts";

/** Gives a hider or a called robot its own skills. */
export function initroleSkill(entity: GameEntity): void {
  for (const id of entity.roleData.roleSkin.SpecialSkill) {
    const record = skillRecords.ofSkill(id, entity);
    if (!record) continue;
    // Hits by own skills make their victim reel.
    record.harmDefenseIntervention = 1;
    entity.skillSystem.addSelfSkillByKey(id, record);
    entity.skillSystem.initSelfSkillByKey(id);
  }
}
