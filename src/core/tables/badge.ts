import * as v from "valibot";
import { id, ids, picture } from "./fields.ts";
import { rowsById } from "./rowsById.ts";

const row = v.strictObject({
  id,
  badgeIcon: picture,
  badgeText: v.string(),
  /** For 1: both sides, 2: hiders, 3: the catcher */
  object: v.picklist([1, 2, 3]),
  /** Amount for a badge, or a list of the props and skills that count. */
  param_1: v.nullable(v.union([v.number(), ids])),
});

export const badge = rowsById(row);
