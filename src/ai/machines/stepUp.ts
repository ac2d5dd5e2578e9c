import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import type { MachineObject } from "../../framework/match/MachineObject.ts";
import { stepAlong } from "../walking/stepAlong.ts";
import { turnTowards } from "../walking/turnTowards.ts";

/** Metres from the middle of a machine at which hands nearly touch it, and no hunter overlooks who stands there; metres towards it in a tick. */
const TOUCH = 1.3;
const STEP = 0.03;

/** Who works at a machine turns to it, and comes near enough to touch it: from farther off it would hammer the air. Called in each tick. */
export function stepUp(worker: GameEntity, { sp }: MachineObject): void {
  turnTowards(worker, sp.transform);
  const way = sp.transform.position.sub(worker.transform.position).setY(0);
  const left = way.length() - TOUCH;
  if (left > 0) stepAlong(worker, way, Math.min(STEP, left));
}
