import { BTDataExists } from "../../framework/tree/BTDataExists.ts";

/** Whether the player is to leave the hide point. */
export class ExHideTargetCondition extends BTDataExists {
  constructor() {
    super("ExTargetHidePoint", "NotNull");
  }
}
