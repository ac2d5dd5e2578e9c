import type { Vector3 } from "../../engine/space/Vector3.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import { stepOnFloor } from "../walking/stepOnFloor.ts";
import { pushBack } from "./pushBack.ts";

/** Metres in a tick. */
const STEP = 0.03;

/** Who was struck in a hide point falls out of its door, and pushes the player's catcher away from there. Called in each tick. */
export function tumbleOut(entity: GameEntity, way: Vector3): void {
  pushBack(entity);
  const step = stepOnFloor(entity.transform.position, way.clone().setY(0).setLength(STEP));
  if (step) entity.transform.translate(step, false);
}
