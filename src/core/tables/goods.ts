import * as v from "valibot";
import { count, goodsCount, id, ids, picture } from "./fields.ts";
import { rowsById } from "./rowsById.ts";

const row = v.strictObject({
  id,
  goodsName: v.string(),
  /** Name in the code of the game's own counters, such as "diamond". */
  goodsLogicName: v.string(),
  /** See `GoodsType`. */
  goodType: id,
  /** 1 plain to 5 legendary. */
  quality: v.pipe(v.number(), v.integer(), v.minValue(1), v.maxValue(5)),
  peripheryIcon: picture,
  goodsDescription: v.string(),

  /** Price in coins and in crystals; 0: not for sale in them. */
  coinPrice: count,
  diamondPrice: count,
  /** What a player gets for a second one of a kind that can be owned once. */
  repeatGainDecomposeToId: ids,
  ifSell: v.boolean(),
  /** What the backpack pays for one. */
  recycleGain: v.array(goodsCount),

  /** Page of the backpack; 0: isn't shown there. */
  backpackSort: id,
  orderInBackpack: v.number(),
  upperStackingLimit: count,
  /** The first one is the screen that the backpack's button opens. */
  jumpToUI: v.array(v.string()),
  /** 1: limited. */
  ifLimit: v.picklist([0, 1]),
  /** Ways to get it: text, picture and screen, in the same order. */
  gainWayText: v.array(v.string()),
  gainWaySignImg: v.array(picture),
  gainPathway: v.array(v.string()),
  /** Trial cards of a skin. */
  probationCardId: ids,
});

export const goods = rowsById(row);

export type GoodsRow = v.InferOutput<typeof row>;
