/*
 * Wraps the shared headCell as a view of its own, centred in it. The runtime class is
 * RoleSelectCell, so the behaviour is to be looked for under that name.
 */
import { View } from "../../engine/stage/View.ts";
import { defineLayout } from "../../engine/stage/defineLayout.ts";
import { headCell } from "../parts/headCell.ts";

/** A hider's head in the column of the role selection. */
export const SelectHeadIconItemUI = defineLayout("ui.item.SelectHeadIconItemUI", View, {
  type: "View",
  compId: 2,
  props: {
    runtime: "script/item/RoleSelectCell",
    x: 73, y: 72.5, width: 145, height: 146, anchorX: 0.5, anchorY: 0.5,
  },
  child: [headCell("headIconiii/r_1001.png", { centerX: 0, centerY: 0 })],
});
export type SelectHeadIconItemUI = InstanceType<typeof SelectHeadIconItemUI>;
