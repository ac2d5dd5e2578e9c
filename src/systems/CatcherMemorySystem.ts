import type { GameEntity } from "../framework/entity/GameEntity.ts";
import { MemorySystem } from "./MemorySystem.ts";

/** Whom a catcher has seen fall, being towed, and turning into a puppet. */
export class CatcherMemorySystem extends MemorySystem {
  /** Off for the player's catcher, whose attacks it would cut short. */
  enabled = false;
  FallTargets: GameEntity[] = [];
  TransTargets: GameEntity[] = [];

  /** Could it be in the circle before it is a puppet? */
  canReachBeforeTransform(_hider: GameEntity | undefined): boolean {
    return false;
  }

  startForgetTimer(): void {}
}
