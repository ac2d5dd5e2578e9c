import { ConfigMgr } from "../../core/ConfigMgr.ts";
import type { GoodsRow } from "../../core/tables/goods.ts";
import type { PropRow } from "../../core/tables/prop.ts";
import { assign } from "../../engine/base/assign.ts";
import { pool } from "../../engine/base/pool.ts";

const POOL = "BackpackSlot";

/** Stack of goods in the backpack, or entry in the list of props for a match. */
export class BackpackSlot {
  /** Whether the slot has no goods and only fills the grid. */
  isEmpty = true;
  /** Whether a video gives the prop. Only set in the list of props, like `propCfg`. */
  isVideoProp = false;
  /** Id of the goods. */
  propId = 0;
  /** Index in the grid. */
  index = 0;
  /** Number of goods in this stack. */
  total = 0;
  goodsCfg: GoodsRow | undefined;
  /** Class of the goods, which selects the tab. */
  classifyId = 0;
  /** Sort key, ascending. */
  showId = 0;
  iconUrl = "";
  propCfg: PropRow | undefined;

  static create(): BackpackSlot {
    return assign(
      pool.take(POOL, () => new BackpackSlot()),
      new BackpackSlot(),
    );
  }

  recover(): void {
    pool.give(POOL, this);
  }

  /** Fills the slot with goods. */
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

  /** Key of the stack in `suiProps`; empty without goods. */
  getPropKey(): string {
    return this.isEmpty ? "" : `${this.propId}_${this.index}`;
  }
}
