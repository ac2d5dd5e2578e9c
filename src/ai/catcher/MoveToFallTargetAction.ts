import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import type { BuffRecord } from "../../framework/records/BuffRecord.ts";
import { SkillOnFallenAction } from "./SkillOnFallenAction.ts";

/** Walks to a fallen hider to convert it into a puppet. */
export class MoveToFallTargetAction extends SkillOnFallenAction {
  private readonly fallen = this.slot("fallTarget");

  protected override target(): GameEntity | undefined {
    return this.fallen.value;
  }

  protected override drawSkill(): BuffRecord | undefined {
    return this.entity.skillSystem.getTransSkill();
  }
}
