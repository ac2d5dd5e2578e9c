import * as v from "valibot";
import { count, id, pair } from "./fields.ts";
import { rowsById } from "./rowsById.ts";

const row = v.strictObject({
  id,
  /** Range of experience, without the upper limit. */
  scoreSection: pair,
  scoreSectionA: count,
  scoreSectionB: count,
  awardGoodId: id,
  awardGoodNum: count,
  awardGoodId2: id,
  awardGoodNum2: count,
});

export const playerLevel = rowsById(row);
