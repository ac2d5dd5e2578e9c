import { BTDataExists } from "../../framework/tree/BTDataExists.ts";

/** The player has chosen a hide point. */
export class TargetHidePointCondition extends BTDataExists {
  constructor() {
    super("TargetHidePoint", "NotNull");
  }
}
