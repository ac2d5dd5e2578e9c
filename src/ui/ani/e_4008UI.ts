/*
 * Shows a reward card that shakes, turns from its back to its front and settles slightly enlarged.
 * The prop picture, name and count are children of the card, so they follow its movement, while
 * the glow and the edge are siblings that keep their own scale. The glow comes before the card in
 * the child list and the edge after it, which puts one behind and one in front. Movement shared
 * with e_4013UI comes from cardFlip, and this layout adds its own skin and scaleX.
 */
import { View } from "../../engine/stage/View.ts";
import { defineLayout } from "../../engine/stage/defineLayout.ts";
import { cardFlip } from "../parts/cardFlip.ts";

/** A drawn card shakes and turns over. */
export const e_4008UI = defineLayout("ui.ani.e_4008UI", View, {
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
            name: "glow", skin: "game/glow_04.png",
            anchorX: 0.5, anchorY: 0.5, scaleX: 5, scaleY: 5,
            alpha: 0, blendMode: "lighter",
          },
        },
        {
          type: "Image",
          compId: 4,
          props: {
            var: "card", skin: "commercializeIV/zb_card_2_1.png",
            anchorX: 0.5, anchorY: 0.5, scaleX: 1.1, scaleY: 1.1,
          },
          child: [
            {
              type: "Image",
              compId: 5,
              props: {
                var: "prop", skin: "commercializeiii/home_money_1_1.png",
                x: 97, y: 146, anchorX: 0.5, anchorY: 0.5, scaleX: 0.5, scaleY: 0.5,
              },
            },
            {
              type: "Label",
              compId: 6,
              props: {
                var: "propName", text: "奖励",
                x: 119.5, y: 39, width: 163, height: 53, pivotX: 98, pivotY: 26,
                fontSize: 20, bold: true, color: "#3b2a1c", align: "center", valign: "middle", wordWrap: true,
              },
            },
            {
              type: "Label",
              compId: 7,
              props: {
                var: "propCount", text: "x1",
                x: 93, y: 270, width: 120, height: 35, anchorX: 0.5, anchorY: 0.5,
                fontSize: 18, bold: true, color: "#3b2a1c", align: "center", valign: "middle",
              },
            },
          ],
        },
        {
          type: "Image",
          compId: 8,
          props: {
            name: "edge", skin: "game/card_edge.png",
            anchorX: 0.5, anchorY: 0.5, scaleX: 2, scaleY: 2,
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
          target: 4,
          keyframes: {
            ...cardFlip,
            skin: [[0, "commercializeIV/zb_card_2.png"], [18, "commercializeIV/zb_card_2_1.png"]],
            scaleX: [
              [0, 0], [5, 0.9], [11, 0.9], [17, 0], [22, 1.5], [25, 1.3], [28, 1.5], [29, 1.45], [30, 1.5],
              [40, 1.1], [42, 1.12], [43, 1.1],
            ],
          },
        },
        {
          target: 5,
          keyframes: {
            x: [[0, 97], [43, 97]],
            y: [[0, 145], [43, 146]],
            alpha: [[0, 0], [11, 0], [17, 0], [18, 1]],
          },
        },
        { target: 6, keyframes: { alpha: [[0, 0], [11, 0], [17, 0], [18, 1]] } },
        {
          target: 7,
          keyframes: {
            alpha: [[0, 0], [11, 0], [17, 0], [18, 1]],
            color: [[0, "#8a3d14"], [43, "#3b2a1c"]],
          },
        },
        {
          target: 3,
          keyframes: {
            scaleX: [[0, 5], [15, 5], [18, 6], [23, 6], [30, 5]],
            scaleY: [[0, 5], [18, 6], [23, 6], [30, 5]],
            alpha: [[0, 0], [15, 0], [18, 1], [23, 1], [30, 0]],
          },
        },
        {
          target: 8,
          keyframes: {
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
 * The spread of cardFlip has to stay first, since later keys in an object literal replace earlier
 * ones. The card has scaleX 0 at frame 17 and changes skin at 18, so the swap happens while it is
 * edge-on. Its children hold alpha 0 up to 17 and reach 1 at 18; without the key at 17 they would
 * fade in from frame 11, over the back.
 */
export type e_4008UI = InstanceType<typeof e_4008UI>;

/**
 * The card ends at frame 43 with scaleX 1.1, the prop at y 146 and the count in #3b2a1c, the same
 * values as in the props. Change both places together, or the resting card will differ from the
 * designed one.
 */
declare module "../../engine/stage/LayoutRecord.ts" {
  interface RuntimeClasses {
    "ui.ani.e_4008UI": e_4008UI;
  }
}
