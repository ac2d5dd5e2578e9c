import * as v from "valibot";
import { id, pair } from "./fields.ts";
import { rowsById } from "./rowsById.ts";

const row = v.strictObject({
  id,
  /** Seconds between two presses: shortest, longest. */
  pressDownTimeInterval: pair,
  /** Chance of a perfect press while the machine is below 250, 500, 750, and from there on. */
  optimumOdds_crashRate1: v.number(),
  optimumOdds_crashRate2: v.number(),
  optimumOdds_crashRate3: v.number(),
  optimumOdds_crashRate4: v.number(),
});

/** How well computer hiders work the crystal machines, by level. */
export const ai_decrypt = rowsById(row);
