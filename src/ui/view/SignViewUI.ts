/*
 * Lays out the sign-in screen: a dark sheet over whatever lies behind, the background, six day
 * cards in a row, a larger seventh day, a closing text and a close button. Days one to six are
 * signItem nodes with their own runtime, while d7 is built in place from a picture, an animation,
 * a digit and a label. Later children are drawn over earlier ones, so the sheet has to stay first
 * and the button last. Both imports without a name keep the modules loaded that the tree mentions
 * only by strings. bgMask and allTaken start hidden.
 */
import { UIBaseView } from "../../core/UIBaseView.ts";
import { defineLayout } from "../../engine/stage/defineLayout.ts";
import "../ani/sign_in_floor_aniUI.ts";
import "../item/signItemUI.ts";

/** Sign-in with gifts for seven days. */
export const SignViewUI = defineLayout("ui.view.SignViewUI", UIBaseView, {
  type: "UIBaseView",
  compId: 2,
  props: { runtime: "script/SignView", width: 1334, height: 750 },
  child: [
    {
      type: "Box",
      props: { var: "contentBox", left: 0, right: 0, top: 0, bottom: 0, anchorX: 0.5, anchorY: 0.5 },
      child: [
        {
          type: "Image",
          props: { skin: "gameiii/black.png", width: 1800, height: 750, centerX: 0, centerY: 0, alpha: 0.8 },
        },
        {
          type: "Box",
          props: { centerX: 0, centerY: 0 },
          child: [
            {
              type: "Image",
              props: {
                var: "bg", skin: "commercializeIV/sign_in_bg.png",
                width: 1800, height: 750, centerX: 0, centerY: 0,
              },
            },
            {
              type: "Box",
              props: { centerX: -160, centerY: 21 },
              child: [
                {
                  type: "signItem",
                  props: { var: "d1", runtime: "ui.item.signItemUI", x: -21, y: -1, width: 185, height: 457 },
                },
                { type: "signItem", props: { var: "d2", name: "d2", runtime: "ui.item.signItemUI", x: 120, y: -5 } },
                { type: "signItem", props: { var: "d3", name: "d3", runtime: "ui.item.signItemUI", x: 260, y: -10 } },
                { type: "signItem", props: { var: "d4", name: "d4", runtime: "ui.item.signItemUI", x: 400, y: -15 } },
                { type: "signItem", props: { var: "d5", name: "d5", runtime: "ui.item.signItemUI", x: 540, y: -20 } },
                { type: "signItem", props: { var: "d6", name: "d6", runtime: "ui.item.signItemUI", x: 680, y: -25 } },
              ],
            },
            {
              type: "Box",
              props: { width: 100, height: 100, centerX: 406, centerY: 49 },
              child: [
                {
                  type: "Box",
                  props: { var: "d7", width: 402, height: 531, centerX: 64, centerY: -60 },
                  child: [
                    {
                      type: "Box",
                      props: { x: 157, width: 407, height: 539, bottom: -3, anchorX: 0, anchorY: 0 },
                      child: [
                        {
                          type: "ContentNode",
                          props: {
                            url: "commercializeIV/sign_in_prize.png",
                            x: 113, y: 757, anchorX: 0.5, anchorY: 1,
                          },
                        },
                      ],
                    },
                    { type: "Box", props: { var: "d7_icon", x: 209, y: 478 } },
                    {
                      type: "sign_in_floor_ani",
                      props: {
                        runtime: "ui.ani.sign_in_floor_aniUI",
                        centerX: 617, centerY: 440, scaleX: 1.1, scaleY: 1.1,
                      },
                    },
                    {
                      type: "DigitStrip",
                      props: {
                        skin: "commercializeIV/sign_in_number_2.png", sheet: "1234567", value: "7",
                        x: 73, y: 145, width: 28, height: 40, scaleX: 0.8, scaleY: 0.8,
                      },
                    },
                    {
                      type: "Label",
                      props: {
                        text: "奥莉薇娅\n樱桃曲奇",
                        x: 14, y: 330, width: 140, height: 60,
                        fontSize: 22, bold: true, color: "#fff3c4", stroke: 2, strokeColor: "#5a1208", align: "center", leading: 6,
                      },
                    },
                  ],
                },
                {
                  type: "Image",
                  props: {
                    var: "bgMask", skin: "commercializeIV/sign_in_mask.png", sizeGrid: "40,40,40,40",
                    width: 182, height: 389, centerX: -50, centerY: -32, scaleX: 1.1, scaleY: 1.1,
                    visible: false,
                  },
                },
              ],
            },
          ],
        },
        {
          type: "Label",
          props: {
            var: "allTaken", text: "七天的礼物都已经领完了，古堡谢谢你的来访",
            height: 48, centerX: 0, bottom: 40,
            fontSize: 28, bold: true, color: "#fff3c4", stroke: 3, strokeColor: "#120a1c", valign: "middle",
            visible: false,
          },
        },
        {
          type: "Image",
          props: { var: "back_btn", skin: "commercializeIV/notice_close.png", centerX: 348, centerY: -267 },
        },
      ],
    },
  ],
});
/**
 * Type of one sign-in view, taken from the class so that it follows the tree. The cards rise in a
 * slant: from d2 to d6 each step adds 140 to x and takes 5 from y, so d4 is at 120 + 2 * 140 = 400
 * and -5 - 2 * 5 = -15. d1 breaks the pattern slightly with -21 and -1, and is the one card that
 * sets its size and has no name. bgMask is scaled by 1.1, so 182 by 389 covers about 200 by 428;
 * it follows d7 in the list and is drawn over it once visible.
 */
export type SignViewUI = InstanceType<typeof SignViewUI>;
