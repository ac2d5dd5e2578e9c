import { ReportedAction } from "../../core/ReportedAction.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import type { Buff } from "../../framework/records/Buff.ts";
import { giveBuffs } from "../../framework/records/giveBuffs.ts";
import { SkillAction } from "./SkillAction.ts";
import type { SkillUse } from "./SkillUse.ts";

/** A hider's own skill. By default its user gets the buffs of the row, unless it still has one of them. */
export class OwnSkillAction extends SkillAction {
  protected override readonly chosen = this.slot("roleSelfSkill");
  protected override readonly unstoppable = true;

  protected override begin(use: SkillUse): void {
    this.report(ReportedAction.skill);
    this.playAttackSound(use);
    this.entity.resetAni();
  }

  protected override swing(use: SkillUse): void {
    super.swing(use);
    this.showReleaseEffect(use);
    this.entity.skillSystem.setSelfSkillCdByKey(use.row.cdTime, use.row.id);
  }

  protected override takeEffect({ record }: SkillUse): void {
    this.giveOnce(record.selfBuffCfgs, [this.entity]);
  }

  protected override finish({ row }: SkillUse): void {
    if (row.calmTime) this.entity.skillSystem.setSelfScape(row.calmTime);
  }

  /** Gives buffs to all characters that have none of them. Returns how many got them. */
  protected giveOnce(buffs: readonly Buff[], entities: readonly GameEntity[]): number {
    const targets = entities.filter(({ attrSystem }) => !buffs.some(({ cfg }) => attrSystem.hasBuff(cfg.id)));
    for (const entity of targets) giveBuffs(buffs, entity);
    return targets.length;
  }
}
