import { HatredTargetValidCondition } from "./HatredTargetValidCondition.ts";

/** Whether it has no prey. */
export class NoHatredTargetCondition extends HatredTargetValidCondition {
  override check(): boolean {
    return !super.check();
  }
}
