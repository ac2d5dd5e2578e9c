import { BTDataExists } from "../../framework/tree/BTDataExists.ts";
import type { BTDataKey } from "../../framework/tree/BTDataKey.ts";

/** Whether a slot of the database has a value. */
export function holds(slot: BTDataKey): BTDataExists {
  return new BTDataExists(slot, "NotNull");
}
