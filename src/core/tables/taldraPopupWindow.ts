import * as v from "valibot";
import { id } from "./fields.ts";
import { rowsById } from "./rowsById.ts";

const row = v.strictObject({
  id,
  /** For 1: hiders, 2: the catcher */
  annunceWay: v.picklist([1, 2]),
  title: v.string(),
  content: v.string(),
  /** In seconds. Unused so far. */
  showTime: v.number(),
});

/** Notices during a match. */
export const taldraPopupWindow = rowsById(row);
