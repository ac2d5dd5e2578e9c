import * as v from "valibot";
import { prize } from "./prize.ts";

/** Prize pools of the medicine cabinet. */
export const packagePools = v.record(v.pipe(v.string(), v.digits()), v.pipe(v.array(prize), v.minLength(1)));
