import * as v from "valibot";
import { pair } from "./fields.ts";
import { keyValueTable } from "./keyValueTable.ts";

/** Courage of computer hiders. */
export const deedDecision = keyValueTable({
  /** Range of the random courage. */
  specificRollSection: pair,
  /** Hiders with less courage stay hidden longer. Unused so far. */
  courage_endHiding: v.number(),
  /** Hiders with more courage don't flee. */
  courage_fleeRisk_break: v.number(),
});
