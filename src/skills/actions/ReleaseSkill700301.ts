import { OwnSkillAction } from "./OwnSkillAction.ts";
import type { SkillUse } from "./SkillUse.ts";

/** Left by the cuts of a catcher. */
const WOUNDS = [20102, 20103];

/** A shield, which closes wounds too. */
export class ReleaseSkill700301 extends OwnSkillAction {
  protected override readonly calm = 15_000;

  protected override takeEffect(use: SkillUse): void {
    if (!this.giveOnce(use.record.selfBuffCfgs, [this.entity])) return;
    for (const wound of WOUNDS) this.entity.attrSystem.removeBuffById(wound);
  }
}
