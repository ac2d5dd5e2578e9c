import * as v from "valibot";
import { id, ids } from "./fields.ts";
import { rowsById } from "./rowsById.ts";

const row = v.strictObject({
  id,
  /** Seconds. */
  timingTry: v.number(),
  /** The skins that the card lends. */
  value: ids,
});

/** Trial cards. */
export const probation = rowsById(row);
