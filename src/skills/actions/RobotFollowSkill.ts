import type { SkillRow } from "../../core/tables/skill.ts";
import { giveBuffs } from "../../framework/records/giveBuffs.ts";
import { SkillAction } from "./SkillAction.ts";
import type { SkillUse } from "./SkillUse.ts";

/** ms before it reaches out, and after */
const PAUSE = 100;

/** The called robot clamps on to the catcher that it follows. */
export class RobotFollowSkill extends SkillAction {
  private readonly prey = this.slot("RobotFollowBoss");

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
