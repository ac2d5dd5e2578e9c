/*
 * Describes the tutorial's dim layer and three step boxes, each as large as the area it
 * highlights. The boxes start hidden, and each holds a text made by words and an empty sprite
 * called marker at the point to tap. They are placed by right, so they keep their distance from
 * the right edge on wider stages. The root takes touches itself through mouseEnabled.
 */
import { UIBaseView } from "../../core/UIBaseView.ts";
import { defineLayout } from "../../engine/stage/defineLayout.ts";
import type { LayoutNode } from "../../engine/stage/LayoutRecord.ts";
import "../ani/shop_ring_efUI.ts";
import { wholeStage } from "../parts/wholeStage.ts";

/** Text of the tutorial. `y`: distance from the upper edge of the highlighted area in pixels. */
const words = (text: string, y: number) =>
  ({
    type: "Label",
    props: {
      text, height: 40,
      fontSize: 26, bold: true, color: "#f3e1a1", stroke: 4, strokeColor: "#0f0b18", align: "center", valign: "middle",
      y, left: 0, right: 0,
    },
  }) as const satisfies LayoutNode;

/** Tutorial that highlights an area of the screen, with a finger that shows what to tap. */
export const GuidePropViewUI = defineLayout("ui.view.GuidePropViewUI", UIBaseView, {
  type: "UIBaseView",
  compId: 2,
  props: { runtime: "script/GuidePropView", width: 1334, height: 750, mouseEnabled: true },
  child: [
    {
      type: "Box",
      props: { var: "contentRoot", height: 750, left: 0, right: 0, centerY: 0 },
      child: [
        {
          type: "Box",
          props: { var: "bg", ...wholeStage, bgColor: "#000000", visible: false },
        },
        {
          type: "Box",
          props: { var: "box_mask", height: 750, left: 0, right: 0, centerY: 0, bgColor: "#000000", alpha: 0.4 },
        },
        {
          type: "Box",
          props: {
            var: "stepBoxA",
            y: 211, width: 390, height: 209, right: 17, anchorX: 0, anchorY: 0,
            visible: false,
          },
          child: [
            words("这是你的技能，点一下继续", 340),
            { type: "Sprite", props: { name: "marker", x: 76, y: 60 } },
            {
              type: "ShouZhi_ani",
              // From the left, so that it doesn't cover the text.
              props: { var: "stepAni", runtime: "ui.ani.ShouZhi_aniUI", x: 76, y: 60, width: 100, height: 100, scaleX: -1, rotation: 30 },
            },
          ],
        },
        {
          type: "Box",
          props: {
            var: "stepBoxB",
            y: 435, width: 353, height: 114, right: 31, anchorX: 0, anchorY: 0,
            visible: false,
          },
          child: [words("点空位，带上道具", 116), { type: "Sprite", props: { name: "marker", x: 50, y: 62 } }],
        },
        {
          type: "Box",
          props: {
            var: "stepBoxC",
            y: 44, width: 488, height: 576, right: 408, anchorX: 0, anchorY: 0,
            visible: false,
          },
          child: [words("点一件，它会跟你进古堡", -42), { type: "Sprite", props: { name: "marker", x: 62, y: 58 } }],
        },
      ],
    },
  ],
});
/**
 * Instance type of the class above. Texts are placed relative to their box: in stepBoxB y 116 is 2
 * below its height of 114, and in stepBoxC y -42 with height 40 ends 2 above its upper edge.
 * Resizing a box therefore means adjusting its text and marker. At a width of 1334, stepBoxA
 * starts at 1334 - 17 - 390 = 927, which puts its marker at 1003, 271. The stepAni has the same x
 * and y as that marker, so move them together.
 */
export type GuidePropViewUI = InstanceType<typeof GuidePropViewUI>;
