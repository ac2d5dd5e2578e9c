import * as v from "valibot";
import { count, id } from "./fields.ts";

/** Fields of everybody who takes part in a match. */
export const fighter = {
  /** How high its voice and steps are; 1: as they were recorded. */
  throat: v.number(),
  id,
  name: v.string(),
  /** Health at the start, and the most there can be. */
  healthPoint: count,
  /** Health that a normal attack takes. */
  attackPoint: v.number(),
  /** Taken off each hit. */
  defensePoint: v.number(),
  /** Metres. 1 or less: can't see at all. */
  visualDistance: v.number(),
  /** Width of the whole field of view, in degrees. */
  visualAngle: v.number(),
  /** Metres. 1 or less: deaf. */
  hearDistance: v.number(),
};
