import * as v from "valibot";
import { count, id, pair, picture } from "./fields.ts";
import { rowsById } from "./rowsById.ts";

const row = v.strictObject({
  id,
  /** Lowest and highest score; a score on the border belongs to the lower rank. */
  scoreSection: pair,
  scoreSectionA: count,
  scoreSectionB: count,
  leveIcon: picture,
});

/** Ranks of skill with one character. */
export const mastery = rowsById(row);
