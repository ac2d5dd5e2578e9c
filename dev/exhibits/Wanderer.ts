import { WalkAction } from "../../src/ai/walking/WalkAction.ts";
import type { Vector3 } from "../../src/engine/space/Vector3.ts";
import { BTStatus } from "../../src/framework/tree/BTStatus.ts";

/** Behaviour node that walks from goal to goal. */
export class Wanderer extends WalkAction {
  /** Number of goals reached so far. */
  arrivals = 0;

  constructor(private readonly nextGoal: () => Vector3) {
    super();
  }

  get place(): Vector3 {
    return this.entity.transform.position;
  }

  protected override goal(): Vector3 {
    return this.nextGoal();
  }

  protected override arrive(): BTStatus {
    this.arrivals++;
    this.checkPath();
    return BTStatus.Running;
  }
}
