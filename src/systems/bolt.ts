import { matchTimer } from "../engine/time/matchTimer.ts";
import type { GameEntity } from "../framework/entity/GameEntity.ts";

/** ms for which fear gives wings to who was struck, and by what share it is faster then. */
const FRIGHT = 4500;
const FASTER = 0.7;

const frightened = new WeakSet<GameEntity>();

function calmDown(hider: GameEntity): void {
  frightened.delete(hider);
  hider.attrSystem.speedPer -= FASTER;
}

/** Lets a hider run off, faster than its hunter for a while. */
export function bolt(hider: GameEntity): void {
  if (!frightened.has(hider)) hider.attrSystem.speedPer += FASTER;
  frightened.add(hider);
  matchTimer.once(FRIGHT, hider.attrSystem, calmDown, [hider]);
}
