import { BTPrecondition } from "../../framework/tree/BTPrecondition.ts";

/** For what a character does when nothing else is left to do. @agreed */
export class AlwaysCondition extends BTPrecondition {
  override check(): boolean {
    return true;
  }
}
