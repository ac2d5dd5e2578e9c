import { matchTimer } from "../../engine/time/matchTimer.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import { speedStep } from "../../framework/entity/speedStep.ts";
import { isDeaf } from "./isDeaf.ts";

/** Longest duration of a tick that counts, in ms. */
const MAX_TICK = 33.33;

/** Number of steps that a character makes in the present tick. */
export function stepsOf(entity: GameEntity): number {
  return Math.min(matchTimer.delta, MAX_TICK) / speedStep / (isDeaf(entity) ? 3 : 1);
}
