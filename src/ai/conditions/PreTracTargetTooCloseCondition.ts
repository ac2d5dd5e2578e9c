import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import type { BuffRecord } from "../../framework/records/BuffRecord.ts";
import { FallTargetTooCloseCondition } from "./FallTargetTooCloseCondition.ts";

/** Whether the hider to be towed is too close. */
export class PreTracTargetTooCloseCondition extends FallTargetTooCloseCondition {
  private readonly chosen = this.slot("pretracTarget");

  protected override target(): GameEntity | undefined {
    return this.chosen.value;
  }

  protected override skill(): BuffRecord | undefined {
    return this.entity.skillSystem.tractionskills[0];
  }
}
