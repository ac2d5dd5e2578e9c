import { BTDataExists } from "../../framework/tree/BTDataExists.ts";

/** Whether the player has chosen a hide point. */
export class TargetHidePointCondition extends BTDataExists {
  constructor() {
    super("TargetHidePoint", "NotNull");
  }
}
