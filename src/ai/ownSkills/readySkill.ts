import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import type { BuffRecord } from "../../framework/records/BuffRecord.ts";
import { isNearPlayersCatcher } from "../../systems/isNearPlayersCatcher.ts";

/** Metres from the player's catcher within which nobody stops for it. */
const AT_HEELS = 6;

/** A hider's own skill; undefined while it cools down, or would cost the next blow. */
export function readySkill(hider: GameEntity): BuffRecord | undefined {
  const { roleData, skillSystem } = hider;
  if (isNearPlayersCatcher(hider, AT_HEELS)) return undefined;
  const [id] = roleData.roleSkin.SpecialSkill;
  return skillSystem.canPlaySelfSkillByKey(id) ? skillSystem.getSelfSkillByKey(id) : undefined;
}
