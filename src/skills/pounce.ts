import { stepOnFloor } from "../ai/walking/stepOnFloor.ts";
import { stepsOf } from "../ai/walking/stepsOf.ts";
import type { GameEntity } from "../framework/entity/GameEntity.ts";

/** Metres in a step of the clock, and from prey that are kept: the player has to see it, and the shortest weapon has to meet it. */
const DASH = { player: 0.15, other: 0.24 };
const ARM = { player: 1.5, other: 1.35 };

/** A catcher runs on at its prey while it strikes: whoever was in reach is hit, unless it gets round a corner. Called in each tick. */
export function pounce(catcher: GameEntity, prey: GameEntity): void {
  const { transform } = catcher;
  const who = catcher.isMainRole ? "player" : "other";
  const way = prey.transform.position.sub(transform.position).setY(0);
  const length = Math.min(DASH[who] * stepsOf(catcher), way.length() - ARM[who]);
  const step = length > 0 ? stepOnFloor(transform.position, way.setLength(length)) : undefined;
  if (step) transform.translate(step, false);
}
