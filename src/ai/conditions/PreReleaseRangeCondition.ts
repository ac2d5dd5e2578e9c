import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import type { BuffRecord } from "../../framework/records/BuffRecord.ts";
import { TooCloseCondition } from "./TooCloseCondition.ts";

/** Whether the target is too close for the chosen skill. */
export class PreReleaseRangeCondition extends TooCloseCondition {
  private readonly chosen = this.slot("PreReleaseSkill");

  protected override target(): GameEntity | undefined {
    return this.entity.hatredSystem.target;
  }

  protected override skill(): BuffRecord | undefined {
    const skill = this.chosen.value;
    return skill && !this.entity.skillSystem.checkSkillType(skill) ? skill : undefined;
  }

  protected override bounds(reach: number): [number, number] {
    return [Math.min(0.4 * reach, 2), Math.min(0.75 * reach, 3)];
  }
}
