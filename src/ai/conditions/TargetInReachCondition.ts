import { SelfConditionNode } from "../SelfConditionNode.ts";

/** Distance at which a robot can grab its catcher, in metres. */
const GRAB_DISTANCE = 2;

/** Whether a called robot can grab its catcher. */
export class TargetInReachCondition extends SelfConditionNode {
  private readonly catcher = this.slot("RobotFollowBoss");
  private readonly skill = this.slot("SelSkill");

  override check(): boolean {
    const catcher = this.catcher.value;
    if (!catcher || catcher.stateSystem.beTraction || this.entity.stateSystem.isDead || this.skill.value) return false;
    return catcher.transform.position.distanceTo(this.entity.transform.position) <= GRAB_DISTANCE;
  }
}
