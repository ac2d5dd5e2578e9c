/*
 * Dims the stage with a half-transparent black box and sets a centred dialog over it, with a
 * prompt, one input and a confirm button. Shared dialog styles are spread first and sizes follow,
 * so the sizes given here win. The price row is a fixed label with an icon laid into its gap: two
 * 20 pixel glyphs from x 600.5 end at 640.5, three full-width spaces run to 700.5, and the icon,
 * 256 scaled by 0.15 to 38.4, covers 662 to 700.4. Changing the font size or the spaces means
 * moving the icon too.
 */
import { UIBaseView } from "../../core/UIBaseView.ts";
import { defineLayout } from "../../engine/stage/defineLayout.ts";
import { dialogField } from "../parts/dialogField.ts";
import { dialogFloor } from "../parts/dialogFloor.ts";
import { wholeStage } from "../parts/wholeStage.ts";

/**
 * Places the input inside its 470x61 background, leaving 12 free at the left and top, 6 at the
 * right and 14 below. Seven full-width characters at size 26 need about 182 of the 452 width, so
 * they fit on one line. The limit itself is maxChars, and the prompt text states the same seven in
 * words, so the two must change together.
 */
const field = {
  x: 12, y: 12, width: 452, height: 35,
  fontSize: 26, color: "#fff3d0", align: "center", valign: "middle", wordWrap: true, leading: 5,
} as const;

/** Dialog to change the player's name or signature. */
export const NickNameViewUI = defineLayout("ui.view.NickNameViewUI", UIBaseView, {
  type: "UIBaseView",
  compId: 2,
  props: { runtime: "script/NickNameView", width: 1334, height: 750 },
  child: [
    {
      type: "Box",
      props: { var: "bg", ...wholeStage, bgColor: "#000000", alpha: 0.5 },
    },
    {
      type: "Box",
      props: { var: "contentBox", width: 1334, height: 750, centerX: 0, centerY: 0 },
      child: [
        {
          type: "Image",
          props: { ...dialogFloor, width: 833, height: 446, centerX: 0, centerY: 0 },
          child: [
            {
              type: "Image",
              props: { var: "close_btn", skin: "commercializeIV/notice_close.png", centerX: 401, centerY: -213 },
            },
          ],
        },
        {
          type: "Image",
          props: { ...dialogField, width: 559, height: 178, centerX: 0, centerY: 0 },
        },
        { type: "Image", props: { skin: "commercializeIV/nickname_head.png", y: 131, centerX: 0 } },
        {
          type: "Label",
          props: {
            var: "promptLabel", text: "请输入你所需要修改的昵称",
            x: 346, y: 301, width: 639, height: 50,
            fontSize: 24, color: "#4b4023", align: "center",
          },
        },
        {
          type: "Image",
          props: {
            var: "nicknamebg", skin: "commercializeIV/nickname_input.png", sizeGrid: "16,16,16,16",
            x: 432.5, y: 386, width: 470, height: 61,
          },
          child: [
            {
              type: "TextInput",
              props: {
                var: "nameInput", prompt: "最多七个字", ...field,
                promptColor: "#a89b7d", maxChars: 7, multiline: true,
              },
            },
          ],
        },
        { type: "Image", props: { var: "use_btn", skin: "commercializeIV/popup_button.png", y: 509, centerX: 0 } },
        {
          type: "Label",
          props: { text: "消耗　　　×1", x: 600.5, y: 480, width: 130, height: 20, fontSize: 20, color: "#4b4023" },
        },
        {
          type: "Image",
          props: {
            skin: "commercializeiii/home_money_1_1.png",
            x: 662, y: 469, width: 256, height: 256, scaleX: 0.15, scaleY: 0.15,
          },
        },
      ],
    },
  ],
});
export type NickNameViewUI = InstanceType<typeof NickNameViewUI>;
