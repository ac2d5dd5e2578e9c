import { UIBaseView } from "../../core/UIBaseView.ts";
import { defineLayout } from "../../engine/stage/defineLayout.ts";

/** One level on the road. */
export const LevelIconUI = defineLayout("ui.item.LevelIconUI", UIBaseView, {
  type: "UIBaseView",
  compId: 2,
  props: { runtime: "script/item/LevelIcon", width: 100, height: 100 },
  child: [
    {
      type: "Image",
      props: {
        var: "bg", skin: "commercializeiii/achieve_tasks_flowe_1.png",
        x: 50, y: 50, anchorX: 0.5, anchorY: 0.5,
      },
      child: [
        {
          type: "Label",
          props: {
            var: "level_txt", text: "等级1",
            width: 86, height: 53, centerX: 3, centerY: 71, pivotX: 43, pivotY: 43,
            fontSize: 24, bold: true, color: "#ffffff", align: "center",
          },
        },
        {
          type: "Image",
          props: {
            var: "rewardbg", skin: "commercializeiii/achieve_tasks_reward.png",
            width: 115, height: 101, centerX: 129, centerY: -6,
          },
          child: [
            { type: "Image", props: { var: "rewardIcon", x: 27, y: 14, width: 61, height: 61 } },
            { type: "Image", props: { var: "redDot", skin: "commercializeiii/sign_in_red.png", right: -4, top: -8, visible: false } },
          ],
        },
        {
          type: "Sprite",
          props: {
            var: "rewardMask", texture: "commercializeiii/daily_flower.png",
            x: 4, y: 1,
            visible: false,
          },
          child: [
            {
              type: "Sprite",
              props: { texture: "commercializeiii/sign_in_gou.png", x: 35, y: 31, width: 60, height: 58 },
            },
          ],
        },
        {
          type: "Image",
          props: {
            var: "videoIcon", skin: "commercializeiii/ty_shipin_3.png",
            x: 99, y: 79, width: 38, height: 30,
            visible: false,
          },
        },
      ],
    },
  ],
});
export type LevelIconUI = InstanceType<typeof LevelIconUI>;
