import { UIBaseView } from "../../core/UIBaseView.ts";
import { defineLayout } from "../../engine/stage/defineLayout.ts";

/** Road of all player levels, with their rewards. */
export const AchieveLevelUI = defineLayout("ui.item.AchieveLevelUI", UIBaseView, {
  type: "UIBaseView",
  compId: 2,
  props: { runtime: "script/item/LevelPanelItem", width: 1334, height: 600 },
  child: [
    { type: "Image", props: { skin: "commercializeiii/achieve_tasks_head.png", y: -100, centerX: -120 } },
    {
      type: "Image",
      props: {
        skin: "commercializeiii/achieve_tasks_floor.png",
        y: 28, width: 1800, height: 491, centerX: 12,
      },
    },
    {
      type: "Box",
      props: { var: "levelBox", height: 600, left: 0, right: 0 },
      child: [
        {
          type: "Panel",
          props: { var: "LevelPanel", y: 12, width: 1334, height: 496, hScrollBarSkin: "" },
          child: [
            { type: "Box", props: { var: "progressBg", width: 1334, height: 496 } },
            {
              type: "Box",
              props: { var: "progress", width: 1334, height: 496 },
              child: [
                {
                  type: "Box",
                  props: {
                    var: "progressMask", renderType: "mask",
                    width: 132, height: 496,
                    bgColor: "#ffffff",
                  },
                },
              ],
            },
          ],
        },
        {
          type: "Panel",
          props: { var: "stripPanel", x: 17, y: 24, width: 1286, height: 532, visible: false },
          child: [
            {
              type: "DigitStrip",
              props: {
                var: "progressbg", skin: "commercializeiii/achieve_tasks_jindu_1.png", sheet: "12",
                value: "121212121212", direction: "horizontal",
                y: 200, width: 1258, height: 200,
              },
            },
            {
              type: "DigitStrip",
              props: {
                var: "progressfill", skin: "commercializeiii/achieve_tasks_jindu_2.png", sheet: "12",
                value: "121212", direction: "horizontal",
                y: 200, width: 632, height: 200,
              },
            },
          ],
        },
      ],
    },
  ],
});
export type AchieveLevelUI = InstanceType<typeof AchieveLevelUI>;
