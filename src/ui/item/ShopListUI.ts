/*
 * Lays out a list that scrolls sideways, with one row of character cards made from a single
 * template cell. The parts of the cell carry a name instead of a var, because the cell is repeated
 * and code has to look them up within one card. The cell itself starts hidden, so code that fills
 * a card must also show it. A card stacks a coloured background, the character's picture and an
 * image of the name, with a fragment bar and a button below.
 */
import { UIBaseView } from "../../core/UIBaseView.ts";
import { defineLayout } from "../../engine/stage/defineLayout.ts";

/** The catalogue's row of characters. */
export const ShopListUI = defineLayout("ui.item.ShopListUI", UIBaseView, {
  type: "UIBaseView",
  compId: 2,
  props: { runtime: "script/item/ShopList", width: 1064, height: 600 },
  child: [
    {
      type: "List",
      props: {
        var: "itemList",
        width: 1109, height: 600,
        repeatX: 5, repeatY: 1, spaceX: 35, clipMarginX: 350, elasticEnabled: true, mouseEnabled: true,
      },
      child: [
        {
          type: "Box",
          props: { renderType: "render", y: -14, width: 236, height: 483, visible: false },
          child: [
            {
              type: "Image",
              props: {
                name: "cardBg", skin: "skinIconiii/card_blue.png",
                x: 120.5, y: 261, width: 275, height: 486, pivotX: 138, pivotY: 243,
              },
            },
            {
              type: "Image",
              props: {
                name: "itemSkin", skin: "skinIconiii/card_1010_1.png",
                x: -11.5, y: 36, width: 264, height: 468,
              },
            },
            {
              type: "Image",
              props: {
                name: "btn_Ok", skin: "commercializeIV/role_i_button_1.png",
                width: 198, height: 50, bottom: -114, centerX: 15,
              },
              child: [
                {
                  type: "Image",
                  props: { name: "redDot", skin: "commercializeiii/sign_in_red.png", right: -10, top: -10, visible: false },
                },
              ],
            },
            {
              type: "Image",
              props: {
                name: "btn_toget", skin: "commercializeIV/role_i_button_2.png",
                width: 198, height: 50, bottom: -114, centerX: 15,
                visible: false,
              },
            },
            {
              type: "Image",
              props: {
                name: "hasRoleicon", skin: "commercializeIV/role_i_owned.png",
                width: 198, height: 50, bottom: -114, centerX: 15,
              },
            },
            {
              type: "Box",
              props: { name: "getRoleInfo", y: 14, width: 221, height: 434, mouseEnabled: true },
            },
            {
              type: "Label",
              props: {
                text: "等级",
                centerX: 57, centerY: 186,
                fontSize: 15, color: "#ffffff", visible: false,
              },
            },
            {
              type: "Label",
              props: {
                text: "姓名",
                centerX: -45, centerY: 186,
                fontSize: 20, color: "#ffffff", visible: false,
              },
            },
            {
              type: "Image",
              props: { name: "fragment_lab", x: 47, y: 517 },
              child: [
                {
                  type: "Label",
                  props: {
                    name: "fragment_num", text: "0/60",
                    y: -11, centerX: 87,
                    fontSize: 18, bold: true, color: "#ffffff",
                  },
                },
                {
                  type: "Image",
                  props: {
                    name: "fragment_floor", skin: "commercializeIV/role_i_jindu_1.png",
                    x: 32.4, y: 11, width: 110, height: 15,
                  },
                },
                {
                  type: "Image",
                  props: {
                    name: "fragment_fill", skin: "commercializeIV/role_i_jindu_2.png",
                    x: 32, y: 11, width: 0, height: 15,
                  },
                },
                {
                  type: "Image",
                  props: {
                    name: "fragment_icon", skin: "commercializeIV/role_i_fragment.png",
                    x: 19.4, y: 0.5,
                  },
                },
              ],
            },
            {
              type: "Label",
              props: {
                name: "wayToGet", text: "七日签到",
                width: 220, height: 26, bottom: -56, centerX: 15,
                fontSize: 20, bold: true, color: "#ffffff", align: "center", valign: "middle",
                visible: false,
              },
            },
            {
              type: "Image",
              props: {
                name: "Limit", skin: "commercializeIV/limited_corner.png",
                width: 73, height: 71, right: 0, top: 16,
                visible: false,
              },
              child: [
                {
                  type: "Label",
                  props: {
                    text: "限定",
                    x: 38.5, y: 5, rotation: 43,
                    fontSize: 22, color: "#fff3d0", align: "center",
                  },
                },
              ],
            },
            {
              type: "Image",
              props: {
                name: "itemName", skin: "skinIconiii/card_1010_3.png",
                x: -18, y: 30, width: 280, height: 480,
              },
            },
          ],
        },
      ],
    },
  ],
});
/**
 * Instance type for code that fills the row. btn_Ok, btn_toget and hasRoleicon share one place,
 * and only btn_toget starts hidden, so each card has to pick one. redDot is a child of btn_Ok and
 * vanishes with it. wayToGet lies over the strip of fragment_lab, so these two compete as well.
 * The bottom of -114 puts the buttons below the 483 high cell, ending at 597. Five cells need 5 *
 * 236 + 4 * 35 = 1320, more than the list's 1109. fragment_fill starts at 0 over a floor of 110,
 * so 30 of 60 would be 55.
 */
export type ShopListUI = InstanceType<typeof ShopListUI>;
