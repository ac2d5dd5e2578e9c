import { View } from "../../engine/stage/View.ts";
import { defineLayout } from "../../engine/stage/defineLayout.ts";

/** Button to resist while a circle drains the player. */
export const AwarenessBtnUI = defineLayout("ui.item.AwarenessBtnUI", View, {
  type: "View",
  compId: 2,
  props: { runtime: "script/component/StruggleTapView", width: 1334, height: 750, mouseThrough: true },
  child: [
    {
      type: "Image",
      props: {
        var: "black", skin: "game/black.png",
        x: -144, y: -137, width: 1852, height: 1064,
        alpha: 0, gray: true, mouseEnabled: false,
      },
    },
    {
      type: "Box",
      props: {
        x: 212, y: 557, width: 225, height: 225, anchorX: 0.5, anchorY: 0.5, scaleX: -1,
        visible: false,
      },
      child: [
        { type: "Image", props: { var: "left_btn", width: 225, height: 225, centerX: 0, centerY: 0 } },
      ],
    },
    {
      type: "Box",
      props: { y: 445, width: 225, height: 225, right: 80 },
      child: [
        {
          type: "Image",
          props: {
            var: "right_btn", skin: "gameiii/game_awareness_button.png",
            right: 77, bottom: 45, anchorX: 0.5, anchorY: 0.5,
          },
        },
      ],
    },
    {
      // At the bottom, so that catcher and player stay visible.
      type: "Box",
      props: { y: 680, width: 544, height: 17, centerX: 0, anchorX: 0.5, anchorY: 0.5, scaleX: 0.8 },
      child: [
        {
          type: "Image",
          props: {
            skin: "gameiii/game_awareness_frame.png", sizeGrid: "12,24,12,24",
            x: 5, y: -11, width: 535, height: 39,
          },
        },
        {
          // Inside the frame's borders.
          type: "Image",
          props: { skin: "gameiii/game_awareness_fill.png", x: 14, y: -18, width: 544, height: 52, scaleX: 0.95 },
          child: [
            {
              type: "Box",
              props: { var: "proImg", renderType: "mask", y: 1, width: 544, height: 52, bgColor: "#ffffff" },
            },
          ],
        },
      ],
    },
    {
      type: "Image",
      props: { skin: "game/game_tips_floor.png", sizeGrid: "0,60,0,60", y: 594, width: 520, height: 52, centerX: 0 },
      child: [
        {
          type: "Label",
          props: { text: "点击守住灵魂，或者爬出法阵", fontSize: 28, bold: true, color: "#ffe9a8", stroke: 2, strokeColor: "#1c252a", centerX: 0, centerY: 0 },
        },
      ],
    },
  ],
});
export type AwarenessBtnUI = InstanceType<typeof AwarenessBtnUI>;
