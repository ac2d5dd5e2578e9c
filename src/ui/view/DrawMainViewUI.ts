/*
 * Declares the fortune teller's screen with its two overlays, the odds and the rules, inside one
 * content box. Both start hidden, and each begins with a dark layer that has `mouseEnabled`, so
 * touches don't reach the buttons below. Their stacking differs: the rules are the last child and
 * lie on top by order, while the odds come before the star sign and need `zOrder: 1` to cover it.
 * The start and video buttons take almost the same place with the same skin; the video button
 * starts hidden and comes later, so if both were visible it would cover the other.
 */
import { UIBaseView } from "../../core/UIBaseView.ts";
import { defineLayout } from "../../engine/stage/defineLayout.ts";
import { dialogField } from "../parts/dialogField.ts";
import { dialogFloor } from "../parts/dialogFloor.ts";
import { dimBackground } from "../parts/dimBackground.ts";
import { PLACE_GROUND } from "../parts/placeGround.ts";

/**
 * Shared row of the odds list; the six uses add only `var` and `y`. They start at 50 and go down
 * by 30, which leaves 10 between rows of height 20, and the last ends at 200 + 20 = 220 in a field
 * of 398. The rows start hidden and with the same text, so a row needs both its own text and
 * `visible`, and a list shorter than six can leave the rest hidden.
 */
const odds = {
  text: "梦魇金币 50%",
  x: 65, width: 521, height: 20,
  fontSize: 24, bold: true, color: "#4b4023", valign: "middle", visible: false,
} as const;
/**
 * Paragraph style of the rules. Two lines need 20 + 3 + 20 = 43 and fit the height of 46; a third
 * would bring it to 66. With full-width characters of 20, a line holds about 35 of them. Labels at
 * x 8 end at 708, exactly the width of the box around them. The introduction writes `height: 74`
 * after the spread to get more room; written before it, that value would be lost.
 */
const text = { width: 700, height: 46, fontSize: 20, color: "#312c21", wordWrap: true, leading: 3 } as const;
/**
 * Frame behind a row of four example cards. `sizeGrid` keeps its borders while the middle
 * stretches, so the same picture serves for the heights 326 and 321. It sets no place or size: the
 * column is laid out by hand, and each item relies on the height of the one above. The first frame
 * ends at 179 + 326 = 505, five above the next paragraph at 510; the last starts at 960, only four
 * below a paragraph that ends at 910 + 46 = 956.
 */
const shelf = { skin: "commercializeIV/divine_illustrate_floor.png", sizeGrid: "6,8,6,8" } as const;
/**
 * Height in the frame and scale of the example cards; each use adds its `x`. With no anchor set,
 * scaling works from the top left corner, so `x` and `y` stay the place where that corner is
 * drawn. One card writes `y: 13` after the spread and sits 8 lower than its neighbours; written
 * before the spread, it would fall back to 5.
 */
const card = { y: 5, scaleX: 0.8, scaleY: 0.8 } as const;
/**
 * A whole node, not just props: the prize picture laid on the turned card in the first and the
 * last example row. Its centre is at 97, 146 in the card's own units, and the card's scale applies
 * to it as well, so it appears 97 * 0.8 = 77.6 to the right of the card's corner and 146 * 0.8 =
 * 116.8 below it. Both rows hold the same object, so code that changed it for one would change it
 * for the other.
 */
const PRIZE = {
  type: "Image",
  props: { skin: "commercializeiii/home_money_2_1.png", x: 97, y: 146, anchorX: 0.5, anchorY: 0.5 },
} as const;

