import { View } from "../../engine/stage/View.ts";
import { defineLayout } from "../../engine/stage/defineLayout.ts";

/** How many soul crystals the player has. */
export const DiamondBoxUI = defineLayout("ui.item.DiamondBoxUI", View, {
  type: "View",
  compId: 2,
  props: { runtime: "script/item/DiamondBox", width: 180, height: 50 },
  child: [
    {
      type: "Image",
      props: {
        skin: "commercializeiii/home_money_floor.png", sizeGrid: "0,38,0,12",
        x: 14, y: 7, width: 163, height: 35,
      },
    },
    {
      type: "Image",
      props: {
        skin: "commercializeiii/home_money_2_1.png",
        x: -7, width: 30, height: 30, scaleX: 1.6, scaleY: 1.6,
      },
    },
    {
      type: "Label",
      props: {
        var: "diamond_txt", text: "0",
        x: 89, y: 25, width: 95, height: 23, anchorX: 0.5, anchorY: 0.5,
        fontSize: 21, color: "#ffffff", align: "center", valign: "middle",
      },
    },
  ],
});
export type DiamondBoxUI = InstanceType<typeof DiamondBoxUI>;
