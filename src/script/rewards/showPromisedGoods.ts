import { assign } from "../../engine/base/assign.ts";
import { createView } from "../../engine/stage/createView.ts";
import type { Node2D } from "../../engine/stage/Node2D.ts";
import { RewardItem } from "../item/RewardItem.ts";
import { placeRewardRow } from "./placeRewardRow.ts";

/** Dark text on paper. */
const NAME_LABEL = { color: "#312c21", stroke: 0, fontSize: 20 };

/** Lists possible rewards without granting them. */
export function showPromisedGoods(row: Node2D, goods: readonly (readonly [id: number, num: number])[]): void {
  const cells = goods.map(([id, num]) => {
    const cell = row.addChild(createView(RewardItem));
    assign(cell.name_txt, NAME_LABEL);
    cell.centerY = 0;
    cell.setItem(id, num);
    // The glow would be a white spot on paper.
    cell.glowBox.visible = false;
    return cell;
  });
  placeRewardRow(cells);
}
