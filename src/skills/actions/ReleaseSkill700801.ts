import { turnTowards } from "../../ai/walking/turnTowards.ts";
import { OwnSkillAction } from "./OwnSkillAction.ts";
import type { SkillUse } from "./SkillUse.ts";

/** A healing aura. A computer hider turns a little to whom it heals. */
export class ReleaseSkill700801 extends OwnSkillAction {
  protected override takeEffect(use: SkillUse): void {
    const { isMainRole, skillSystem } = this.entity;
    if (!isMainRole && skillSystem.skillTarget) turnTowards(this.entity, skillSystem.skillTarget.transform);
    super.takeEffect(use);
  }
}
