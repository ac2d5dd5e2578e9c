import { assign } from "../../engine/base/assign.ts";
import { createView } from "../../engine/stage/createView.ts";
import type { Node2D } from "../../engine/stage/Node2D.ts";
import { RewardItem } from "../item/RewardItem.ts";
import { placeRewardRow } from "./placeRewardRow.ts";

/** On paper: dark, and without an outline. */
const NAME = { color: "#312c21", stroke: 0, fontSize: 20 };

/** Shows side by side what the player would get. It gives nothing. */
export function showPromisedGoods(row: Node2D, goods: readonly (readonly [id: number, num: number])[]): void {
  const cells = goods.map(([id, num]) => {
    const cell = row.addChild(createView(RewardItem));
    assign(cell.name_txt, NAME);
    cell.centerY = 0;
    cell.setItem(id, num);
    // On paper its light would only be a white spot.
    cell.glowBox.visible = false;
    return cell;
  });
  placeRewardRow(cells);
}
