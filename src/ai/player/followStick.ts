import type { Vector3 } from "../../engine/space/Vector3.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import type { StickInput } from "../../framework/match/StickInput.ts";
import { stepsOf } from "../walking/stepsOf.ts";
import { steer } from "./steer.ts";

/**
 * Turns the player's character where the stick points, and moves it. `speed` is negative, in metres a tick. Returns the
 * share of the step that was free.
 */
export function followStick(
  entity: GameEntity,
  { rockerDeg, rockerPer, cameraRtY }: StickInput,
  speed: number,
  pull?: Vector3,
): number {
  const { transform } = entity;
  const { x, z } = transform.rotationEuler;
  // Without a movement the character keeps its direction.
  if (rockerPer > 0) transform.rotationEuler = { x, y: rockerDeg + cameraRtY, z };
  const strength = Math.max(0, rockerPer);
  const step = transform.forward
    .setY(0)
    .normalize()
    .multiplyScalar(speed * strength * stepsOf(entity));
  return steer(entity, pull ? step.add(pull) : step);
}
