import { matchTimer } from "../../engine/time/matchTimer.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import { isDeaf } from "./isDeaf.ts";

/** ms of one step, as speeds are given. */
const STEP = 16.66;
/** Most ms that a tick can count for, however long it was. */
const MOST = 33.33;

/** How many steps a character makes in the present tick. */
export function stepsOf(entity: GameEntity): number {
  return Math.min(matchTimer.delta, MOST) / STEP / (isDeaf(entity) ? 3 : 1);
}
