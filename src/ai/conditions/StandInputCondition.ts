import { PatternType } from "../../framework/match/PatternType.ts";
import { SelfConditionNode } from "../SelfConditionNode.ts";

/** Whether the player has released the stick. */
export class StandInputCondition extends SelfConditionNode {
  private readonly input = this.slot("KeyBoradInput");

  override check(): boolean {
    const { gameMgr, player } = this.match;
    return this.input.value?.rockerPer === 0 && (player.isstand || !gameMgr.isPattern(PatternType.Guide));
  }
}
