import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import type { HidePointObject } from "../../framework/match/HidePointObject.ts";
import type { Match } from "../../world/Match.ts";

/** Who sits in a hide point. */
export function occupantOf({ hidePointMStates, hiderEntities }: Match, { _index }: HidePointObject): GameEntity | undefined {
  return hiderEntities.find((hider) => hider.stateSystem.isHide && hidePointMStates[_index].isUsedBy(hider._index));
}
