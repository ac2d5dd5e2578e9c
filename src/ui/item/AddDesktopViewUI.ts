import { UIBaseView } from "../../core/UIBaseView.ts";
import { defineLayout } from "../../engine/stage/defineLayout.ts";
import { dialogField } from "../parts/dialogField.ts";
import { dialogFloor } from "../parts/dialogFloor.ts";
import { dimBackground } from "../parts/dimBackground.ts";

/** Reward for adding the game to the phone's desktop. */
export const AddDesktopViewUI = defineLayout("ui.item.AddDesktopViewUI", UIBaseView, {
  type: "UIBaseView",
  compId: 2,
  props: { runtime: "script/item/AddDesktopView", width: 1334, height: 750 },
  child: [
    dimBackground,
    {
      type: "Image",
      props: { var: "bg", ...dialogFloor, width: 868, height: 419, centerX: 0, centerY: 0 },
      child: [
        { type: "Image", props: { skin: "commercializeIV/desktop_head_1.png", top: -17, centerX: 0 } },
        {
          type: "Image",
          props: { var: "box1", ...dialogField, width: 672, height: 183, centerX: 0, centerY: 0 },
          child: [
            {
              type: "Label",
              props: {
                text: "把游戏添加到手机桌面，再从桌面进入，就能得到：",
                width: 644, height: 145, centerX: 14, centerY: -102,
                font: "Microsoft YaHei", fontSize: 20, bold: true, color: "#312c21", align: "left",
                valign: "middle", wordWrap: true, leading: 10,
              },
            },
          ],
        },
        {
          type: "Image",
          props: { var: "no", name: "no", skin: "commercializeIV/notice_close.png", right: -15, top: -17 },
        },
        {
          type: "Image",
          props: {
            var: "yes", skin: "commercializeIV/popup_button.png",
            bottom: 28, centerX: 0,
            visible: false,
          },
        },
        {
          type: "Box",
          props: {
            var: "rewardBox",
            width: 429, height: 236, centerX: 0, centerY: -24, anchorX: 0.5, anchorY: 0.5,
          },
        },
      ],
    },
  ],
});
export type AddDesktopViewUI = InstanceType<typeof AddDesktopViewUI>;
