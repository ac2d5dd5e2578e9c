/*
 * Lays out a reward as a picture in the middle with a line of text beneath, plus two parts that
 * start hidden: a level row with a progress bar, and a glow behind the picture. Two short
 * animations make the reward pop in. They find their nodes by compId, 3 being glowBox and 4 being
 * theObj, so renumbering a node without its target breaks the link. ani1 grows the glow from 0.5
 * to 1.2 while the picture fades in, and ani2 brings the glow from 1.2 back to 1, so ani2 has to
 * follow ani1.
 */
import { View } from "../../engine/stage/View.ts";
import { defineLayout } from "../../engine/stage/defineLayout.ts";

/** One reward: its picture, and its name with the count below. */
export const RewardItemUI = defineLayout("ui.item.RewardItemUI", View, {
  type: "View",
  compId: 2,
  props: { x: 82, y: 141, width: 167, height: 276, anchorX: 0.5, anchorY: 0.5 },
  child: [
    {
      type: "Box",
      props: { var: "levelBox", y: -11, width: 167, height: 276, visible: false },
      child: [
        {
          type: "Label",
          props: {
            var: "level_txt", text: "等级",
            y: 224, width: 186, height: 45, left: 15,
            fontSize: 20, color: "#ffffff", wordWrap: true,
          },
        },
        {
          type: "Label",
          props: {
            var: "exp", text: "(0/50)",
            y: 224, width: 144, height: 45, right: 0,
            fontSize: 20, color: "#ffffff", align: "right",
          },
        },
        {
          type: "Image",
          props: {
            var: "exp_floor", skin: "commercializeiii/obtain_jindu_2.png", sizeGrid: "4,6,4,8",
            width: 170, left: 0, bottom: 14,
          },
        },
        {
          type: "Image",
          props: {
            var: "exp_fill", skin: "commercializeiii/obtain_jindu_1.png", sizeGrid: "4,6,4,8",
            width: 0, height: 9, left: 0, bottom: 14,
          },
        },
      ],
    },
    {
      type: "Label",
      props: {
        var: "name_txt", text: "奖励×1",
        y: 211, width: 198, height: 45, centerX: 0,
        fontSize: 26, color: "#fff0c0", stroke: 2, strokeColor: "#1c252a", align: "center", wordWrap: true,
      },
    },
    {
      type: "Box",
      compId: 3,
      props: {
        var: "glowBox",
        x: 83.5, y: 138, width: 273, height: 276, anchorX: 0.5, anchorY: 0.5,
        visible: false,
      },
      child: [
        {
          type: "Image",
          props: {
            name: "bg1", skin: "commercializeiii/obtain_floor.png",
            width: 270, height: 260, centerX: 0, centerY: 0, anchorX: 0.5, anchorY: 0.5,
            blendMode: "lighter",
          },
        },
      ],
    },
    {
      type: "Box",
      props: { var: "iconBox", width: 273, height: 276, centerX: 0, centerY: 0, anchorX: 0.5, anchorY: 0.5 },
      child: [
        {
          type: "Image",
          compId: 4,
          props: {
            var: "theObj", skin: "commercializeiii/home_money_1_1.png",
            width: 128, height: 128, centerX: 0, centerY: 0, anchorX: 0.5, anchorY: 0.5,
          },
        },
      ],
    },
  ],
  animations: [
    {
      name: "ani1",
      frameRate: 120,
      action: 0,
      nodes: [
        {
          target: 3,
          keyframes: {
            x: [[0, 82], [10, 82]],
            scaleX: [[0, 0.5], [10, 1.2]],
            scaleY: [[0, 0.5], [10, 1.2]],
          },
        },
        { target: 4, keyframes: { alpha: [[0, 0], [5, 0.5], [10, 1]] } },
      ],
    },
    {
      name: "ani2",
      frameRate: 120,
      action: 0,
      nodes: [
        {
          target: 3,
          keyframes: {
            scaleX: [[0, 1.2], [10, 1]],
            scaleY: [[0, 1.2], [10, 1]],
            anchorX: [[0, 0.5]],
          },
        },
      ],
    },
  ],
});
/**
 * Instance type for code that fills a reward. Each animation takes 10 frames at 120 a second,
 * about 0.08 s. Neither one touches visible, so glowBox must be shown first for its scaling to be
 * seen. levelBox sits at y -11 and its labels at 224, which puts them at 213, in the same band as
 * name_txt at 211; showing the box means dealing with that overlap. exp_fill starts at width 0
 * over a floor of 170, so half the floor is 85.
 */
export type RewardItemUI = InstanceType<typeof RewardItemUI>;
