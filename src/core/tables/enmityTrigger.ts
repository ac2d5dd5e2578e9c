import * as v from "valibot";
import { id, ms } from "./fields.ts";
import { rowsById } from "./rowsById.ts";

const row = v.strictObject({
  id,
  enmityMax: v.number(),
  /** Time in which hatred fades, in ms. */
  attenuationTime: ms,
  coeffi_1: v.number(),
  coeffi_2: v.number(),
  coeffi_3: v.number(),
  coeffi_4: v.number(),
  coeffi_5: v.number(),
});

/** Hatred by source: 101 sight, 102 hearing, 201 its own prey, 301 work at a machine; 901 reduces all. */
export const enmityTrigger = rowsById(row);

export type EnmityTriggerRow = v.InferOutput<typeof row>;
