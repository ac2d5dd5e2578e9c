import { BTNode } from "./BTNode.ts";
import { BTStatus } from "./BTStatus.ts";

/** Guards another node; as a node of its own it succeeds while its check holds. */
export abstract class BTPrecondition extends BTNode {
  abstract check(): boolean;

  override tick(): BTStatus {
    return this.check() ? BTStatus.Success : BTStatus.Fail;
  }
}
