import { matchTimer } from "../../engine/time/matchTimer.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import { speedStep } from "../../framework/entity/speedStep.ts";
import { isDeaf } from "./isDeaf.ts";

/** Most ms that a tick can count for, however long it was. */
const MOST = 33.33;

/** How many steps a character makes in the present tick. */
export function stepsOf(entity: GameEntity): number {
  return Math.min(matchTimer.delta, MOST) / speedStep / (isDeaf(entity) ? 3 : 1);
}
