import * as v from "valibot";
import { prize } from "./prize.ts";

/** Prize pools of the divination. Goods 105 stands for fragments of the current sign's skin. */
export const divinationPool = v.record(v.pipe(v.string(), v.digits()), v.pipe(v.array(prize), v.minLength(1)));
