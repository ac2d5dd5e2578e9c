/*
 * Declares the sell dialog: a dark box over the whole stage, then a centred box with the goods'
 * icon, unit price, a count with plus and minus, the total and the confirm button. The dark box
 * takes its size from `wholeStage`, far larger than the 1334 by 750 design, so it still reaches
 * the edges on other stage shapes. The field, the icon and the price box are siblings of the
 * dialog picture, not children, so moving that picture leaves them behind.
 */
import { UIBaseView } from "../../core/UIBaseView.ts";
import { defineLayout } from "../../engine/stage/defineLayout.ts";
import { dialogField } from "../parts/dialogField.ts";
import { dialogFloor } from "../parts/dialogFloor.ts";
import { wholeStage } from "../parts/wholeStage.ts";

/**
 * Text style shared by the heading and the amount of the total row, without size or place. The
 * amount spreads it before its own `color`, so #625846 wins over #50483a; spread last, it would
 * undo that colour. The heading has no key in common with it, so there the order is free. The unit
 * price doesn't use it and sets its own larger font size, 31.
 */
const caption = { fontSize: 25, bold: true, color: "#50483a", valign: "middle" } as const;

/** Dialog to sell goods of a stack. */
export const BackTipViewUI = defineLayout("ui.view.BackTipViewUI", UIBaseView, {
  type: "UIBaseView",
  compId: 2,
  props: {
    runtime: "script/BackTipView",
    width: 1334, height: 750, left: 0, right: 0, top: 0, bottom: 0,
    mouseEnabled: true,
  },
  child: [
    {
      type: "Box",
      props: { var: "bg", ...wholeStage, bgColor: "#000000", alpha: 0.6 },
    },
    {
      type: "Box",
      props: { var: "contentBox", width: 1334, height: 750, centerX: 0, centerY: 0 },
      child: [
        {
          type: "Image",
          props: { ...dialogFloor, y: 129, width: 845, height: 500, centerX: 0 },
          child: [
            {
              type: "Label",
              props: {
                var: "c",
                width: 785, height: 366, centerX: 0, centerY: 23, anchorX: 0.5, anchorY: 0.5,
                fontSize: 20, color: "#312c21", wordWrap: true, leading: 10,
              },
            },
            {
              type: "Image",
              props: { var: "exitBtn", skin: "commercializeIV/notice_close.png", right: -20, top: -18 },
            },
            { type: "Image", props: { name: "head", skin: "commercializeIV/sell_head.png", top: -18, centerX: 0 } },
          ],
        },
        {
          type: "Image",
          props: { ...dialogField, x: 323, y: 232, width: 685, height: 236 },
        },
        {
          type: "Image",
          props: {
            var: "icon", skin: "commercializeiii/home_money_2_1.png",
            x: 503, y: 260, width: 148, height: 148,
          },
        },
        {
          type: "Box",
          props: { x: 577, y: 209, width: 409, height: 304 },
          child: [
            {
              type: "Label",
              props: {
                text: "单价",
                x: 95, width: 60, height: 35, centerY: -75,
                fontSize: 31, bold: true, color: "#50483a",
              },
            },
            {
              type: "Box",
              props: { x: 152, y: 61, width: 178, height: 37 },
              child: [
                {
                  type: "Image",
                  props: {
                    var: "priceIcon", skin: "commercializeiii/home_money_1_1.png",
                    x: 13, width: 25, height: 25, centerY: -2,
                  },
                },
                {
                  type: "Label",
                  props: {
                    var: "price", text: "×100",
                    x: 41, width: 60, height: 35,
                    fontSize: 31, bold: true, color: "#50483a",
                  },
                },
              ],
            },
            {
              type: "Box",
              props: { x: 130.5, y: 145, width: 144, height: 44 },
              child: [
                {
                  type: "Image",
                  props: { skin: "commercializeIV/sell_floor.png", height: 25, left: 0, right: 0, centerY: 0 },
                },
                {
                  type: "Image",
                  props: {
                    var: "plusBtn", skin: "commercializeIV/sell_add.png",
                    y: 7, width: 32, height: 32, right: 0,
                  },
                },
                {
                  type: "Label",
                  props: {
                    var: "sellCountLabel", text: "0",
                    x: 29, y: 5, width: 86, height: 35,
                    fontSize: 25, bold: true, color: "#fff3d0", align: "center", valign: "middle",
                  },
                },
                {
                  type: "Image",
                  props: { var: "minusBtn", skin: "commercializeIV/sell_hreduce.png", y: 7.5, height: 32, left: 0 },
                },
              ],
            },
            {
              type: "Box",
              props: { width: 226, height: 35, left: 15, bottom: -6 },
              child: [
                { type: "Label", props: { text: "总计：", x: -28, width: 93, height: 35, centerY: -2, ...caption } },
                {
                  type: "Label",
                  props: {
                    var: "sell", text: "×1000", ...caption,
                    x: 109, width: 217, height: 35, centerY: 1,
                    color: "#625846",
                  },
                },
                {
                  type: "Image",
                  props: {
                    var: "sellIcon", skin: "commercializeiii/home_money_1_1.png",
                    x: 73, width: 36, height: 36, centerY: -2,
                  },
                },
              ],
            },
          ],
        },
        { type: "Image", props: { var: "confirmBtn", skin: "commercializeIV/popup_button.png", y: 533, centerX: 0 } },
      ],
    },
  ],
});
/**
 * The positions inside the rows depend on each other, which matters when code resizes a member of
 * this type. In the total row the icon spans 73 to 73 + 36 = 109, just where the amount begins. In
 * the count row, 144 wide, the label runs from 29 to 115 and centres its text on 72, the middle
 * between the two buttons. Plus is bound to the right edge and minus to the left, so a wider row
 * moves the plus button but not the label.
 */
export type BackTipViewUI = InstanceType<typeof BackTipViewUI>;
