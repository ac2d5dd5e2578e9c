import { UIBaseView } from "../../core/UIBaseView.ts";
import { defineLayout } from "../../engine/stage/defineLayout.ts";

/** Asks whether the player wants to leave. */
export const backTipsUI = defineLayout("ui.item.backTipsUI", UIBaseView, {
  type: "UIBaseView",
  compId: 2,
  props: { width: 1334, height: 750 },
  child: [
    {
      type: "Box",
      props: { width: 1800, height: 750, centerX: 0, centerY: 0, bgColor: "#0d0c0c", alpha: 0.6 },
    },
    {
      type: "Image",
      props: {
        var: "back_tips", name: "back_tips", skin: "commercializeIV/popup_floor.png", sizeGrid: "38,41,34,38",
        width: 868, height: 419, centerX: 0, centerY: 0,
      },
      child: [
        { type: "Image", props: { skin: "commercializeIV/tips_head.png", top: -17, centerX: 0 } },
        {
          type: "Image",
          props: {
            skin: "commercializeIV/nickname_floor.png", sizeGrid: "20,20,19,22",
            width: 672, height: 183, centerX: 0, centerY: 0,
          },
          child: [
            {
              type: "Label",
              props: {
                text: "确定要离开吗？",
                width: 345, height: 145, centerX: 8, centerY: 0,
                fontSize: 29, bold: true, color: "#312c21", align: "center", valign: "middle", wordWrap: true,
                leading: 10,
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
            var: "yes", name: "yes", skin: "commercializeIV/popup_button.png",
            bottom: 28, centerX: 0,
          },
        },
      ],
    },
  ],
});
export type backTipsUI = InstanceType<typeof backTipsUI>;
