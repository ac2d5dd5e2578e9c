import type { Vector3 } from "../../engine/space/Vector3.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import type { MachineObject } from "../../framework/match/MachineObject.ts";
import { stepOnFloor } from "../walking/stepOnFloor.ts";
import { turnTowards } from "../walking/turnTowards.ts";

/** Distance to the middle of a machine at which hands touch it, in metres. */
const TOUCHING_DISTANCE = 1.3;
/** Speed of the approach, in metres a tick. */
const APPROACH_SPEED = 0.03;

/** Moves a character on the floor, as far as walls and furniture allow. `metres` is the length of the step. */
function stepAlong({ transform }: GameEntity, way: Vector3, metres: number): void {
  const step = stepOnFloor(transform.position, way.clone().setY(0).setLength(metres));
  if (step) transform.translate(step, false);
}

/** Turns a working hider to its machine, and moves it near enough to touch it. Called in each tick. */
export function stepUp(worker: GameEntity, { sp }: MachineObject): void {
  turnTowards(worker, sp.transform);
  const way = sp.transform.position.sub(worker.transform.position).setY(0);
  const left = way.length() - TOUCHING_DISTANCE;
  if (left > 0) stepAlong(worker, way, Math.min(APPROACH_SPEED, left));
}
