import * as v from "valibot";
import { count, id, picture } from "./fields.ts";
import { rowsById } from "./rowsById.ts";

const row = v.strictObject({
  id,
  vip_name: v.string(),
  vip_goodsID: id,
  vip_number: count,
  /** Replaces the picture of the goods. */
  alonePossessIcon: picture,
});

/** Rewards of the seven days. */
export const signIn = rowsById(row);

export type SignInRow = v.InferOutput<typeof row>;
