/*
 * Adapts walkPathStep to the argument list of the bossMove service, and hands the movement of the
 * tick back through the caller's vectors.
 */
import { AnimationTable } from "../../framework/entity/AnimationTable.ts";
import { speedStep } from "../../framework/entity/speedStep.ts";
import type { GameService } from "../../framework/match/GameService.ts";
import { BTStatus } from "../../framework/tree/BTStatus.ts";
import { type WalkStyle, walkPathStep } from "./walkPathStep.ts";

/** Walks a step along a path. Part of the match's services. */
export const bossMove: GameService["bossMove"] = (
  entity,
  puller,
  path,
  _dragSpeed,
  frameRate,
  moveSpeed,
  startPos,
  velocity,
  onEnd,
  rateSpeed,
) => {
  // Has to be copied before the step, since velocity is the difference to it.
  startPos.copy(entity.transform.position);
  const tows: WalkStyle =
    rateSpeed === undefined
      ? {}
      : { clip: AnimationTable.monster.walk_qianyin, aniSpeed: entity.getRoleActAnimatorSpeed(rateSpeed) };
  const arrived = walkPathStep(entity, path, { speed: moveSpeed * frameRate * speedStep, puller, ...tows });
  velocity.copy(entity.transform.position).sub(startPos);
  // The end shows only here, as the status stays Running.
  if (arrived) onEnd?.(true);
  return BTStatus.Running;
};
