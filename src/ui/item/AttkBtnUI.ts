import { View } from "../../engine/stage/View.ts";
import { defineLayout } from "../../engine/stage/defineLayout.ts";
import { popIn } from "../parts/popIn.ts";

/** Strike. */
export const AttkBtnUI = defineLayout("ui.item.AttkBtnUI", View, {
  type: "View",
  compId: 2,
  props: { runtime: "script/component/AttkBtn", width: 128, height: 128, anchorX: 0.5, anchorY: 0.5 },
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
        {
          type: "Image",
          props: {
            var: "skillMask", skin: "game/game_zhehao.png",
            width: 178, height: 178, centerX: 0, centerY: 0, scaleX: 0.6, scaleY: 0.6,
            visible: false,
          },
          child: [
            {
              type: "Sprite",
              props: {
                var: "maskSp", renderType: "mask",
                x: 89, y: 89, width: 178, height: 178, pivotX: 89, pivotY: 89, rotation: -90,
              },
            },
          ],
        },
        {
          type: "Label",
          props: {
            var: "time_txt", text: "3.0s",
            width: 75, height: 22, centerX: 0, centerY: 0,
            fontSize: 23, color: "#ffffff", stroke: 2, strokeColor: "#1c252a", align: "center",
            valign: "middle", visible: false,
          },
        },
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
