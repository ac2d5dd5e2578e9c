import * as v from "valibot";
import { id } from "./fields.ts";
import { rowsById } from "./rowsById.ts";

const value = v.union([v.number(), v.array(v.number())]);

const row = v.strictObject({
  id,
  /** Description for designers. */
  desc: v.string(),
  /** 103: damage. 0: only a cry */
  effectSlaveType: id,
  /** 1: absolute. 2: multiplied by the attacker's attack, or by the drinker's maximum health */
  effectValueType: v.picklist([1, 2]),
  effectValue1: value,
  effectValue2: value,
  /** 1: the victim shows a hit reaction */
  harmDefenseIntervention: v.picklist([0, 1]),
});

/** Values of skills, buffs and projectiles. */
export const effect = rowsById(row);

export type EffectRow = v.InferOutput<typeof row>;
