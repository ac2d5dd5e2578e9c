import * as v from "valibot";
import { count, goodsCount, id, ids, picture } from "./fields.ts";
import { rowsById } from "./rowsById.ts";

const row = v.strictObject({
  id,
  goodsName: v.string(),
  /** Name in code, such as "diamond". */
  goodsLogicName: v.string(),
  /** See `GoodsType`. */
  goodType: id,
  /** From 1 (common) to 5 (legendary) */
  quality: v.pipe(v.number(), v.integer(), v.minValue(1), v.maxValue(5)),
  peripheryIcon: picture,
  goodsDescription: v.string(),

  /** Prices in coins and crystals; 0: not for sale */
  coinPrice: count,
  diamondPrice: count,
  /** Replacement for goods that the player owns already. */
  repeatGainDecomposeToId: ids,
  ifSell: v.boolean(),
  /** Goods received for selling one. */
  recycleGain: v.array(goodsCount),

  /** Page of the backpack; 0: not shown */
  backpackSort: id,
  orderInBackpack: v.number(),
  upperStackingLimit: count,
  /** The first one is the screen opened from the backpack. */
  jumpToUI: v.array(v.string()),
  /** 1: limited */
  ifLimit: v.picklist([0, 1]),
  /** Ways to obtain it: text, picture and screen in equal order. */
  gainWayText: v.array(v.string()),
  gainWaySignImg: v.array(picture),
  gainPathway: v.array(v.string()),
  /** Trial cards for a skin. */
  probationCardId: ids,
});

export const goods = rowsById(row);

export type GoodsRow = v.InferOutput<typeof row>;
