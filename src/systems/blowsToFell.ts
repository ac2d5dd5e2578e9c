import type { GameEntity } from "../framework/entity/GameEntity.ts";
import { plainBlow } from "./plainBlow.ts";

/** How many plain blows of that hunter somebody bears, with the one that fells him. */
export function blowsToFell(hider: GameEntity, hunter: GameEntity): number {
  return Math.ceil(hider.attrSystem.healthPoint / plainBlow(hider, hunter));
}
