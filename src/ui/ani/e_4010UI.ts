/*
 * Turns a card from back to front in 18 frames, 0.3 seconds at 60 frames a second. Prop, name and
 * count are children of the card and narrow with it, but each also needs its own alpha track to
 * stay hidden while the back is showing. The demon picture has no compId and no track, so the
 * animation leaves its visibility alone.
 */
import { View } from "../../engine/stage/View.ts";
import { defineLayout } from "../../engine/stage/defineLayout.ts";

/** A card that wasn't chosen turns over quickly. */
export const e_4010UI = defineLayout("ui.ani.e_4010UI", View, {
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
          props: {
            var: "card", skin: "commercializeIV/zb_card_2_1.png",
            anchorX: 0.5, anchorY: 0.5, scaleY: 1.05,
          },
          child: [
            {
              type: "Image",
              compId: 4,
              props: {
                var: "prop", skin: "commercializeiii/home_money_1_1.png",
                centerX: -6, centerY: -46, anchorX: 0.5, anchorY: 0.5, scaleX: 0.5, scaleY: 0.5,
              },
            },
            {
              type: "Label",
              compId: 5,
              props: {
                var: "propName", text: "奖励",
                y: 39, width: 163, height: 53, centerX: 0, pivotY: 26,
                fontSize: 20, bold: true, color: "#3b2a1c", align: "center", valign: "middle", wordWrap: true,
              },
            },
            {
              type: "Label",
              compId: 6,
              props: {
                var: "propCount", text: "x1",
                y: 274, width: 127, height: 34, centerX: -6, pivotY: 17,
                fontSize: 18, color: "#3b2a1c", align: "center", valign: "middle",
              },
            },
            {
              type: "Image",
              props: {
                var: "demon", skin: "commercializeIV/zb_card_3_1.png",
                centerX: 0, centerY: 0,
                visible: false,
              },
            },
          ],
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
            skin: [[0, "commercializeIV/zb_card_2.png"], [8, "commercializeIV/zb_card_2_1.png"]],
            skewY: [[0, 0], [6, 50], [8, -50], [14, 0], [16, 2], [18, 0]],
            scaleX: [[0, 1], [7, 0], [14, 1], [16, 0.95], [18, 1]],
            scaleY: [[0, 1], [3, 1.05], [7, 1], [11, 1.05]],
          },
        },
        { target: 4, keyframes: { alpha: [[0, 0], [6, 0], [7, 1]] } },
        { target: 5, keyframes: { alpha: [[0, 0], [6, 0], [7, 1]] } },
        { target: 6, keyframes: { alpha: [[0, 0], [6, 0], [7, 1]] } },
      ],
    },
  ],
});
/**
 * The width is 0 at frame 7 and the front skin arrives at 8. skewY goes from 50 at frame 6 to -50
 * at 8, so the slant changes sides as the card passes edge-on. The small keys at 16, skew 2 and
 * width 0.95, make it rebound before it rests at 18.
 */
export type e_4010UI = InstanceType<typeof e_4010UI>;

/**
 * The demon picture is the card's last child, so once made visible it is drawn over the prop and
 * both labels.
 */
declare module "../../engine/stage/LayoutRecord.ts" {
  interface RuntimeClasses {
    "ui.ani.e_4010UI": e_4010UI;
  }
}
