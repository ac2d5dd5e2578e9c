import { numbers } from "../../core/common/numbers.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import { isDeaf } from "./isDeaf.ts";

/** ms of one step, as speeds are given. */
const STEP = 16.66;

/** How many steps a character makes in the present tick. */
export function stepsOf(entity: GameEntity): number {
  return numbers.getTimeDelta() / STEP / (isDeaf(entity) ? 3 : 1);
}
