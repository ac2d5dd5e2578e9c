import { AnimationTable } from "../../framework/entity/AnimationTable.ts";
import type { PropObject } from "../../framework/match/PropObject.ts";
import { StagedAction } from "../StagedAction.ts";

/** Time until the hand holds the prop, in ms. */
const GRASP_TIME = 800;

/** Base class for picking up a prop. It disappears when the hand closes. */
export abstract class GraspAction extends StagedAction {
  protected prop: PropObject | undefined;

  override exit(): void {
    this.prop?.showSp(false);
    this.prop = undefined;
  }

  protected async grasp(prop: PropObject): Promise<void> {
    this.entity.playAni(AnimationTable.role.pickup);
    await this.wait(GRASP_TIME);
    prop.showSp(false);
    await this.wait(AnimationTable.role.pickup.time - GRASP_TIME);
  }
}
