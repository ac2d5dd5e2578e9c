import { BuffId } from "../../framework/records/BuffId.ts";
import { OwnSkillAction } from "./OwnSkillAction.ts";
import type { SkillUse } from "./SkillUse.ts";

/** A shield, which closes wounds too. */
export class ReleaseSkill700301 extends OwnSkillAction {
  protected override readonly calm = 15_000;

  protected override takeEffect(use: SkillUse): void {
    if (!this.giveOnce(use.record.selfBuffCfgs, [this.entity])) return;
    for (const wound of [BuffId.Cut, BuffId.Bleeding]) this.entity.attrSystem.removeBuffById(wound);
  }
}
