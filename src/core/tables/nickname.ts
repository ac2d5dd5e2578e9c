import * as v from "valibot";
import { id } from "./fields.ts";
import { rowsById } from "./rowsById.ts";

const row = v.strictObject({
  id,
  nickname: v.string(),
});

/** Names of computer players. */
export const nickname = rowsById(row);
