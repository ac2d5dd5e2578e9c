import * as v from "valibot";
import { id, picture, sound } from "./fields.ts";
import { rowsById } from "./rowsById.ts";

const row = v.strictObject({
  id,
  name: v.string(),
  /** 1: element orb, 2: potion, 3: relic, 4: weapon against the catcher */
  type: v.picklist([1, 2, 3, 4]),
  /** Missing for props that can't be used. */
  skillID: v.optional(id),
  icon: picture,
  /** Key in `EffectPath` of its model on the floor. Missing: "prop" and its id */
  model: v.optional(v.string()),
  /** Voice played when the prop is won. */
  peripheralSound: sound,
});

/** Items that players find in the castle. */
export const prop = rowsById(row);

export type PropRow = v.InferOutput<typeof row>;
