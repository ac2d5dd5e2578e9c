import * as v from "valibot";
import { goodsCount } from "./fields.ts";
import { keyValueTable } from "./keyValueTable.ts";

const reward = v.array(goodsCount);

/** Thanks for a bookmark, for a shortcut, and for telling friends with or without a video. */
export const business_global = keyValueTable({
  addCollectAward: reward,
  addDesktopAward: reward,
  shareAward: reward,
  /** Nothing reads it yet. */
  noADshareAward: reward,
});
