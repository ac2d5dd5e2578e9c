import { AnimationTable } from "../../framework/entity/AnimationTable.ts";
import { giveBuffs } from "../../framework/records/giveBuffs.ts";
import { OwnSkillAction } from "./OwnSkillAction.ts";
import type { SkillUse } from "./SkillUse.ts";

/** ms until the robot runs, and until its caller is free */
const WAKE = 100;
const FREE = 500;

/** Calls the little robot to the caster's feet, from wherever it is. */
export class ReleaseSkill700101 extends OwnSkillAction {
  protected override readonly calm = 15_000;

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
    await use.at(this.timeOfEffect(use.row) + WAKE);
    robot.playAni(AnimationTable.robot.run);
  }

  protected override endOfClip({ row }: SkillUse): number {
    return this.timeOfEffect(row) + FREE;
  }
}
