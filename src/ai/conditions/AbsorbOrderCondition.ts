import { BTDataExists } from "../../framework/tree/BTDataExists.ts";

/** Whether a circle takes the soul of a called creature. */
export class AbsorbOrderCondition extends BTDataExists {
  constructor() {
    super("AbsorbOrder", "NotNull");
  }
}
