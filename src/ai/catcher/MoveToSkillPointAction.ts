import { Vector3 } from "../../engine/space/Vector3.ts";
import { BTStatus } from "../../framework/tree/BTStatus.ts";
import { CatcherWalkAction } from "./CatcherWalkAction.ts";

/** Steps back from a target that is too close, towards a point of its patrol. */
export class MoveToSkillPointAction extends CatcherWalkAction {
  protected override goal(): Vector3 | undefined {
    const { hatredSystem, skillSystem } = this.entity;
    return hatredSystem.target && (skillSystem.getFarUseSkillPoint(hatredSystem.target) ?? new Vector3());
  }

  protected override arrive(): BTStatus {
    this.checkPath();
    return BTStatus.Running;
  }
}
