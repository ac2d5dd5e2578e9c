import { View } from "../../engine/stage/View.ts";
import { defineLayout } from "../../engine/stage/defineLayout.ts";

/** Panel for a player who is out and may leave the match. */
export const FailGameUI = defineLayout("ui.item.FailGameUI", View, {
  type: "View",
  compId: 2,
  props: {
    runtime: "script/component/FailGame",
    width: 1334, height: 750, left: 0, right: 0, top: 0, bottom: 0,
    mouseThrough: true,
  },
  child: [
    { type: "Image", props: { var: "banner", skin: "gameiii/game_fail.png", y: 91, width: 664, height: 156, centerX: 0 } },
    {
      type: "Image",
      props: {
        var: "btn_ok", skin: "gameiii/ty_button_ho.png",
        width: 177, height: 59, right: 136, bottom: 82,
      },
      child: [
        { type: "Label", props: { text: "进入结算", centerX: 0, centerY: 0, fontSize: 26, color: "#ffffff" } },
      ],
    },
  ],
});
export type FailGameUI = InstanceType<typeof FailGameUI>;
