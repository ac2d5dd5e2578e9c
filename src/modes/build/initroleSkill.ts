import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import { skillRecords } from "../../framework/records/skillRecords.ts";

/** Gives a hider, or a called robot, its own skills, ready to use. */
export function initroleSkill(entity: GameEntity): void {
  for (const id of entity.roleData.roleSkin.SpecialSkill) {
    const record = skillRecords.ofSkill(id, entity);
    if (!record) continue;
    // Whoever is hit by an own skill reels.
    record.harmDefenseIntervention = 1;
    entity.skillSystem.addSelfSkillByKey(id, record);
    entity.skillSystem.initSelfSkillByKey(id);
  }
}
