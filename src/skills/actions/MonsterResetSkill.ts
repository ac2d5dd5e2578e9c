import { ReportedAction } from "../../core/ReportedAction.ts";
import { SkillAction } from "./SkillAction.ts";
import type { SkillUse } from "./SkillUse.ts";

/** The dash: its user runs faster, and every catcher drops what it was about. */
export class MonsterResetSkill extends SkillAction {
  protected override begin(use: SkillUse): void {
    this.report(ReportedAction.skill);
    this.playAttackSound(use);
  }

  protected override swing(use: SkillUse): void {
    super.swing(use);
    this.showReleaseEffect(use);
  }

  protected override takeEffect({ record }: SkillUse): void {
    record.isEffect = true;
    this.entity.skillSystem.beAttack(record.clone());
    for (const { bttree } of this.match.gameMgr.monsterCampEntities) {
      bttree?.database.getDataByName("AbsortTarget")?.bttree?.reset();
      bttree?.reset();
    }
  }
}
