import { View } from "../../engine/stage/View.ts";
import { defineLayout } from "../../engine/stage/defineLayout.ts";
import { headCell } from "../parts/headCell.ts";

/** A catcher's head in the column of the catcher selection. */
export const MonsterHeadIconItemUI = defineLayout("ui.item.MonsterHeadIconItemUI", View, {
  type: "View",
  compId: 2,
  props: {
    runtime: "script/item/IconListCell",
    x: 73, y: 72.5, width: 145, height: 146, anchorX: 0.5, anchorY: 0.5,
  },
  child: [headCell("headIconiii/r_2001.png", { width: 95, height: 24, centerX: -2, centerY: 0, pivotX: 48, pivotY: 12 })],
});
export type MonsterHeadIconItemUI = InstanceType<typeof MonsterHeadIconItemUI>;
