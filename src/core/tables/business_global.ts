import * as v from "valibot";
import { goodsCount } from "./fields.ts";
import { keyValueTable } from "./keyValueTable.ts";

const reward = v.array(goodsCount);

/** Rewards for a bookmark, a shortcut, and sharing with or without a video. */
export const business_global = keyValueTable({
  addCollectAward: reward,
  addDesktopAward: reward,
  shareAward: reward,
  /** Unused so far. */
  noADshareAward: reward,
});
