import { ConfigMgr } from "../../core/ConfigMgr.ts";
import type { GoodsRow } from "../../core/tables/goods.ts";
import type { PropRow } from "../../core/tables/prop.ts";
import { assign } from "../../engine/base/assign.ts";
import { pool } from "../../engine/base/pool.ts";

const POOL = "BackpackSlot";

/** One stack of goods: a place in the backpack, or an entry of the props that can be carried into a match. */
export class BackpackSlot {
  /** Without goods: it only fills the grid. */
  isEmpty = true;
  /** Gained by a video. Set by the list of props alone, like `propCfg`. */
  isVideoProp = false;
  /** Id of the goods. */
  propId = 0;
  /** Its place in the grid. */
  index = 0;
  /** How many lie in this stack. */
  total = 0;
  goodsCfg: GoodsRow | undefined;
  /** The page of the backpack that these goods belong to. */
  classifyId = 0;
  /** Goods with lower ones come first. */
  showId = 0;
  iconUrl = "";
  propCfg: PropRow | undefined;

  static create(): BackpackSlot {
    return assign(pool.take(POOL, () => new BackpackSlot()), new BackpackSlot());
  }

  recover(): void {
    pool.give(POOL, this);
  }

  /** Shows these goods. */
  fill(goods: GoodsRow, total: number, index: number): BackpackSlot {
    return assign<BackpackSlot>(this, {
      isEmpty: false,
      propId: goods.id,
      index,
      total,
      goodsCfg: goods,
      classifyId: goods.backpackSort,
      showId: goods.orderInBackpack,
      iconUrl: ConfigMgr.instance.getGoodsImageUrlById(goods.id),
    });
  }

  /** Names the stack among those carried into a match; empty for a place without goods. */
  getPropKey(): string {
    return this.isEmpty ? "" : `${this.propId}_${this.index}`;
  }
}
