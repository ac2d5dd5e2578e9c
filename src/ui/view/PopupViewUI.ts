/*
 * Places a notice panel over a faint black layer, with a confirm button below it. The button is a
 * sibling of content, not its child, so hiding or moving the panel does not take the button along.
 * The title label starts hidden and titlebg has no skin, so a title needs both set by code. The
 * status text wraps at 379, about 15 full-width glyphs of size 24, and with 15 of leading four
 * lines fill the 157 height, so keep messages under some 60 characters.
 */
import { UIBaseView } from "../../core/UIBaseView.ts";
import { defineLayout } from "../../engine/stage/defineLayout.ts";
import { dialogFloor } from "../parts/dialogFloor.ts";
import { wholeStage } from "../parts/wholeStage.ts";

/** A short notice that stops the match until it closes. */
export const PopupViewUI = defineLayout("ui.view.PopupViewUI", UIBaseView, {
  type: "UIBaseView",
  compId: 2,
  props: {
    runtime: "script/PopupView",
    width: 1334, height: 750, left: 0, right: 0, top: 0, bottom: 0,
    mouseThrough: true, mouseEnabled: true,
  },
  child: [
    { type: "Box", props: { var: "bg", ...wholeStage, bgColor: "#000000", alpha: 0.2 } },
    {
      type: "Image",
      props: { var: "content", ...dialogFloor, y: 160, width: 583, height: 275, centerX: 0 },
      child: [
        { type: "Image", props: { var: "titlebg", y: -28, width: 314, height: 56, centerX: 0 } },
        {
          type: "Label",
          props: {
            var: "lab_title", text: "提示",
            y: 15, width: 557, height: 92, centerX: 0,
            fontSize: 24, color: "#f3e1a1", stroke: 1, strokeColor: "#312c21", align: "center", visible: false,
          },
        },
        {
          type: "Label",
          props: {
            var: "labStatus", text: "有什么东西醒了。",
            width: 379, height: 157, centerX: 0, centerY: 2,
            fontSize: 24, color: "#312c21", align: "center", valign: "middle", wordWrap: true, leading: 15,
          },
        },
      ],
    },
    {
      type: "Image",
      props: {
        var: "btn_ok", skin: "commercializeIV/popup_button.png",
        width: 216, height: 55, centerX: 0, centerY: 99,
      },
    },
  ],
});
export type PopupViewUI = InstanceType<typeof PopupViewUI>;
