import * as v from "valibot";
import { id } from "./fields.ts";
import { rowsById } from "./rowsById.ts";

const row = v.strictObject({
  id,
  goodsName: v.string(),
  /** Shares of 1, as texts. */
  chanceText_probability: v.string(),
  chanceText_alternateName: v.string(),
  chanceText_alternateProbability: v.string(),
});

/** Odds that players can read. */
export const divinationPoolControl = rowsById(row);

export type DivinationPoolControlRow = v.InferOutput<typeof row>;
