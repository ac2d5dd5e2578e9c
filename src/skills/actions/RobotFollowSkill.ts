import { stepsOf } from "../../ai/walking/stepsOf.ts";
import type { SkillRow } from "../../core/tables/skill.ts";
import { giveBuffs } from "../../framework/records/giveBuffs.ts";
import type { BTStatus } from "../../framework/tree/BTStatus.ts";
import { Slide } from "../Slide.ts";
import { SkillAction } from "./SkillAction.ts";
import type { SkillUse } from "./SkillUse.ts";

/** Pause before and after the grip, in ms. */
const PAUSE = 100;
/** Distance from which the robot can grip, in metres. */
const GRIP_DISTANCE = 1;

/** The called robot clings to the catcher that it follows. */
export class RobotFollowSkill extends SkillAction {
  private readonly prey = this.slot("RobotFollowBoss");

  override execute(): BTStatus {
    const { entity } = this;
    const offset = this.prey.value?.transform.position.sub(entity.transform.position);
    const step = -entity.getSpeed() * stepsOf(entity);
    if (offset && offset.length() > GRIP_DISTANCE) new Slide(entity, offset, step, step, 1).advance();
    return super.execute();
  }

  protected override timeOfEffect(row: SkillRow): number {
    return super.timeOfEffect(row) + PAUSE;
  }

  protected override takeEffect({ record }: SkillUse): void {
    const { entity } = this;
    const catcher = this.prey.value;
    if (!catcher || !entity.sp?.active || record.buffs.some(({ cfg }) => catcher.attrSystem.hasBuff(cfg.id))) return;
    entity.gameInfo.contain++;
    giveBuffs(record.buffs, catcher);
  }

  protected override endOfClip({ row }: SkillUse): number {
    return this.timeOfEffect(row) + PAUSE;
  }
}
