import * as v from "valibot";
import { count, id } from "./fields.ts";

const prize = v.strictObject({
  goodsID: id,
  goodsName: v.string(),
  goodsNum: count,
  /** Weight in the random choice. */
  power: count,
});

/** Prizes by pool id. */
export const prizePools = v.record(v.pipe(v.string(), v.digits()), v.pipe(v.array(prize), v.minLength(1)));

export type Prize = v.InferOutput<typeof prize>;
