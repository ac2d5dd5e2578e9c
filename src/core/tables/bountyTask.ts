import * as v from "valibot";
import { count, id } from "./fields.ts";
import { rowsById } from "./rowsById.ts";
import { videoCounters } from "./videoCounters.ts";

const row = v.strictObject({
  /** As in saved data: numbers up to 10, strings from "11". */
  id: v.union([id, v.string()]),
  typeField: v.picklist(videoCounters),
  relatedValue: count,
  title: v.string(),
  taskDesc: v.string(),
  rewardId: id,
  rewardNum: count,
  gainPathway: v.string(),
});

export const bountyTask = rowsById(row);

export type BountyTaskRow = v.InferOutput<typeof row>;
