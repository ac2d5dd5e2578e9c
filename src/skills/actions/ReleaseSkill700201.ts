import { OwnSkillAction } from "./OwnSkillAction.ts";
import type { SkillUse } from "./SkillUse.ts";

/** Who stands still isn't seen. A computer hider does so for as long as it feels safe. */
export class ReleaseSkill700201 extends OwnSkillAction {
  protected override readonly calm = 15_000;

  protected override finish(use: SkillUse): void {
    // Who is struck meanwhile has been found.
    if (this.entity.skillSystem.lastBeAttkSkill) return;
    super.finish(use);
    this.entity.skillSystem.setCangni(this.calm);
  }
}
