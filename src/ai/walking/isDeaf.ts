import type { GameEntity } from "../../framework/entity/GameEntity.ts";

/** The water horn's. */
const DEAFNESS = 30302;

/** A deaf catcher gropes its way: it goes and turns slowly. */
export function isDeaf(entity: GameEntity): boolean {
  return entity.attrSystem.hasBuff(DEAFNESS);
}
