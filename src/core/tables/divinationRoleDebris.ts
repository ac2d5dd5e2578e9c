import * as v from "valibot";
import { id, pair, picture } from "./fields.ts";
import { rowsById } from "./rowsById.ts";

const row = v.strictObject({
  id,
  starSignName: v.string(),
  /** Month and day, inclusive. */
  starStartDate: pair,
  starEndDate: pair,
  /** Fragment for this sign. */
  goodId: id,
  calendarIcon: picture,
  imprintIcon: picture,
  roleBrand: picture,
});

/** Star signs. */
export const divinationRoleDebris = rowsById(row);

export type DivinationRoleDebrisRow = v.InferOutput<typeof row>;
