import * as v from "valibot";
import { id, ids } from "./fields.ts";

const row = v.strictObject({
  id: v.strictTuple([id]),
  desc: v.string(),
  /** Types that a bearer may carry already: those that keep the new buff away, */
  highPriority: ids,
  /** those that it drives out, */
  lowPriority: ids,
  /** those that it replaces in silence, */
  replace: ids,
  /** and those that start over in its place. */
  superposition: ids,
});

/** What happens when buffs meet, by the type of the new one. */
export const effectControl = v.record(v.pipe(v.string(), v.digits()), row);

export type EffectControlRow = v.InferOutput<typeof row>;
