/*
 * Slides a card to the origin from (-192, -172) while it straightens and shrinks to normal size.
 * By frame 8 of 11 it is at x -12.39, with about 94% of the way done, so it brakes at the end.
 */
import { View } from "../../engine/stage/View.ts";
import { defineLayout } from "../../engine/stage/defineLayout.ts";

/** A face-down card flies in from the upper left. */
export const e_4011UI = defineLayout("ui.ani.e_4011UI", View, {
  type: "View",
  compId: 2,
  props: { width: 1334, height: 750 },
  child: [
    {
      type: "Box",
      child: [
        {
          type: "Image",
          compId: 3,
          props: { var: "cardSkin", skin: "commercializeIV/zb_card_2.png", anchorX: 0.5, anchorY: 0.5 },
        },
      ],
    },
  ],
  animations: [
    {
      name: "ani1",
      frameRate: 60,
      action: 0,
      nodes: [
        {
          target: 3,
          keyframes: {
            x: [[0, -192], [8, -12.39], [11, 0]],
            y: [[0, -172], [8, -14], [11, 0]],
            skewY: [[0, -10], [8, -4.5], [11, 0]],
            scaleX: [[0, 1.1], [11, 1]],
            scaleY: [[0, 1.15], [8, 1], [11, 1]],
            alpha: [[0, 0], [5, 1], [11, 1]],
          },
        },
      ],
    },
  ],
});
/**
 * No track sets the skin, so a picture given to cardSkin is not overwritten by the animation.
 */
export type e_4011UI = InstanceType<typeof e_4011UI>;

declare module "../../engine/stage/LayoutRecord.ts" {
  interface RuntimeClasses {
    "ui.ani.e_4011UI": e_4011UI;
  }
}
