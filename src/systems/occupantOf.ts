import type { GameEntity } from "../framework/entity/GameEntity.ts";
import type { GameService } from "../framework/match/GameService.ts";
import type { HidePointObject } from "../framework/match/HidePointObject.ts";

/** Who sits in a hide point. */
export function occupantOf(
  { hidePointMStates, hiderEntities }: Pick<GameService, "hidePointMStates" | "hiderEntities">,
  { _index }: HidePointObject,
): GameEntity | undefined {
  return hiderEntities.find((hider) => hider.stateSystem.isHide && hidePointMStates[_index].isUsedBy(hider._index));
}
