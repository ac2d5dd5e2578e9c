import { SelfConditionNode } from "../SelfConditionNode.ts";

/** Metres: a robot stops that far from its catcher. */
const REACH = 2;

/** A called robot can seize its catcher. */
export class TargetInReachCondition extends SelfConditionNode {
  private readonly catcher = this.slot("RobotFollowBoss");
  private readonly skill = this.slot("SelSkill");

  override check(): boolean {
    const catcher = this.catcher.value;
    if (!catcher || catcher.stateSystem.beTraction || this.entity.stateSystem.isDead || this.skill.value) return false;
    return catcher.transform.position.distanceTo(this.entity.transform.position) <= REACH;
  }
}
