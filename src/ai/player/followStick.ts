import type { Vector3 } from "../../engine/space/Vector3.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import type { StickInput } from "../../framework/match/StickInput.ts";
import { stepsOf } from "../walking/stepsOf.ts";
import { steer } from "./steer.ts";

/** Turns the player's character to where the stick points, and moves it there. `speed` is below 0, in metres a tick. Answers which share of the way is free. */
export function followStick(
  entity: GameEntity,
  { rockerDeg, rockerPer, cameraRtY }: StickInput,
  speed: number,
  pull?: Vector3,
): number {
  const { transform } = entity;
  const { x, z } = transform.rotationEuler;
  // At rest nobody turns along with the view.
  if (rockerPer > 0) transform.rotationEuler = { x, y: rockerDeg + cameraRtY, z };
  const strength = Math.max(0, rockerPer);
  const step = transform.forward
    .setY(0)
    .normalize()
    .multiplyScalar(speed * strength * stepsOf(entity));
  return steer(entity, pull ? step.add(pull) : step);
}
