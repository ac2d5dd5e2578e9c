/*
 * Lays out a dialog that offers a trial: a half-transparent black sheet, a framed panel with an
 * item picture and the owned and needed counts, and one button place below. Five buttons share
 * that place, and extraBtn is the one that starts visible. The sheet and fragmentTip are siblings
 * of contentBox, not children, so moving, scaling or hiding contentBox leaves them as they are.
 * Shared props from dialogFloor, dialogField and wholeStage are spread in, and keys written after
 * a spread win over the same keys inside it.
 */
import { UIBaseView } from "../../core/UIBaseView.ts";
import { defineLayout } from "../../engine/stage/defineLayout.ts";
import { dialogField } from "../parts/dialogField.ts";
import { dialogFloor } from "../parts/dialogFloor.ts";
import { wholeStage } from "../parts/wholeStage.ts";

/**
 * Anchor in the middle of a node, private to this module, so changing it leaves other layouts
 * alone. contentBox uses it so that a scale set on the box works from the centre of the 1334 by
 * 750 area instead of pulling towards a corner. It suits nodes placed by centerX and centerY; on a
 * node placed by plain x and y, adding it would shift the node by half its size. The icon box at x
 * 347, 642 wide, does without it: anchored in the middle, it would move left by 321.
 */
const centred = { anchorX: 0.5, anchorY: 0.5 } as const;

