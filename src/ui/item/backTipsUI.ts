/*
 * Places a dialog over a dimmed background, with the question in an inner field, a button at the
 * bottom and a close picture that juts out of the upper right corner. `dimBackground` comes first,
 * so the dialog is drawn over it. The root names no `runtime` and the tree holds no handlers, so
 * whoever creates the view must wire up `yes` and `no`.
 */
import { UIBaseView } from "../../core/UIBaseView.ts";
import { defineLayout } from "../../engine/stage/defineLayout.ts";
import { dialogField } from "../parts/dialogField.ts";
import { dialogFloor } from "../parts/dialogFloor.ts";
import { dimBackground } from "../parts/dimBackground.ts";

/** Question whether to leave the cards, with the consequences. */
export const backTipsUI = defineLayout("ui.item.backTipsUI", UIBaseView, {
  type: "UIBaseView",
  compId: 2,
  props: { width: 1334, height: 750 },
  child: [
    dimBackground,
    {
      type: "Image",
      props: {
        var: "back_tips", name: "back_tips", ...dialogFloor,
        width: 868, height: 419, centerX: 0, centerY: 0,
      },
      child: [
        { type: "Image", props: { skin: "commercializeIV/tips_head.png", top: -17, centerX: 0 } },
        {
          type: "Image",
          props: { ...dialogField, width: 672, height: 183, centerX: 0, centerY: 0 },
          child: [
            {
              type: "Label",
              props: {
                text: "现在离开，已经赢得的都带不走。\n确定要离开吗？",
                width: 600, height: 145, centerX: 8, centerY: 0,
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
/**
 * Instance type, also used for the registration below.
 */
export type backTipsUI = InstanceType<typeof backTipsUI>;

/**
 * Merges into the interface of the layout module. It exists only for the type checker and leaves
 * nothing at run time.
 */
declare module "../../engine/stage/LayoutRecord.ts" {
  // The key must equal the name given to `defineLayout`.
  interface RuntimeClasses {
    "ui.item.backTipsUI": backTipsUI;
  }
}
