import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import type { HidePointObject } from "../../framework/match/HidePointObject.ts";
import { setHidden } from "./setHidden.ts";

/** Makes the hider visible, and its hide point free. */
export function leaveHidePoint(entity: GameEntity, hidePoint: HidePointObject | undefined): void {
  setHidden(entity, false);
  const state = hidePoint && entity.match.gameMgr.hidePointMStates[hidePoint._index];
  state?.release(entity._index);
}
