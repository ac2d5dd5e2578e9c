import type { LayoutNode } from "../../engine/stage/LayoutRecord.ts";

const segment = { skin: "gameiii/game_floor_6.png", centerY: 0 } as const;

/** Who hunts, how much it is drawn to the player, and the creature that it may call. */
export const catcherHead = {
  type: "Box",
  props: {
    var: "bossHeadIcon",
    height: 107, right: 91, top: -11, scaleX: 1.5, scaleY: 1.5, zOrder: 2,
    visible: false,
  },
  child: [
    {
      type: "Image",
      props: { skin: "gameiii/game_head_floor_1.png", width: 53, height: 55, bottom: 37, centerX: -92 },
    },
    {
      type: "Image",
      props: {
        var: "bossIcon", skin: "headIconiii/r_2004.png",
        width: 46, height: 46, bottom: 43, centerX: -93,
      },
    },
    {
      type: "Box",
      props: { var: "hatredBar", width: 82, height: 82, bottom: -25, centerX: -137 },
      child: [
        { type: "Image", props: { var: "hatredSeg1", ...segment, centerX: -35 } },
        { type: "Image", props: { var: "hatred2", ...segment, centerX: -10 } },
        { type: "Image", props: { var: "hatred3", ...segment, centerX: 15 } },
        { type: "Image", props: { var: "hatredSeg4", ...segment, centerX: 40 } },
        { type: "Image", props: { var: "hatredSeg5", ...segment, centerX: 65 } },
      ],
    },
    {
      type: "Label",
      props: {
        var: "bossname", text: "追捕者",
        width: 109, height: 20, bottom: 24, centerX: -92,
        fontSize: 15, color: "#ffffff", stroke: 3, strokeColor: "#1c252a", align: "center", valign: "middle",
      },
    },
    {
      type: "Image",
      props: {
        var: "monstIconSlot",
        width: 38, height: 40, bottom: 63, centerX: -162, pivotX: 38, pivotY: 40,
      },
    },
  ],
} as const satisfies LayoutNode;
