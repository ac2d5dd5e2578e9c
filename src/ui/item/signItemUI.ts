/*
 * Draws a day's card and gives it a pulse. The parts of the card have names and only the card
 * itself, `d1`, has a `var`, so the parts are found through it. The animation reaches the card by
 * `compId` 3: it grows from 1.1 to 1.2 and back twice in 20 frames, then rests until frame 50,
 * about 2.1 seconds in total at 24 frames a second.
 */
import { View } from "../../engine/stage/View.ts";
import { defineLayout } from "../../engine/stage/defineLayout.ts";

/** One of the first six days of the sign-in. */
export const signItemUI = defineLayout("ui.item.signItemUI", View, {
  type: "View",
  compId: 2,
  props: { width: 185, height: 457 },
  child: [
    {
      type: "Box",
      compId: 3,
      props: {
        var: "d1",
        x: 101, y: 254, width: 185, height: 462, anchorX: 0.5, anchorY: 0.5, scaleX: 1.1, scaleY: 1.1,
      },
      child: [
        {
          type: "Image",
          props: {
            name: "bg", skin: "commercializeIV/sign_in_floor_1.png",
            centerX: 0, centerY: 0, anchorX: 0.5, anchorY: 0.5,
          },
        },
        {
          type: "Image",
          props: {
            name: "reward", skin: "commercializeIV/sign_in_floor_icon_2.png",
            x: 129, y: 231, centerX: -1, centerY: -3, pivotX: 105, pivotY: 61, scaleX: 0.8, scaleY: 0.8,
          },
        },
        {
          type: "Label",
          props: {
            name: "rewardName", text: "灵魂结晶",
            x: 35, y: 287, width: 111, height: 27,
            fontSize: 20, bold: true, color: "#fefff1", stroke: 2, strokeColor: "#423b12", align: "center",
          },
        },
        {
          type: "Label",
          props: {
            name: "rewardNum", text: "×1",
            x: 32, y: 310, width: 114, height: 27,
            fontSize: 20, bold: true, color: "#fefff1", stroke: 2, strokeColor: "#423b12", align: "center",
          },
        },
        {
          type: "Image",
          props: {
            name: "bgMask", skin: "commercializeIV/sign_in_mask.png", sizeGrid: "40,40,40,40",
            centerX: 0, centerY: 0,
            visible: false,
          },
        },
        {
          type: "DigitStrip",
          props: {
            name: "dayNum", skin: "commercializeIV/sign_in_number_1.png", sheet: "1234567", value: "3",
            width: 28, height: 40, centerX: -3, centerY: -113, pivotX: 14, pivotY: 20, scaleX: 0.8,
            scaleY: 0.8,
          },
        },
        {
          type: "Image",
          props: {
            name: "tomorrow", skin: "commercializeIV/sign_in_tomorrow_collar.png",
            x: 37, y: 352,
            visible: false,
          },
        },
      ],
    },
  ],
  animations: [
    {
      name: "ani1",
      frameRate: 24,
      action: 0,
      nodes: [
        {
          target: 3,
          keyframes: {
            scaleX: [[0, 1.1], [5, 1.2], [10, 1.1], [15, 1.2], [20, 1.1], [50, 1.1]],
            scaleY: [[0, 1.1], [5, 1.2], [10, 1.1], [15, 1.2], [20, 1.1], [50, 1.1]],
          },
        },
      ],
    },
  ],
});
/**
 * Besides `d1`, the animation `ani1` is a member too, so no node may use that name as its `var`.
 * The card's own scale of 1.1 equals the first and last keyframes; if only one of them changes,
 * the card jumps when the pulse starts.
 */
export type signItemUI = InstanceType<typeof signItemUI>;

/**
 * Adds this class to the types of the layout module, with no effect at run time.
 */
declare module "../../engine/stage/LayoutRecord.ts" {
  // Uses the same name as the `defineLayout` call above.
  interface RuntimeClasses {
    "ui.item.signItemUI": signItemUI;
  }
}
