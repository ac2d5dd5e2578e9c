import { ReportedAction } from "../../core/ReportedAction.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import type { Buff } from "../../framework/records/Buff.ts";
import { giveBuffs } from "../../framework/records/giveBuffs.ts";
import { SkillAction } from "./SkillAction.ts";
import type { SkillUse } from "./SkillUse.ts";

/** What only this hider can do. As it stands, its user gets the buffs of the row, unless it still has one of them. */
export class OwnSkillAction extends SkillAction {
  protected override readonly chosen = this.slot("roleSelfSkill");
  protected override readonly unstoppable = true;
  /** ms for which its user doesn't mind afterwards who hunts it */
  protected readonly calm: number = 0;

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

  protected override finish(_use: SkillUse): void {
    if (this.calm) this.entity.skillSystem.setSelfScape(this.calm);
  }

  /** Passes over who still has one of these buffs. Answers how many got them. */
  protected giveOnce(buffs: readonly Buff[], entities: readonly GameEntity[]): number {
    const without = entities.filter(({ attrSystem }) => !buffs.some(({ cfg }) => attrSystem.hasBuff(cfg.id)));
    for (const entity of without) giveBuffs(buffs, entity);
    return without.length;
  }
}
