import { noticedHunter } from "../../systems/noticedHunter.ts";
import { catcherAtHand } from "../../systems/catcherAtHand.ts";
import { SelfConditionNode } from "../SelfConditionNode.ts";

/**
 * Whether the hider flees. It does from the moment it notices its hunter until it has hidden. Brave hiders never flee.
 */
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
