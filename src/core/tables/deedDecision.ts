import * as v from "valibot";
import { pair } from "./fields.ts";
import { keyValueTable } from "./keyValueTable.ts";

/** Courage of computer hiders. */
export const deedDecision = keyValueTable({
  /** Courage is drawn between these. */
  specificRollSection: pair,
  /** Below: stays hidden for longer. Nothing reads it yet. */
  courage_endHiding: v.number(),
  /** Above: doesn't flee. */
  courage_fleeRisk_break: v.number(),
});
