import { BTPrecondition } from "../../framework/tree/BTPrecondition.ts";

/** Always true. @agreed */
export class AlwaysCondition extends BTPrecondition {
  override check(): boolean {
    return true;
  }
}
