/*
 * Lays out a dialog in the middle of a dimmed screen, with a question and two buttons: one enters
 * the game, the other goes to the choice of props. dimBackground comes first so that it lies
 * behind the dialog. The look of the floor and the text field comes from shared property sets.
 */
import { UIBaseView } from "../../core/UIBaseView.ts";
import { defineLayout } from "../../engine/stage/defineLayout.ts";
import { dialogField } from "../parts/dialogField.ts";
import { dialogFloor } from "../parts/dialogFloor.ts";
import { dimBackground } from "../parts/dimBackground.ts";

/** Question whether to start a match without props. */
export const TakePropTipUI = defineLayout("ui.item.TakePropTipUI", UIBaseView, {
  type: "UIBaseView",
  compId: 2,
  props: { runtime: "script/item/TakePropTip", width: 1334, height: 750 },
  child: [
    dimBackground,
    {
      type: "Image",
      props: {
        var: "noneTips", name: "noneTips", ...dialogFloor,
        width: 730, height: 430, centerX: 0, centerY: 0,
      },
      child: [
        { type: "Image", props: { skin: "commercializeIV/tips_head.png", x: 208, top: -25 } },
        {
          type: "Image",
          props: { var: "textBox", ...dialogField, width: 623, height: 205, centerX: 0, centerY: -42 },
          child: [
            {
              type: "Label",
              props: {
                text: "当前有道具未携带，确定直接进入游戏吗？",
                width: 559, height: 145, centerX: 0, centerY: 0,
                fontSize: 25, bold: true, color: "#312c21", align: "center", valign: "middle", wordWrap: true,
                leading: 10,
              },
            },
          ],
        },
        {
          type: "Image",
          props: {
            var: "enterGame", skin: "commercializeIV/tip_button_enter.png",
            width: 236, height: 58, centerX: -140, centerY: 149,
          },
        },
        {
          type: "Image",
          props: {
            var: "selectProp", skin: "commercializeIV/tip_button_props.png",
            width: 256, height: 58, centerX: 131, centerY: 149,
          },
        },
      ],
    },
  ],
});
/**
 * The shared sets are spread before width, height and the centre offsets, so the dialog's own
 * values win; moving a spread to the end could let it override them. The buttons span -258 to -22
 * and 3 to 259 from the centre, which leaves a gap of 25.
 */
export type TakePropTipUI = InstanceType<typeof TakePropTipUI>;
