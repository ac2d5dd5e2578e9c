import { View } from "../../engine/stage/View.ts";
import { defineLayout } from "../../engine/stage/defineLayout.ts";

/** Pull a hider closer. */
export const TimerBtnUI = defineLayout("ui.item.TimerBtnUI", View, {
  type: "View",
  compId: 2,
  props: { runtime: "script/component/TractionBtn", width: 128, height: 128 },
  child: [
    {
      type: "Box",
      props: { var: "btn", x: 64, y: 64, width: 128, height: 128, anchorX: 0.5, anchorY: 0.5 },
      child: [
        { type: "Image", props: { skin: "gameiii/game_icon_traction.png", width: 127, height: 127 } },
        {
          type: "Image",
          props: {
            var: "skillMask", skin: "game/game_zhehao.png",
            x: 5, y: 5, width: 73, height: 73, scaleX: 1.6, scaleY: 1.6,
            visible: false,
          },
          child: [
            {
              type: "Sprite",
              props: {
                var: "maskSp", renderType: "mask",
                x: 43, y: 43, width: 86, height: 86, pivotX: 43, pivotY: 43, rotation: -90,
              },
            },
          ],
        },
        {
          type: "Label",
          props: {
            var: "time_txt", text: "3.0s",
            x: 26.5, y: 52.5, width: 75, height: 22,
            fontSize: 23, color: "#ffe6a8", stroke: 2, strokeColor: "#1c252a", align: "center",
            valign: "middle", visible: false,
          },
        },
      ],
    },
  ],
});
export type TimerBtnUI = InstanceType<typeof TimerBtnUI>;
