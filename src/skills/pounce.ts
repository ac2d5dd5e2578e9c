import { stepOnFloor } from "../ai/walking/stepOnFloor.ts";
import { stepsOf } from "../ai/walking/stepsOf.ts";
import type { GameEntity } from "../framework/entity/GameEntity.ts";

/** Metres in a step of the clock, and from prey that it keeps. */
const DASH = 0.15;
const ARM = 1.5;

/** The player's catcher runs on at its prey while it strikes: whoever was in reach is hit, unless it gets round a corner. Called in each tick. */
export function pounce(catcher: GameEntity, prey: GameEntity): void {
  const { transform } = catcher;
  const way = prey.transform.position.sub(transform.position).setY(0);
  const length = Math.min(DASH * stepsOf(catcher), way.length() - ARM);
  const step = length > 0 ? stepOnFloor(transform.position, way.setLength(length)) : undefined;
  if (step) transform.translate(step, false);
}
