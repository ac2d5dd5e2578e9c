import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import { BuffId } from "../../framework/records/BuffId.ts";

/** A deaf catcher gropes its way: it goes and turns slowly. */
export function isDeaf(entity: GameEntity): boolean {
  return entity.attrSystem.hasBuff(BuffId.Deafened);
}
