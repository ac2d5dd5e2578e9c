import { View } from "../../engine/stage/View.ts";
import { defineLayout } from "../../engine/stage/defineLayout.ts";

/** Pulsing frame at the edges of the screen, while the player is hurt or watched. */
export const blood_maskUI = defineLayout("ui.ani.blood_maskUI", View, {
  type: "View",
  compId: 2,
  child: [
    {
      type: "Box",
      child: [
        {
          type: "Image",
          compId: 3,
          props: {
            var: "blood_mask", name: "blood_mask", skin: "gameiii/game_zhe_cheng.png",
            sizeGrid: "127,125,133,145",
            width: 1334, height: 750, anchorX: 0.5, anchorY: 0.5,
          },
        },
      ],
    },
  ],
  animations: [
    {
      name: "ani1",
      frameRate: 30,
      action: 0,
      nodes: [
        { target: 3, keyframes: { alpha: [[0, 0.3], [20, 1], [40, 0.3]] } },
      ],
    },
  ],
});
export type blood_maskUI = InstanceType<typeof blood_maskUI>;

declare module "../../engine/stage/LayoutRecord.ts" {
  interface RuntimeClasses {
    "ui.ani.blood_maskUI": blood_maskUI;
  }
}
