import * as v from "valibot";
import { goodsCount, id } from "./fields.ts";
import { rowsById } from "./rowsById.ts";

const row = v.strictObject({
  id,
  name: v.string(),
  /** Row of the table of prize pools. */
  jackpotId: id,
  /** Price of a draw. */
  expend: goodsCount,
});

/** Draws of the medicine cabinet. */
export const welfareProp = rowsById(row);
