import * as v from "valibot";
import { id } from "./fields.ts";
import { rowsById } from "./rowsById.ts";

const common = {
  id,
  /** Description shown below the results. */
  desc: v.string(),
  /** 0: no limit */
  scoreTopLimit: v.number(),
  weightMultiplier: v.number(),
};

const row = v.variant("countType", [
  v.strictObject({
    ...common,
    /** 1: finds the value in the first list and scores the entry of the second list. */
    countType: v.literal(1),
    coefficient_1: v.array(v.number()),
    coefficient_2: v.array(v.number()),
  }),
  v.strictObject({
    ...common,
    /** 2: c1 x + c2 (c3 x + c4)^c5 + c6. 3: c1 if x is at least 1, else c2. */
    countType: v.picklist([2, 3]),
    coefficient_1: v.number(),
    coefficient_2: v.number(),
    coefficient_3: v.number(),
    coefficient_4: v.number(),
    coefficient_5: v.number(),
    coefficient_6: v.number(),
  }),
]);

/** Scores for a match: 1xx for hiders, 2xx for the catcher. */
export const accountScore = rowsById(row);

export type AccountScoreRow = v.InferOutput<typeof row>;
