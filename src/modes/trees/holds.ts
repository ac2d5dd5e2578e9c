import { BTDataExists } from "../../framework/tree/BTDataExists.ts";
import type { BTDataKey } from "../../framework/tree/BTDataKey.ts";

/** The slot isn't empty. */
export function holds(slot: BTDataKey): BTDataExists {
  return new BTDataExists(slot, "NotNull");
}
