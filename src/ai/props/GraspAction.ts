import { AnimationTable } from "../../framework/entity/AnimationTable.ts";
import type { PropObject } from "../../framework/match/PropObject.ts";
import { StagedAction } from "../StagedAction.ts";

/** ms until the thing is in the hand. */
const GRASP = 800;

/** Bends down for a thing, which leaves its place as the hand closes. */
export abstract class GraspAction extends StagedAction {
  protected prop: PropObject | undefined;

  override exit(): void {
    this.prop?.showSp(false);
    this.prop = undefined;
  }

  protected async grasp(prop: PropObject): Promise<void> {
    this.entity.playAni(AnimationTable.role.pickup);
    await this.wait(GRASP);
    prop.showSp(false);
    await this.wait(AnimationTable.role.pickup.time - GRASP);
  }
}
