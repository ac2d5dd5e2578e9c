import { BTDataExists } from "../../framework/tree/BTDataExists.ts";

/** Is to leave the hide point that it sits in. */
export class ExHideTargetCondition extends BTDataExists {
  constructor() {
    super("ExTargetHidePoint", "NotNull");
  }
}
