import * as v from "valibot";
import { id } from "./fields.ts";
import { rowsById } from "./rowsById.ts";

const value = v.union([v.number(), v.array(v.number())]);

const row = v.strictObject({
  id,
  /** What it is about, for the reader. */
  desc: v.string(),
  /** 103: damage. 0: only a cry. */
  effectSlaveType: id,
  /** 1: the value as it is. 2: times the attack of who strikes, or times the full health of who drinks. */
  effectValueType: v.picklist([1, 2]),
  effectValue1: value,
  effectValue2: value,
  /** 1: who is hit reels. */
  harmDefenseIntervention: v.picklist([0, 1]),
});

/** Numbers behind skills, buffs and bullets. */
export const effect = rowsById(row);

export type EffectRow = v.InferOutput<typeof row>;
