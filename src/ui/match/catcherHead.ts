import type { LayoutNode } from "../../engine/stage/LayoutRecord.ts";

const segment = { skin: "gameiii/game_floor_6.png", centerY: 0 } as const;

/** Head of the catcher with its hatred of the player, and its creature. */
export const catcherHead = {
  type: "Box",
  props: {
    var: "bossHeadIcon",
    width: 120, height: 84, right: 20, top: 2, scaleX: 1.15, scaleY: 1.15, zOrder: 2,
    visible: false,
  },
  child: [
    {
      type: "Image",
      props: { skin: "gameiii/game_head_floor_1.png", width: 53, height: 55, top: 2, centerX: 32 },
    },
    {
      type: "Image",
      props: { var: "bossIcon", skin: "headIconiii/r_2004.png", width: 46, height: 46, top: 6, centerX: 31 },
    },
    {
      type: "Box",
      props: { var: "hatredBar", width: 125, height: 5, top: 59, centerX: 31, scaleX: 0.45, scaleY: 0.9 },
      child: [
        { type: "Image", props: { var: "hatredSeg1", ...segment, centerX: -50 } },
        { type: "Image", props: { var: "hatred2", ...segment, centerX: -25 } },
        { type: "Image", props: { var: "hatred3", ...segment, centerX: 0 } },
        { type: "Image", props: { var: "hatredSeg4", ...segment, centerX: 25 } },
        { type: "Image", props: { var: "hatredSeg5", ...segment, centerX: 50 } },
      ],
    },
    {
      type: "Label",
      props: {
        var: "bossname", text: "追捕者",
        width: 160, height: 20, top: 66, right: -6,
        fontSize: 15, color: "#ffffff", stroke: 3, strokeColor: "#1c252a", align: "right", valign: "middle",
      },
    },
    { type: "Image", props: { var: "monstIconSlot", width: 38, height: 40, x: -11, y: -13 } },
  ],
} as const satisfies LayoutNode;
