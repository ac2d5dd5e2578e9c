import type { Vector3 } from "../../engine/space/Vector3.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import { stepOnFloor } from "./stepOnFloor.ts";

/** Moves somebody so many metres that way over the floor, as far as walls and furniture leave room. */
export function stepAlong({ transform }: GameEntity, way: Vector3, metres: number): void {
  const step = stepOnFloor(transform.position, way.clone().setY(0).setLength(metres));
  if (step) transform.translate(step, false);
}
