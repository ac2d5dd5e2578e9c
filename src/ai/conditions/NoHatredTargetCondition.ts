import { HatredTargetValidCondition } from "./HatredTargetValidCondition.ts";

/** Hunts nobody. */
export class NoHatredTargetCondition extends HatredTargetValidCondition {
  override check(): boolean {
    return !super.check();
  }
}
