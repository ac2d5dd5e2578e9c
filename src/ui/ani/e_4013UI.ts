/*
 * Turns a card over with the cardFlip movement shared with e_4008UI, while a light picture in
 * front of it grows and fades. The card starts here at full width, whereas the one in e_4008UI
 * opens from 0. From frame 5 on both use the same scaleX keys, so a change to the rhythm of the
 * turn belongs in both.
 */
import { View } from "../../engine/stage/View.ts";
import { defineLayout } from "../../engine/stage/defineLayout.ts";
import { cardFlip } from "../parts/cardFlip.ts";

/** The demon's card shakes and turns over. */
export const e_4013UI = defineLayout("ui.ani.e_4013UI", View, {
  type: "View",
  compId: 2,
  child: [
    {
      type: "Box",
      props: { y: -2 },
      child: [
        {
          type: "Image",
          compId: 3,
          props: { var: "card", y: -1, anchorX: 0.5, anchorY: 0.5, scaleX: 0 },
          child: [
            {
              type: "Label",
              compId: 4,
              props: {
                y: 39, width: 163, height: 53, centerX: 0, pivotY: 26,
                fontSize: 20, bold: true, color: "#f3d9d0", align: "center", valign: "middle", alpha: 0,
              },
            },
          ],
        },
        {
          type: "Image",
          compId: 5,
          props: {
            skin: "commercializeiii/zb_emo.png",
            anchorX: 0.5, anchorY: 0.5,
            alpha: 0, blendMode: "lighter",
          },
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
            ...cardFlip,
            skin: [
              [0, "commercializeIV/zb_card_2.png"], [17, ""], [18, "commercializeIV/zb_card_2_2.png"],
              [43, "commercializeIV/zb_card_3_1.png"],
            ],
            scaleX: [
              [0, 1], [5, 0.9], [11, 0.9], [17, 0], [22, 1.5], [25, 1.3], [28, 1.5], [29, 1.45], [30, 1.5],
              [40, 1.1], [42, 1.12], [43, 1.1],
            ],
          },
        },
        { target: 4, keyframes: { text: [[0, ""], [31, ""]], alpha: [[0, 0], [11, 0], [17, 0], [18, 1]] } },
        {
          target: 5,
          keyframes: {
            skin: [[0, "commercializeiii/zb_emo.png"], [43, ""]],
            scaleX: [[0, 1], [20, 1.5], [28, 1.95], [30, 2]],
            scaleY: [[0, 1], [20, 1.5], [28, 1.95], [30, 2]],
            alpha: [[0, 0], [19, 0], [20, 1], [38, 0]],
          },
        },
      ],
    },
  ],
});
/**
 * skin and scaleX stand after the spread so that they win over entries of the same name in
 * cardFlip. The front skin arrives at frame 18, just after the width reaches 0 at 17, and a second
 * front replaces it at 43, the last key.
 */
export type e_4013UI = InstanceType<typeof e_4013UI>;

/**
 * The light peaks at frame 20, shortly after the turn, and is back at alpha 0 by 38.
 */
declare module "../../engine/stage/LayoutRecord.ts" {
  interface RuntimeClasses {
    "ui.ani.e_4013UI": e_4013UI;
  }
}
