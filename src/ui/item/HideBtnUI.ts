import { View } from "../../engine/stage/View.ts";
import { defineLayout } from "../../engine/stage/defineLayout.ts";
import { popIn } from "../parts/popIn.ts";
import "../ani/DcBtn_efUI.ts";

/** Hide. */
export const HideBtnUI = defineLayout("ui.item.HideBtnUI", View, {
  type: "View",
  compId: 2,
  props: { runtime: "script/component/HideBtn", width: 128, height: 128, anchorX: 0.5, anchorY: 0.5 },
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
        { type: "Image", props: { skin: "gameiii/game_hide_oneself.png", width: 128, height: 130 } },
      ],
    },
    {
      type: "DcBtn_ef",
      props: {
        var: "shine_ani", runtime: "ui.ani.DcBtn_efUI",
        x: 64, y: 64, scaleX: 0.4, scaleY: 0.4,
        visible: false,
      },
    },
  ],
  animations: [popIn(3)],
});
export type HideBtnUI = InstanceType<typeof HideBtnUI>;
