import * as v from "valibot";
import { count, id } from "./fields.ts";
import { rowsById } from "./rowsById.ts";

const row = v.strictObject({
  id,
  /** Activity points that unlock the reward. */
  needActivation: count,
  goodsName: v.string(),
  goodsID: id,
  goodsNum: count,
});

export const dailyTaskReward = rowsById(row);
