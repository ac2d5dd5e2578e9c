import type { GameEntity } from "../framework/entity/GameEntity.ts";

/** How many plain blows of that hunter somebody bears, with the one that fells him. */
export function blowsToFell({ attrSystem: { healthPoint, defensePoint } }: GameEntity, { attrSystem }: GameEntity): number {
  return Math.ceil(healthPoint / Math.max(1, attrSystem.attackPoint - defensePoint));
}
