import * as v from "valibot";
import { count, id, pair } from "./fields.ts";
import { rowsById } from "./rowsById.ts";

const row = v.strictObject({
  id,
  /** Minimum and maximum score, inclusive. */
  scoreSection: pair,
  /** Unused so far. */
  gradeIcon: v.picklist(["D", "C", "B", "A", "S", "SS"]),
  deturMastery: count,
  deturCoins: count,
  /** 0: none */
  extraRewardId: id,
  extraRewardNum: count,
});

/** Grades by score: 1xx for hiders, 2xx for the catcher. */
export const accountGrade = rowsById(row);

export type AccountGradeRow = v.InferOutput<typeof row>;
