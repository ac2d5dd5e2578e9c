import * as v from "valibot";
import { id } from "./fields.ts";
import { rowsById } from "./rowsById.ts";

const row = v.strictObject({
  id,
  content: v.string(),
});

/** Announcements shown in a match. */
export const annunCiation = rowsById(row);
