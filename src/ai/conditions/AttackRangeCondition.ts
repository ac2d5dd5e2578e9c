import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import type { BuffRecord } from "../../framework/records/BuffRecord.ts";
import { TooCloseCondition } from "./TooCloseCondition.ts";

/** Whether the target is too close for a normal attack. */
export class AttackRangeCondition extends TooCloseCondition {
  protected override target(): GameEntity | undefined {
    return this.entity.hatredSystem.target;
  }

  protected override skill(): BuffRecord | undefined {
    return this.entity.skillSystem.skills[0];
  }

  protected override bounds(reach: number): [number, number] {
    return [0.3 * reach, 0.75 * reach];
  }
}
