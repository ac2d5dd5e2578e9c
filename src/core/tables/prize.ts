import * as v from "valibot";
import { count, id } from "./fields.ts";

/** A prize in a pool. */
export const prize = v.strictObject({
  goodsID: id,
  goodsName: v.string(),
  goodsNum: count,
  /** Weight in the draw. */
  power: count,
});

export type Prize = v.InferOutput<typeof prize>;
