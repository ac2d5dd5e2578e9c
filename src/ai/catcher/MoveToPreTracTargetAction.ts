import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import type { BuffRecord } from "../../framework/records/BuffRecord.ts";
import { BTStatus } from "../../framework/tree/BTStatus.ts";
import { SkillOnFallenAction } from "./SkillOnFallenAction.ts";

/** Walks to the hider that it has chosen to tow, and grabs it. */
export class MoveToPreTracTargetAction extends SkillOnFallenAction {
  private readonly chosen = this.slot("pretracTarget");

  override execute(): BTStatus {
    const status = super.execute();
    if (status === BTStatus.Success) this.chosen.value = undefined;
    return status;
  }

  protected override target(): GameEntity | undefined {
    return this.chosen.value;
  }

  protected override drawSkill(): BuffRecord | undefined {
    return this.entity.skillSystem.getTractionSkill();
  }
}
