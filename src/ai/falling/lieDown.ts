import { EventName } from "../../core/EventName.ts";
import { GlobalEvents } from "../../core/GlobalEvents.ts";
import { AnimationTable } from "../../framework/entity/AnimationTable.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";

/** Lets a character fall, and reports it. */
export function lieDown(entity: GameEntity): void {
  entity.stateSystem.isFall = true;
  entity.restartAni(AnimationTable.role.fall);
  GlobalEvents.instance.event(EventName.CHECK_PLAYER_CAMP_STATE);
  entity.attrSystem.removeCollapseBuffs();
  GlobalEvents.instance.event(EventName.RoleFallDown, entity);
}
