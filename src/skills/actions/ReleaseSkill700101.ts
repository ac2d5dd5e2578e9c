import { AnimationTable } from "../../framework/entity/AnimationTable.ts";
import { giveBuffs } from "../../framework/records/giveBuffs.ts";
import { OwnSkillAction } from "./OwnSkillAction.ts";
import type { SkillUse } from "./SkillUse.ts";

/** Time from the call until the robot runs, in ms. */
const ROBOT_START_TIME = 100;

/** Smart helper: calls the robot to the user's feet. */
export class ReleaseSkill700101 extends OwnSkillAction {
  protected override async takeEffect(use: SkillUse): Promise<void> {
    const [robot] = this.match.gameMgr.CallRobotCampEntities;
    if (!robot?.sp) return;
    const { position, rotationEuler } = this.entity.transform;
    robot.sp.transform.position = position;
    robot.sp.transform.rotationEuler = { x: rotationEuler.x, y: rotationEuler.y - 180, z: rotationEuler.z };
    robot.sp.active = true;
    robot.stateSystem.isDead = false;
    robot.inScene = robot.checkOb = true;
    robot.setPause(false);
    robot.bttree?.database.setData("RobotFollowBoss", null);
    robot.bttree?.database.setData("SelSkill", null);
    robot.bttree?.reset();
    giveBuffs(use.record.selfBuffCfgs, this.entity);
    await use.at(this.timeOfEffect(use.row) + ROBOT_START_TIME);
    robot.playAni(AnimationTable.robot.run);
  }
}
