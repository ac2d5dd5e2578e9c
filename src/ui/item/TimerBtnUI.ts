/*
 * Stacks an icon and the nodes from `coolDown` in one box. The box is anchored at its centre (64,
 * 64), so scaling `btn` leaves it in place. The cover of 73 is enlarged 1.6 times to 116.8, within
 * the 128 wide button.
 */
import { View } from "../../engine/stage/View.ts";
import { defineLayout } from "../../engine/stage/defineLayout.ts";
import { coolDown } from "../parts/coolDown.ts";

/** Button to tow a hider. */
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
        ...coolDown({
          cover: { x: 5, y: 5, width: 73, height: 73, scaleX: 1.6, scaleY: 1.6 },
          pie: { size: 86, middle: 43 },
          label: { x: 26.5, y: 52.5, width: 75, height: 22 },
        }),
      ],
    },
  ],
});
/**
 * Instance type, for code that holds a created button.
 */
export type TimerBtnUI = InstanceType<typeof TimerBtnUI>;
