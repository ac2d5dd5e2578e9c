import { sounds } from "../../engine/device/sounds.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";

/** Hides a character, or shows it again. Hidden ones have no body to collide with. */
export function setHidden(entity: GameEntity, hidden: boolean): void {
  entity.stateSystem.isHide = hidden;
  if (entity.isMainRole) sounds.isBehindDoor = hidden;
  entity.model.active = !hidden;
  entity.inScene = entity.checkOb = !hidden;
}
