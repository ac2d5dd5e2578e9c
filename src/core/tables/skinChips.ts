import * as v from "valibot";
import { count, id } from "./fields.ts";
import { rowsById } from "./rowsById.ts";

const row = v.strictObject({
  id,
  /** The skin, in spite of the name. */
  roleID: id,
  /** Fragments that make the skin. */
  exchangeNum: count,
});

/** Fragments of skins. */
export const skinChips = rowsById(row);
