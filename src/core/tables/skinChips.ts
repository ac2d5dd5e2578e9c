import * as v from "valibot";
import { count, id } from "./fields.ts";
import { rowsById } from "./rowsById.ts";

const row = v.strictObject({
  id,
  /** Id of the skin. */
  roleID: id,
  /** Number of fragments for the skin. */
  exchangeNum: count,
});

/** Fragments of skins. */
export const skinChips = rowsById(row);
