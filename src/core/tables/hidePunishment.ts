import * as v from "valibot";
import { keyValueTable } from "./keyValueTable.ts";

/** Warnings while a hider runs out of air. */
export const hidePunishment = keyValueTable({
  /** Start of each warning, as a share of the time that the air lasts. */
  hintStartTime_1: v.number(),
  hintStartTime_2: v.number(),
  hintStartTime_3: v.number(),
  /** Duration in seconds. */
  hintContinueTime_1: v.number(),
  hintContinueTime_2: v.number(),
  hintContinueTime_3: v.number(),
  hintText_1: v.string(),
  hintText_2: v.string(),
  hintText_3: v.string(),
});
