import * as v from "valibot";
import { id } from "./fields.ts";
import { rowsById } from "./rowsById.ts";

const row = v.strictObject({
  id,
  /** Whom it tells something: 1 hiders, 2 the catcher. */
  annunceWay: v.picklist([1, 2]),
  title: v.string(),
  content: v.string(),
  /** Seconds. Nothing reads it yet. */
  showTime: v.number(),
});

/** Notices in a match. */
export const taldraPopupWindow = rowsById(row);
