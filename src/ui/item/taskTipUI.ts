/*
 * Shows a fixed text in a stretched bubble. The whole view starts invisible, so it must be
 * switched on after creation.
 */
import { View } from "../../engine/stage/View.ts";
import { defineLayout } from "../../engine/stage/defineLayout.ts";

/** Speech bubble: not enough points yet. */
export const taskTipUI = defineLayout("ui.item.taskTipUI", View, {
  type: "View",
  compId: 2,
  props: { runtime: "script/item/taskTip", width: 200, height: 100, visible: false },
  child: [
    {
      type: "Image",
      props: {
        skin: "commercializeiii/Gloamveil_qipao.png", sizeGrid: "12,17,18,47",
        width: 122, height: 58,
      },
      child: [
        {
          type: "Label",
          props: { text: "活跃度不足", centerX: 0, centerY: -4, fontSize: 18, bold: true, color: "#312c21" },
        },
      ],
    },
  ],
});
/**
 * The text has no `var`, so this type offers no member for changing it.
 */
export type taskTipUI = InstanceType<typeof taskTipUI>;
