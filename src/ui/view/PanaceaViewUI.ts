/*
 * Sets three draw stalls side by side, each with a title, a price row, an info button and an
 * effect. The numbers in the vars follow the record and not the screen: 1 is the middle stall, 2
 * the left and 3 the right. Stalls are 480 wide but closer together than that, so the left one
 * overlaps the middle by 65 and the right one by 71, and both paint over it. The bare imports run
 * the effect modules, which the record names only by runtime strings.
 */
import { UIBaseView } from "../../core/UIBaseView.ts";
import { defineLayout } from "../../engine/stage/defineLayout.ts";
import "../ani/shop_artifact_aniUI.ts";
import "../ani/shop_box_aniUI.ts";
import "../ani/shop_panacea_aniUI.ts";
import { PLACE_GROUND } from "../parts/placeGround.ts";

/**
 * Price at the right end of the row. The 5000 is only a starting text; the second stall replaces
 * it with 100, which works because its text key comes after the spread.
 */
const label = {
  text: "5000",
  width: 55, centerX: 51, centerY: 153,
  fontSize: 21, color: "#ffffff", stroke: 2, strokeColor: "#00465b",
} as const;
/**
 * Left end of the price row, on the same centerY of 153 as the icon and the price, so moving the
 * row means changing all three fragments. This object is passed whole as props to three labels,
 * not spread into copies, so writing to it would touch all three.
 */
const caption = {
  text: "消耗",
  centerX: -59, centerY: 153,
  fontSize: 22, color: "#d8f3e4", stroke: 2, strokeColor: "#00465b",
} as const;
/**
 * Sits between caption and price. No width is given, so the drawn size depends on the picture: one
 * 256 wide comes out at 51.2. The skin is added at each use, as the first stall shows a different
 * currency from the other two.
 */
const currency = { centerX: 3, centerY: 153, scaleX: 0.2, scaleY: 0.2 } as const;
/**
 * Info button to the right of the draw button and roughly level with it. Each stall adds its own
 * var, which is what tells the three apart.
 */
const info = { skin: "commercializeIV/shop_tips.png", centerX: 159, centerY: 206 } as const;

/** Alchemist's shop with three draws: a potion, a chest and a mirror. */
export const PanaceaViewUI = defineLayout("ui.view.PanaceaViewUI", UIBaseView, {
  type: "UIBaseView",
  compId: 2,
  props: { runtime: "script/PanaceaView", width: 1334, height: 750, bgColor: PLACE_GROUND },
  child: [
    {
      type: "Box",
      props: { var: "contentBox", height: 750, left: 0, right: 0, centerY: 0, anchorX: 0.5, anchorY: 0.5 },
      child: [
        {
          type: "Image",
          props: {
            name: "bg", skin: "commercializeIV/shop_bg.jpg",
            width: 1800, height: 750, centerX: 0, centerY: 0,
          },
        },
        {
          type: "Box",
          props: { width: 480, height: 603, centerX: 40, centerY: 21 },
          child: [
            {
              type: "Image",
              props: { var: "drawBtn1", skin: "commercializeIV/shop_panacea_2.png", centerX: -23, centerY: 206 },
            },
            {
              type: "Image",
              props: { name: "title_1", skin: "commercializeIV/shop_panacea_1.png", centerX: -14, centerY: -201 },
            },
            { type: "Label", props: caption },
            { type: "Label", props: { var: "priceText1", ...label } },
            { type: "Image", props: { skin: "commercializeiii/home_money_1_1.png", ...currency } },
            { type: "Image", props: { var: "infoBtn1", ...info } },
            {
              type: "shop_panacea_ani",
              props: { var: "poolEffect1", runtime: "ui.ani.shop_panacea_aniUI", x: 225, y: 376 },
            },
          ],
        },
        {
          type: "Box",
          props: { width: 480, height: 603, centerX: -375, centerY: 32 },
          child: [
            {
              type: "Image",
              props: { var: "drawBtn2", skin: "commercializeIV/shop_box_2.png", centerX: -17, centerY: 199 },
            },
            {
              type: "Image",
              props: { name: "title", skin: "commercializeIV/shop_box_1.png", centerX: -10, centerY: -165 },
            },
            { type: "Label", props: caption },
            { type: "Label", props: { var: "priceText2", ...label, text: "100" } },
            { type: "Image", props: { skin: "commercializeiii/home_money_2_1.png", ...currency } },
            { type: "Image", props: { var: "infoBtn2", ...info } },
            { type: "shop_box_ani", props: { var: "poolEffect2", runtime: "ui.ani.shop_box_aniUI", x: 225, y: 401 } },
          ],
        },
        {
          type: "Box",
          props: { width: 480, height: 603, centerX: 449, centerY: 32 },
          child: [
            {
              type: "Image",
              props: { var: "drawBtn3", skin: "commercializeIV/shop_artifact_2.png", centerX: -21, centerY: 202 },
            },
            {
              type: "Image",
              props: { name: "title_1", skin: "commercializeIV/shop_artifact_1.png", centerX: -13, centerY: -211 },
            },
            { type: "Label", props: caption },
            { type: "Label", props: { var: "priceText3", ...label } },
            { type: "Image", props: { skin: "commercializeiii/home_money_2_1.png", ...currency } },
            { type: "Image", props: { var: "infoBtn3", ...info } },
            {
              type: "shop_artifact_ani",
              props: { var: "crystal", runtime: "ui.ani.shop_artifact_aniUI", x: 225, y: 385 },
            },
          ],
        },
        { type: "CurrencyItem", props: { var: "view_currency", runtime: "script/item/CurrencyItem" } },
        {
          type: "Image",
          props: { var: "quitBtn", skin: "gameiii/dream_close.png", y: 49, left: 3, anchorX: 0.5, anchorY: 0.5 },
        },
      ],
    },
  ],
});
/**
 * The effects are not named evenly: the first two stalls have poolEffect1 and poolEffect2, but the
 * third has crystal, so a loop that builds the name from the stall number misses it.
 */
export type PanaceaViewUI = InstanceType<typeof PanaceaViewUI>;
