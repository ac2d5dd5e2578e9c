import { chance } from "../../core/common/chance.ts";
import { EntityType } from "../../framework/entity/EntityType.ts";
import type { BuffRecord } from "../../framework/records/BuffRecord.ts";
import { SkillKind } from "../../systems/SkillKind.ts";
import { HatredTargetValidCondition } from "./HatredTargetValidCondition.ts";

/** Hunts somebody, and has chosen what to strike with. */
export class ChooseSkillCondition extends HatredTargetValidCondition {
  private readonly chosen = this.slot("PreReleaseSkill");

  override check(): boolean {
    if (!super.check()) return false;
    this.chosen.value ??= this.choose();
    return this.chosen.value !== undefined;
  }

  /** The first one is ready as special skills are: creatures, who have none, strike without a pause. */
  private choose(): BuffRecord | undefined {
    const { skillSystem, roleData } = this.entity;
    const skills = [skillSystem.getGiftSkill(), skillSystem.getAttkSkill()].filter((skill) => skill !== undefined);
    const ready = skills.filter((_, i) => skillSystem.canPlaySkill(i === 0 ? SkillKind.Gift : SkillKind.Attack));
    if (roleData.type !== EntityType.Boss) return ready[0];
    let sum = 0;
    const weights = ready.map(({ skillCfg }) => (sum += skillCfg!.usePriorityDefineWeight));
    return sum > 0 ? ready[chance.weightedPicks(weights, 1)[0]] : undefined;
  }
}
