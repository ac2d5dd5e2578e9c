import { NoHatredTargetCondition } from "./NoHatredTargetCondition.ts";

/** The player hunts somebody, and this helper nobody. */
export class PlayerHuntsCondition extends NoHatredTargetCondition {
  override check(): boolean {
    return this.match.gameMgr.prey !== undefined && super.check();
  }
}
