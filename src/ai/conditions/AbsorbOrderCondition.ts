import { BTDataExists } from "../../framework/tree/BTDataExists.ts";

/** Somebody has ordered its soul. */
export class AbsorbOrderCondition extends BTDataExists {
  constructor() {
    super("AbsorbOrder", "NotNull");
  }
}
