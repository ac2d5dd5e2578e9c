import * as v from "valibot";
import { id, pair } from "./fields.ts";
import { rowsById } from "./rowsById.ts";

const row = v.strictObject({
  id,
  /** Minimum and maximum time between two presses, in seconds. */
  pressDownTimeInterval: pair,
  /** Probability of a perfect press while the machine is below 250, 500, 750, and above. */
  optimumOdds_crashRate1: v.number(),
  optimumOdds_crashRate2: v.number(),
  optimumOdds_crashRate3: v.number(),
  optimumOdds_crashRate4: v.number(),
});

/** Skill of computer hiders at machines, by level. */
export const ai_decrypt = rowsById(row);
