import * as v from "valibot";
import { id, ids } from "./fields.ts";

const row = v.strictObject({
  id: v.strictTuple([id]),
  desc: v.string(),
  /** Types of carried buffs that block the new one. */
  highPriority: ids,
  /** Types that the new one removes, with a notice. */
  lowPriority: ids,
  /** Types that it replaces silently. */
  replace: ids,
  /** Types that restart instead of adding the new one. */
  superposition: ids,
});

/** Interaction of buffs, by the type of the new one. */
export const effectControl = v.record(v.pipe(v.string(), v.digits()), row);

export type EffectControlRow = v.InferOutput<typeof row>;
