import { View } from "../../engine/stage/View.ts";
import { defineLayout } from "../../engine/stage/defineLayout.ts";

/** How many gate passes the player has. */
export const GatePassUI = defineLayout("ui.item.GatePassUI", View, {
  type: "View",
  compId: 2,
  props: { runtime: "script/item/GatePass", width: 180, height: 50 },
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
        skin: "commercializeiii/boss_pass_check_2.png",
        x: -24, y: -3, width: 271, height: 272, scaleX: 0.3, scaleY: 0.2,
      },
    },
    {
      type: "Label",
      props: {
        var: "gold_txt", text: "0",
        x: 89, y: 25, width: 95, height: 23, anchorX: 0.5, anchorY: 0.5,
        fontSize: 21, color: "#ffffff", align: "center", valign: "middle",
      },
    },
  ],
});
export type GatePassUI = InstanceType<typeof GatePassUI>;