/** Fortune teller: the month's star sign, and the button to the cards. */
export const DrawMainViewUI = defineLayout("ui.view.DrawMainViewUI", UIBaseView, {
  type: "UIBaseView",
  compId: 2,
  props: { runtime: "script/DrawMainView", width: 1334, height: 750, bgColor: PLACE_GROUND },
  child: [
    { type: "Box", props: { name: "bg", ...dimBackground.props, alpha: 0.68 } },
    {
      type: "Box",
      props: { var: "contentBox", height: 750, left: 0, right: 0, centerY: 0, anchorX: 0.5, anchorY: 0.5 },
      child: [
        {
          type: "Image",
          props: {
            var: "bg", skin: "commercializeIV/divine_home_bg.jpg",
            centerX: 0, centerY: 0, anchorX: 0.5, anchorY: 0.5,
          },
        },
        {
          type: "Box",
          props: { y: 568, width: 306, height: 146, centerX: 0 },
          child: [
            {
              type: "Image",
              props: { var: "startDraw_btn", skin: "commercializeIV/divine_home_button.png", y: 49, centerX: 0 },
            },
            {
              type: "Image",
              props: {
                var: "btn_video", skin: "commercializeIV/divine_home_button.png",
                y: 49, centerX: -1,
                visible: false,
              },
              child: [{ type: "Image", props: { skin: "game/video.png", x: 26, width: 36, height: 27, centerY: 0 } }],
            },
            {
              type: "Label",
              props: {
                var: "time_txt", text: "00:00:00",
                y: 93, width: 240, height: 29, centerX: 0,
                fontSize: 18, color: "#0d0c0c", align: "center", valign: "middle", wordWrap: true, leading: 10,
                visible: false,
              },
            },
          ],
        },
        {
          type: "Image",
          props: { skin: "commercializeIV/divine_home_title.png", y: 100, width: 612, height: 39, centerX: 0 },
        },
        {
          type: "Box",
          props: { var: "rulesBtn", y: 114, width: 104, height: 100, right: 30 },
          child: [
            {
              type: "Sprite",
              props: { texture: "commercializeIV/divine_home_rules.png", x: 12, y: 13.5, width: 73, height: 73 },
            },
          ],
        },
        {
          type: "Box",
          props: { var: "btn_explain", width: 121, height: 184, centerX: 565, centerY: 143, visible: false },
          child: [
            {
              type: "Image",
              props: { skin: "commercializeIV/divine_home_activity_description.png", centerX: 0, centerY: 0 },
            },
          ],
        },
        { type: "CurrencyItem", props: { runtime: "script/item/CurrencyItem", top: 0, centerX: 0 } },
        {
          type: "Image",
          props: { var: "headBackBtn", skin: "commercializeIV/divine_home_close.png", y: 21, left: 0 },
        },
        {
          type: "Box",
          props: { var: "gl", width: 1334, height: 750, centerX: 0, centerY: 0, zOrder: 1, visible: false },
          child: [
            { type: "Box", props: { ...dimBackground.props, alpha: 0.7, mouseEnabled: true } },
            {
              type: "Box",
              props: { width: 1334, height: 750 },
              child: [
                {
                  type: "Image",
                  props: { ...dialogFloor, y: 124, width: 791, height: 460, centerX: 1 },
                  child: [
                    {
                      type: "Image",
                      props: { var: "gl_btn_close", skin: "commercializeIV/notice_close.png", right: -14, top: -19 },
                    },
                  ],
                },
                {
                  type: "Image",
                  props: { ...dialogField, y: 155, width: 616, height: 398, centerX: 1 },
                  child: [
                    { type: "Label", props: { var: "lab1", y: 50, ...odds } },
                    { type: "Label", props: { var: "lab2", y: 80, ...odds } },
                    { type: "Label", props: { var: "lab3", y: 110, ...odds } },
                    { type: "Label", props: { var: "lab4", y: 140, ...odds } },
                    { type: "Label", props: { var: "lab5", y: 170, ...odds } },
                    { type: "Label", props: { var: "lab6", y: 200, ...odds } },
                  ],
                },
                // Covers the screen's own title.
                {
                  type: "Image",
                  props: {
                    skin: "commercializeIV/warehouse_tab_floor.png", sizeGrid: "12,20,12,20",
                    y: 70, width: 620, height: 58, centerX: 1,
                  },
                },
                {
                  type: "Label",
                  props: { text: "概率公示", y: 75, centerX: 1, fontSize: 38, bold: true, color: "#f3e1a1" },
                },
              ],
            },
          ],
        },
        {
          type: "Image",
          props: {
            var: "constellationImg", skin: "commercializeIV/divine_home_aquarius.png",
            centerX: -458, centerY: 113,
          },
        },
        { type: "Image", props: { var: "foretoldIcon", width: 64, height: 64, centerX: -520, y: 664 } },
        {
          type: "Label",
          props: {
            var: "foretoldName", text: "汉娜 碎片",
            height: 64, centerX: -430, y: 664,
            fontSize: 22, bold: true, color: "#f3e1a1", stroke: 3, strokeColor: "#120a1c", valign: "middle",
          },
        },
        {
          type: "Box",
          props: { var: "hello", width: 1334, height: 750, centerX: 0, centerY: 0, visible: false },
          child: [
            { type: "Box", props: { ...dimBackground.props, mouseEnabled: true } },
            {
              type: "Box",
              props: { width: 1334, height: 750 },
              child: [
                {
                  type: "Image",
                  props: { ...dialogFloor, y: 61, width: 829, height: 548, centerX: 0 },
                  child: [
                    {
                      type: "Image",
                      props: { var: "quitBtn", skin: "commercializeIV/notice_close.png", right: -10, top: 35 },
                    },
                  ],
                },
                {
                  type: "Panel",
                  props: { var: "explainPanel", x: 316, y: 147, width: 709, height: 386 },
                  child: [
                    {
                      type: "Box",
                      props: { x: -1, width: 708, height: 1352 },
                      child: [
                        {
                          type: "Label",
                          props: {
                            ...text, text: "每一轮有四张背面朝上的牌。翻开其中一张，就能得到牌上的金币、结晶或星座碎片。最多二十五轮，随时可以带着收获离开。",
                            y: 0, height: 74,
                          },
                        },
                        {
                          type: "Label",
                          props: { text: "怎么玩", x: 8, y: 79, fontSize: 24, bold: true, color: "#312c21" },
                        },
                        { type: "Label", props: { ...text, x: 8, y: 116, text: "一、点一张牌把它翻开。另外三张随后也会翻开，看看你错过了什么。" } },
                        {
                          type: "Image",
                          props: { ...shelf, y: 179, width: 688, height: 326, centerX: -4 },
                          child: [
                            { type: "Sprite", props: { texture: "commercializeIV/zb_card_2.png", x: 11, ...card } },
                            {
                              type: "Sprite",
                              props: { texture: "commercializeIV/zb_card_2_1.png", x: 189, ...card, y: 13 },
                              child: [PRIZE],
                            },
                            { type: "Sprite", props: { texture: "commercializeIV/zb_card_2.png", x: 351, ...card } },
                            { type: "Sprite", props: { texture: "commercializeIV/zb_card_2.png", x: 520, ...card } },
                          ],
                        },
                        { type: "Label", props: { ...text, x: 8, y: 510, text: "二、翻到恶魔，占卜就会中断。赶走它可以继续，否则只能空手离开。" } },
                        {
                          type: "Image",
                          props: { ...shelf, y: 583, width: 688, height: 321, centerX: -4 },
                          child: [
                            { type: "Sprite", props: { texture: "commercializeIV/zb_card_2.png", x: 11, ...card } },
                            {
                              type: "Sprite",
                              props: { texture: "commercializeIV/zb_card_2_2.png", x: 181.5, ...card },
                            },
                            {
                              type: "Sprite",
                              props: { texture: "commercializeIV/zb_card_3_1.png", x: 351, ...card },
                            },
                            { type: "Sprite", props: { texture: "commercializeIV/zb_card_2.png", x: 520, ...card } },
                          ],
                        },
                        { type: "Label", props: { ...text, x: 8, y: 910, text: "三、每到第五轮是黄金轮：没有恶魔，翻开的牌一定有奖。" } },
                        {
                          type: "Image",
                          props: { ...shelf, y: 960, width: 688, height: 326, centerX: -9 },
                          child: [
                            { type: "Sprite", props: { texture: "commercializeIV/zb_card_1.png", x: 11, ...card } },
                            {
                              type: "Sprite",
                              props: { texture: "commercializeIV/zb_card_1_1.png", x: 181.5, ...card },
                              child: [PRIZE],
                            },
                            { type: "Sprite", props: { texture: "commercializeIV/zb_card_1.png", x: 351, ...card } },
                            { type: "Sprite", props: { texture: "commercializeIV/zb_card_1.png", x: 520, ...card } },
                          ],
                        },
                        { type: "Label", props: { ...text, x: 1, y: 1297, text: "每天第一次占卜免费，之后每次需要看完一段视频。" } },
                      ],
                    },
                  ],
                },
              ],
            },
          ],
        },
      ],
    },
  ],
});
/**
 * Two parts are called `bg`: the dark layer, first in the child list, has it as `name`, the
 * background picture as `var`, so the two ways to look one up give different nodes. The rules box
 * is 1352 high in a panel of 386, and its last paragraph ends at 1297 + 46 = 1343, so more text
 * below needs a taller box. `foretoldIcon` and `foretoldName` share y 664 and height 64 with their
 * centres 90 apart, which makes them one row that has to move together.
 */
export type DrawMainViewUI = InstanceType<typeof DrawMainViewUI>;