/** Offers a trial of a character for a card or a video. */
export const UseItemTipViewUI = defineLayout("ui.view.UseItemTipViewUI", UIBaseView, {
  type: "UIBaseView",
  compId: 2,
  props: { runtime: "script/UseItemTipView", width: 1334, height: 750 },
  child: [
    { type: "Box", props: { ...wholeStage, bgColor: "#000000", alpha: 0.5 } },
    {
      type: "Box",
      props: { var: "contentBox", width: 1334, height: 750, centerX: 0, centerY: 0, ...centred },
      child: [
        {
          type: "Image",
          props: { var: "bg", ...dialogFloor, y: 129, width: 845, height: 484, centerX: -2 },
          child: [
            {
              type: "Sprite",
              props: { texture: "commercializeiii/ty_flower.png", x: 4, y: 226, width: 14, height: 16 },
            },
            {
              type: "Sprite",
              props: { texture: "commercializeiii/ty_flower.png", x: 832.5, y: 262, width: 19, height: 21 },
            },
            { type: "Sprite", props: { texture: "commercializeiii/ty_flower.png", x: 826.5, y: -7.5 } },
            { type: "Sprite", props: { texture: "commercializeiii/ty_flower.png", x: 8, y: 26 } },
            {
              type: "Label",
              props: {
                var: "c", ...centred,
                width: 785, height: 366, centerX: 0, centerY: 23,
                fontSize: 20, color: "#312c21", valign: "middle", wordWrap: true, leading: 10,
              },
            },
            {
              type: "Image",
              props: {
                var: "exitBtn", skin: "commercializeIV/notice_close.png",
                y: -19.5, width: 58, height: 59, centerX: 409,
              },
            },
            {
              type: "Box",
              props: { y: 17, width: 184, height: 34, centerX: 0 },
              child: [
                { type: "Sprite", props: { texture: "commercializeiii/popup_arrow.png", x: -16, y: 7 } },
                { type: "Sprite", props: { texture: "commercializeiii/popup_arrow.png", x: 209, y: 7, scaleX: -1 } },
                { type: "Sprite", props: { texture: "commercializeiii/confirm_order_head.png", x: 27.5, y: 2.5 } },
              ],
            },
          ],
        },
        {
          type: "Image",
          props: { ...dialogField, x: 323, y: 216, width: 685, height: 290 },
        },
        {
          type: "Image",
          props: {
            var: "btn_Ok", skin: "commercializeIV/use_card_button.png",
            y: 534, width: 204, height: 53, centerX: 0,
            visible: false,
          },
        },
        {
          type: "Image",
          props: {
            var: "videoBtn", skin: "commercializeIV/video_try_button.png",
            y: 535, width: 204, height: 53, centerX: 0,
            visible: false,
          },
        },
        {
          type: "Image",
          props: { var: "extraBtn", skin: "gameiii/ty_button_ho.png", y: 535, centerX: 0 },
          child: [
            {
              type: "Label",
              props: {
                text: "试用",
                width: 145, height: 30, centerX: 0, centerY: 0,
                fontSize: 27, color: "#ffffff", align: "center",
              },
            },
          ],
        },
        {
          type: "Box",
          props: { x: 347, y: 196, width: 642, height: 332 },
          child: [
            {
              type: "Image",
              props: { var: "icon", y: 70, width: 160, height: 160, centerX: 0 },
              child: [
                {
                  type: "Image",
                  props: {
                    var: "VideoIcon", skin: "commercializeiii/ty_shipin_1.png",
                    x: 112, y: 120,
                    visible: false,
                  },
                },
              ],
            },
            {
              type: "Box",
              props: { y: 233, width: 238, height: 35, centerX: 0 },
              child: [
                {
                  type: "Label",
                  props: {
                    text: "已拥有：",
                    width: 127, height: 35, centerX: -5, centerY: 0,
                    fontSize: 26, bold: true, color: "#312c21", align: "left", valign: "middle",
                  },
                },
                {
                  type: "Label",
                  props: {
                    var: "lab_have", text: "0",
                    width: 60, height: 35, centerX: 89, centerY: 1,
                    fontSize: 28, bold: true, color: "#445e34", align: "left", valign: "middle",
                  },
                },
              ],
            },
            {
              type: "Box",
              props: { var: "needRow", y: 268, width: 187, height: 35, centerX: -14 },
              child: [
                {
                  type: "Label",
                  props: {
                    text: "需要：",
                    width: 84, height: 35, centerX: -2, centerY: -1,
                    fontSize: 26, bold: true, color: "#312c21", align: "left", valign: "middle",
                  },
                },
                {
                  type: "Label",
                  props: {
                    var: "needCount", text: "1",
                    width: 40, height: 35, centerX: 49, centerY: 0,
                    fontSize: 28, color: "#802323", align: "left", valign: "middle",
                  },
                },
              ],
            },
            {
              type: "Label",
              props: {
                var: "itemName",
                y: 28, width: 422, height: 35, centerX: 0,
                fontSize: 26, bold: true, color: "#445e34", align: "center", valign: "middle",
              },
            },
          ],
        },
        {
          type: "Image",
          props: {
            var: "videoBtn2", skin: "commercializeIV/use_card_button.png",
            y: 537, width: 204, height: 53, centerX: 0,
            visible: false,
          },
        },
        {
          type: "Image",
          props: { var: "tryBtn", skin: "gameiii/ty_button_ho.png", y: 536, centerX: 0, visible: false },
          child: [
            {
              type: "Label",
              props: {
                text: "试用",
                width: 174, height: 30, centerX: 0, centerY: 0,
                fontSize: 30, color: "#ffffff", align: "center",
              },
            },
          ],
        },
      ],
    },
    {
      type: "Box",
      props: { var: "fragmentTip", y: 491, width: 316, height: 42, centerX: 0, visible: false },
      child: [
        {
          type: "Label",
          props: {
            var: "try_tip", text: "完成视频试用可获得额外碎片哦",
            x: 6.5, y: 7, width: 303, height: 26,
            fontSize: 20, bold: true, color: "#445e34", align: "center", valign: "middle", wordWrap: true,
          },
        },
      ],
    },
  ],
});
/**
 * Instance type of the dialog, derived from the class. Code that switches buttons must hide one
 * before showing another: btn_Ok, videoBtn, extraBtn, tryBtn and videoBtn2 all have centerX 0 and
 * a y between 534 and 537, so two visible ones would cover each other, with tryBtn on top as the
 * last in the list. fragmentTip ends at 491 + 42 = 533, just above them. The rows for the counts
 * touch without a gap: the owned row runs from 233 to 268, where needRow starts. Hiding needRow
 * therefore leaves an empty strip and moves nothing else.
 */
export type UseItemTipViewUI = InstanceType<typeof UseItemTipViewUI>;
