import { noticedHunter } from "../../systems/noticedHunter.ts";
import { catcherAtHand } from "../../systems/catcherAtHand.ts";
import { SelfConditionNode } from "../SelfConditionNode.ts";

/** The hider is hunted and runs: from when it notices the catcher until it sits in a hide point. Brave hiders never do. */
export class HuntedHiderCondition extends SelfConditionNode {
  private readonly patient = this.slot("TreatTarget");

  override check(): boolean {
    const { attrSystem, stateSystem, skillSystem, memorySystem } = this.entity;
    if (skillSystem.isuseSkillCangni || memorySystem.isDaring) return false;
    const atHand = catcherAtHand(this.entity);
    const isFearless = !attrSystem.canEscape || (skillSystem.isSelfScape && !atHand);
    if (stateSystem.oddsBlocked || this.patient.value || isFearless) {
      memorySystem.beHatredOriginMonster = undefined;
      return false;
    }
    const hunter = stateSystem.isDrink ? undefined : (noticedHunter(this.entity) ?? atHand);
    if (hunter) memorySystem.fleeFrom(hunter);
    else if (stateSystem.isHiding) memorySystem.beHatredOriginMonster = undefined;
    return memorySystem.beHatredOriginMonster !== undefined;
  }
}
