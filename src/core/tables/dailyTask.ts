import * as v from "valibot";
import { dailyCounters } from "./dailyCounters.ts";
import { count, id } from "./fields.ts";
import { rowsById } from "./rowsById.ts";

const row = v.strictObject({
  id,
  typeField: v.picklist(dailyCounters),
  /** Goal of the counter. */
  relatedValue: count,
  title: v.string(),
  taskDesc: v.string(),
  /** Activity points. */
  dailyActivity: count,
});

export const dailyTask = rowsById(row);

export type DailyTaskRow = v.InferOutput<typeof row>;
