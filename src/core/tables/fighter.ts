import * as v from "valibot";
import { count, id } from "./fields.ts";

/** Fields of all characters. */
export const fighter = {
  /** Pitch of voice and steps; 1 is unchanged. */
  throat: v.number(),
  id,
  name: v.string(),
  /** Initial and maximum health. */
  healthPoint: count,
  /** Damage of a normal attack. */
  attackPoint: v.number(),
  /** Subtracted from the damage of each hit. */
  defensePoint: v.number(),
  /** In metres; up to 1: blind */
  visualDistance: v.number(),
  /** Full angle in degrees. */
  visualAngle: v.number(),
  /** In metres; up to 1: deaf */
  hearDistance: v.number(),
};
