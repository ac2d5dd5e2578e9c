import { chance } from "../../core/common/chance.ts";
import { thresholdsOf } from "../../core/common/thresholdsOf.ts";
import { EntityType } from "../../framework/entity/EntityType.ts";
import type { BuffRecord } from "../../framework/records/BuffRecord.ts";
import { SkillKind } from "../../systems/SkillKind.ts";
import { HatredTargetValidCondition } from "./HatredTargetValidCondition.ts";

/** Whether it has prey, and has chosen a skill for it. */
export class ChooseSkillCondition extends HatredTargetValidCondition {
  private readonly chosen = this.slot("PreReleaseSkill");

  override check(): boolean {
    if (!super.check()) return false;
    this.chosen.value ??= this.choose();
    return this.chosen.value !== undefined;
  }

  /** Of the ready skills, catchers choose one by its weight. Creatures only have one, which needs no cooldown. */
  private choose(): BuffRecord | undefined {
    const { skillSystem, roleData } = this.entity;
    const skills = [skillSystem.getGiftSkill(), skillSystem.getAttkSkill()].filter((skill) => skill !== undefined);
    const ready = skills.filter((_, i) => skillSystem.canPlaySkill(i === 0 ? SkillKind.Gift : SkillKind.Attack));
    if (roleData.type !== EntityType.Boss) return ready[0];
    const thresholds = thresholdsOf(ready.map(({ skillCfg }) => skillCfg!.usePriorityDefineWeight));
    return thresholds.at(-1) ? ready[chance.weightedPicks(thresholds, 1)[0]] : undefined;
  }
}
