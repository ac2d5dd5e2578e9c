import * as v from "valibot";
import { id, pair, picture } from "./fields.ts";
import { rowsById } from "./rowsById.ts";

const row = v.strictObject({
  id,
  starSignName: v.string(),
  /** Month, day; both included. */
  starStartDate: pair,
  starEndDate: pair,
  /** Fragment that the sign gives. */
  goodId: id,
  calendarIcon: picture,
  imprintIcon: picture,
  roleBrand: picture,
});

/** Star signs. */
export const divinationRoleDebris = rowsById(row);

export type DivinationRoleDebrisRow = v.InferOutput<typeof row>;
