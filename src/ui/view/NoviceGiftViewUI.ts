/*
 * Shows a row of four reward cells, a password input and two buttons over a dimmed background,
 * which comes first in the list so that the rest paints on top of it. The cells come from one
 * helper and differ in position, picture and title. The confirm button starts at y 602, below the
 * panel's lower edge at 175 + 400 = 575, so a taller panel would run under it.
 */
import { UIBaseView } from "../../core/UIBaseView.ts";
import { defineLayout } from "../../engine/stage/defineLayout.ts";
import type { LayoutNode } from "../../engine/stage/LayoutRecord.ts";
import { dimBackground } from "../parts/dimBackground.ts";

/**
 * Builds one reward cell around its centre, so x is the middle: cells at 145 and 313 are 168 apart
 * and, being 148 wide, leave a gap of 20. The labels have negative y and sit above the cell, whose
 * top is at 140 - 74 = 66 in the row, so the title starts at 17 and the count at 40. The names
 * rewardicon and rewardNum repeat in each cell, so search within one cell. The satisfies check
 * tests the shape without widening the literal types.
 */
const cell = (x: number, skin: string, name: string) => ({
  type: "Box",
  props: { x, y: 140, width: 148, height: 148, anchorX: 0.5, anchorY: 0.5 },
  child: [
    { type: "Image", props: { name: "rewardicon", skin, width: 128, height: 128, centerX: 0, centerY: 0 } },
    {
      type: "Label",
      props: {
        text: name,
        x: 3, y: -49, width: 141, height: 20,
        fontSize: 21, bold: true, color: "#312c21", align: "center",
      },
    },
    {
      type: "Label",
      props: {
        name: "rewardNum", text: "X1",
        x: 5, y: -26, width: 140, height: 24,
        fontSize: 21, bold: true, color: "#4a5943", align: "center",
      },
    },
  ],
}) as const satisfies LayoutNode;

/** Gifts for new players with a password. */
export const NoviceGiftViewUI = defineLayout("ui.view.NoviceGiftViewUI", UIBaseView, {
  type: "UIBaseView",
  compId: 2,
  props: { runtime: "script/NoviceGiftView", width: 1334, height: 750, left: 0, right: 0, top: 0, bottom: 0 },
  child: [
    dimBackground,
    {
      type: "Box",
      props: { var: "box_getGift", width: 1334, height: 750, centerX: 0, centerY: 0 },
      child: [
        {
          type: "Image",
          props: {
            skin: "commercializeIV/popup_floor.png", sizeGrid: "35,39,41,40",
            y: 175, width: 743, height: 400, centerX: 13,
          },
        },
        {
          type: "Image",
          props: {
            var: "okBtn", skin: "commercializeIV/popup_button.png",
            y: 602, width: 264, height: 65, centerX: 0,
          },
        },
        {
          type: "Box",
          props: { width: 774, height: 233, centerX: -11, centerY: -29 },
          child: [
            cell(145, "commercializeiii/boss_pass_check.png", "暗影通行证"),
            cell(313, "commercializeiii/home_money_2_1.png", "灵魂结晶"),
            cell(483, "commercializeiii/home_money_2_1.png", "灵魂结晶"),
            cell(654, "commercializeiii/home_money_2_1.png", "我是奖励"),
          ],
        },
        {
          type: "TextInput",
          props: {
            prompt: "请输入口令",
            x: 501, y: 483, width: 332, height: 35,
            promptColor: "#c8c85e", fontSize: 30, color: "#fff3d0", bgColor: "#2a2620", align: "center",
            multiline: true, wordWrap: true, leading: 5,
          },
        },
        {
          type: "Image",
          props: {
            var: "exitBtn", skin: "commercializeIV/notice_close.png",
            width: 58, height: 59, centerX: 385, centerY: -197,
          },
        },
      ],
    },
  ],
});
export type NoviceGiftViewUI = InstanceType<typeof NoviceGiftViewUI>;
