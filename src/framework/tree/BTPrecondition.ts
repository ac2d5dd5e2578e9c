import { BTNode } from "./BTNode.ts";
import { BTStatus } from "./BTStatus.ts";

/** Condition for another node. As a child of its own it succeeds or fails with its check. */
export abstract class BTPrecondition extends BTNode {
  abstract check(): boolean;

  override tick(): BTStatus {
    return this.check() ? BTStatus.Success : BTStatus.Fail;
  }
}
