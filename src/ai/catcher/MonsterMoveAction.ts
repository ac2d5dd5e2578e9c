import type { Vector3 } from "../../engine/space/Vector3.ts";
import { BTStatus } from "../../framework/tree/BTStatus.ts";
import { CatcherWalkAction } from "./CatcherWalkAction.ts";

/** Comes closer to whom it hunts. */
export class MonsterMoveAction extends CatcherWalkAction {
  protected override readonly renewal = 20;

  protected override goal(): Vector3 | undefined {
    return this.entity.hatredSystem.target?.transform.position;
  }

  protected override arrive(): BTStatus {
    this.checkPath();
    return BTStatus.Running;
  }
}
