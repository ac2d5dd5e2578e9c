import { sounds } from "../../engine/device/sounds.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";

/** Takes a hider out of sight and out of everybody's way, or brings it back. */
export function setHidden(entity: GameEntity, hidden: boolean): void {
  entity.stateSystem.isHide = hidden;
  if (entity.isMainRole) sounds.isBehindDoor = hidden;
  entity.model.active = !hidden;
  entity.inScene = entity.checkOb = !hidden;
}
