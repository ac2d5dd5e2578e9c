import * as v from "valibot";
import { count, id, pair, picture } from "./fields.ts";
import { rowsById } from "./rowsById.ts";

const row = v.strictObject({
  id,
  /** Minimum and maximum score. Scores on a border belong to the lower rank. */
  scoreSection: pair,
  scoreSectionA: count,
  scoreSectionB: count,
  leveIcon: picture,
});

/** Ranks for playing a character. */
export const mastery = rowsById(row);
