import * as v from "valibot";
import { id } from "./fields.ts";
import { rowsById } from "./rowsById.ts";

const row = v.strictObject({
  id,
  goodsName: v.string(),
  /** Probabilities from 0 to 1, as text. */
  chanceText_probability: v.string(),
  chanceText_alternateName: v.string(),
  chanceText_alternateProbability: v.string(),
});

/** Odds shown to players. */
export const divinationPoolControl = rowsById(row);

export type DivinationPoolControlRow = v.InferOutput<typeof row>;
