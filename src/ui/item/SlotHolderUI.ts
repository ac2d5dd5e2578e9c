/*
 * Lays out an icon inset by 12 in a square of 125; neither image names a skin, and only the icon
 * has a var.
 */
import { View } from "../../engine/stage/View.ts";
import { defineLayout } from "../../engine/stage/defineLayout.ts";

/** A frame with an icon. */
export const SlotHolderUI = defineLayout("ui.item.SlotHolderUI", View, {
  type: "View",
  compId: 2,
  props: { width: 125, height: 125 },
  child: [
    { type: "Image", props: { width: 125, height: 125 } },
    { type: "Image", props: { var: "icon", x: 12, y: 12, width: 100, height: 100 } },
  ],
});
export type SlotHolderUI = InstanceType<typeof SlotHolderUI>;
