import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import type { BuffRecord } from "../../framework/records/BuffRecord.ts";

/** A hider's own skill; undefined during its cooldown. */
export function readySkill({ roleData, skillSystem }: GameEntity): BuffRecord | undefined {
  const [id] = roleData.roleSkin.SpecialSkill;
  return skillSystem.canPlaySelfSkillByKey(id) ? skillSystem.getSelfSkillByKey(id) : undefined;
}
