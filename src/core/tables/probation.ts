import * as v from "valibot";
import { id, ids } from "./fields.ts";
import { rowsById } from "./rowsById.ts";

const row = v.strictObject({
  id,
  /** In seconds. */
  timingTry: v.number(),
  /** Skins that the card lends. */
  value: ids,
});

/** Trial cards. */
export const probation = rowsById(row);
