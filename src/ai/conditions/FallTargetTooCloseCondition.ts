import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import type { BuffRecord } from "../../framework/records/BuffRecord.ts";
import { TooCloseCondition } from "./TooCloseCondition.ts";

/** Whether the fallen hider is too close to be converted. */
export class FallTargetTooCloseCondition extends TooCloseCondition {
  private readonly fallen = this.slot("fallTarget");

  protected override target(): GameEntity | undefined {
    return this.fallen.value;
  }

  protected override skill(): BuffRecord | undefined {
    return this.entity.skillSystem.transskills[0];
  }

  protected override bounds(reach: number): [number, number] {
    return [Math.min(0.4 * reach, 0.8), Math.min(0.75 * reach, 3)];
  }
}
