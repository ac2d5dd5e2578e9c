import * as v from "valibot";
import { goodsCount, id } from "./fields.ts";
import { rowsById } from "./rowsById.ts";

const row = v.strictObject({
  id,
  name: v.string(),
  /** Key in the table `packagePools`. */
  jackpotId: id,
  /** Price of a draw. */
  expend: goodsCount,
});

/** Draws from the medicine cabinet. */
export const welfareProp = rowsById(row);
