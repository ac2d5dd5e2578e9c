import * as v from "valibot";
import { count, id } from "./fields.ts";
import { rowsById } from "./rowsById.ts";

const row = v.strictObject({
  id,
  /** Crystals paid in this phase. */
  bountyReceiveQuota: count,
});

export const bountyTaskReceivePhase = rowsById(row);

export type BountyTaskReceivePhaseRow = v.InferOutput<typeof row>;
