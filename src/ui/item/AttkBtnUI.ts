import { View } from "../../engine/stage/View.ts";
import { defineLayout } from "../../engine/stage/defineLayout.ts";
import { coolDown } from "../parts/coolDown.ts";
import { popIn } from "../parts/popIn.ts";
import "../ani/DcBtn_efUI.ts";

/** Button to strike. */
export const AttkBtnUI = defineLayout("ui.item.AttkBtnUI", View, {
  type: "View",
  compId: 2,
  props: { runtime: "script/component/AttkBtn", width: 128, height: 128 },
  child: [
    {
      type: "Box",
      compId: 3,
      props: {
        var: "btn",
        x: 64, y: 64, width: 128, height: 128, anchorX: 0.5, anchorY: 0.5,
        visible: false,
      },
      child: [
        {
          type: "Image",
          props: { skin: "gameiii/game_attack.png", width: 128, height: 128, centerX: 0, centerY: 0 },
        },
        ...coolDown({
          cover: { width: 178, height: 178, centerX: 0, centerY: 0, scaleX: 0.6, scaleY: 0.6 },
          pie: { size: 178, middle: 89 },
          label: { width: 75, height: 22, centerX: 0, centerY: 0 },
        }),
      ],
    },
    {
      type: "DcBtn_ef",
      props: { var: "shine_ani", runtime: "ui.ani.DcBtn_efUI", x: 64, y: 64, visible: false },
    },
  ],
  animations: [popIn(3)],
});
export type AttkBtnUI = InstanceType<typeof AttkBtnUI>;
