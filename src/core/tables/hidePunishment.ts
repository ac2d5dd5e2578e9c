import * as v from "valibot";
import { keyValueTable } from "./keyValueTable.ts";

/** What a hider hears and reads while the air runs out. */
export const hidePunishment = keyValueTable({
  /** Share of the time for which the air lasts. */
  hintStartTime_1: v.number(),
  hintStartTime_2: v.number(),
  hintStartTime_3: v.number(),
  /** Seconds. */
  hintContinueTime_1: v.number(),
  hintContinueTime_2: v.number(),
  hintContinueTime_3: v.number(),
  hintText_1: v.string(),
  hintText_2: v.string(),
  hintText_3: v.string(),
});
