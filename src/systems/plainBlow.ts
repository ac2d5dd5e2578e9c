import type { GameEntity } from "../framework/entity/GameEntity.ts";
import { BuffId } from "../framework/records/BuffId.ts";

/** Who carries them has no defence. */
export const wounds = [BuffId.Cut, BuffId.Bleeding];

/** Health that a plain blow of that hunter takes from somebody. */
export function plainBlow({ attrSystem: prey }: GameEntity, { attrSystem }: GameEntity): number {
  const defence = wounds.some((id) => prey.hasBuff(id)) ? 0 : prey.defensePoint;
  return Math.max(1, attrSystem.attackPoint - defence);
}
