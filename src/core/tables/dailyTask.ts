import * as v from "valibot";
import { count, id } from "./fields.ts";
import { rowsById } from "./rowsById.ts";

const counter = v.picklist([
  "dailyLogin",
  "dailyWinTimes",
  "dailyRescueTimes",
  "dailyHideTimes",
  "dailyLitStatueTimes",
  "dailyConvertPuppetTimes",
  "dailyStruggleOut",
  "dailyKnockDown",
  "dailyHideMode",
  "dailySummon",
  "dailyPerfectEndOfHideMode",
  "dailyHuntMode",
]);

const row = v.strictObject({
  id,
  typeField: counter,
  /** How far the counter must go. */
  relatedValue: count,
  title: v.string(),
  taskDesc: v.string(),
  /** Activity points. */
  dailyActivity: count,
});

export const dailyTask = rowsById(row);

export type DailyTaskRow = v.InferOutput<typeof row>;
