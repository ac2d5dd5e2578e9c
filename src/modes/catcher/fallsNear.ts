import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import { isInReach } from "../../framework/geometry/isInReach.ts";

/** Whether somebody within these metres of a catcher has got the last blow, and reels before it falls. */
export function fallsNear({ transform: { position } }: GameEntity, metres: number): (hider: GameEntity) => boolean {
  return ({ stateSystem, attrSystem, transform }) => stateSystem.isUp && attrSystem.healthPoint <= 0 && isInReach(transform.position, position, metres);
}
