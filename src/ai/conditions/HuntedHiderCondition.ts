import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import { noticedHunter } from "../../systems/noticedHunter.ts";
import { catcherAtHand } from "../../systems/catcherAtHand.ts";
import { SelfConditionNode } from "../SelfConditionNode.ts";

/** Share of the health with which even the brave and the calm begin to run. */
const SOBERING = 0.5;

const CARD = 204;
const throwsCard = (catcher: GameEntity | undefined) => catcher?.bttree?.database.getDataByName("SelSkill")?.skillCfg?.id === CARD;

/** Is hunted, and runs: from when it notices the catcher until it sits in a hide point. */
export class HuntedHiderCondition extends SelfConditionNode {
  private readonly patient = this.slot("TreatTarget");

  override check(): boolean {
    const { attrSystem, stateSystem, skillSystem, memorySystem } = this.entity;
    const isSound = attrSystem.healthPoint > attrSystem.attrCfg.healthPoint * SOBERING;
    // The brave don't turn back either once they run: a door frame may hide the catcher for a moment.
    const isBrave = !attrSystem.canEscape && !memorySystem.beHatredOriginMonster;
    const isFearless = isSound && (isBrave || skillSystem.isSelfScape);
    // The brave work on, but nobody runs into a catcher's arms, whomever it hunts, or waits for a card to fall at its feet.
    const atHand = catcherAtHand(this.entity);
    const inTheWay = stateSystem.isControlMachine && isSound && isBrave && !throwsCard(atHand) ? undefined : atHand;
    if (skillSystem.isuseSkillCangni || memorySystem.isDaring) return false;
    // Who runs for the grail, helps somebody, or is calm again, forgets the catcher.
    if (stateSystem.oddsBlocked || this.patient.value || (isFearless && !inTheWay)) {
      memorySystem.beHatredOriginMonster = undefined;
      return false;
    }
    const hunter = stateSystem.isDrink ? undefined : (noticedHunter(this.entity) ?? inTheWay);
    if (hunter) memorySystem.fleeFrom(hunter);
    else if (stateSystem.isHiding) memorySystem.beHatredOriginMonster = undefined;
    return memorySystem.beHatredOriginMonster !== undefined;
  }
}
