import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import { BuffId } from "../../framework/records/BuffId.ts";

/** Whether a character is deaf. Deaf catchers walk and turn slowly. */
export function isDeaf(entity: GameEntity): boolean {
  return entity.attrSystem.hasBuff(BuffId.Deafened);
}
