import type { GameEntity } from "../framework/entity/GameEntity.ts";
import { BuffId } from "../framework/records/BuffId.ts";

/** Who carries them has no defence. */
export const wounds = [BuffId.Cut, BuffId.Bleeding];

/** How many plain blows of that hunter somebody bears, with the one that fells him. */
export function blowsToFell({ attrSystem: prey }: GameEntity, { attrSystem }: GameEntity): number {
  const defence = wounds.some((id) => prey.hasBuff(id)) ? 0 : prey.defensePoint;
  return Math.ceil(prey.healthPoint / Math.max(1, attrSystem.attackPoint - defence));
}
