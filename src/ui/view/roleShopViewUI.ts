/*
 * Lays out the catalogue with two ShopList nodes on the same spot, one for each tab. hiderList
 * starts visible and monsterList hidden, so a change of tab has to flip both or the lists cover
 * each other. The tab pictures start to match, with hiderTab ending in 1 and hunterTab in 2.
 */
import { UIBaseView } from "../../core/UIBaseView.ts";
import { defineLayout } from "../../engine/stage/defineLayout.ts";
import { PLACE_GROUND } from "../parts/placeGround.ts";

/**
 * Red dot shared by both tabs and hidden at first. It is placed from the right and lower edges
 * because the tabs are 89 and 72 high: both end at 47 (-42 + 89 and -25 + 72), so bottom 34 puts
 * the dots level.
 */
const tabDot = { name: "redDot", skin: "commercializeiii/sign_in_red.png", right: -8, bottom: 34, visible: false } as const;

/** Catalogue of all characters. */
export const roleShopViewUI = defineLayout("ui.view.roleShopViewUI", UIBaseView, {
  type: "UIBaseView",
  compId: 2,
  props: { runtime: "script/roleShopView", width: 1334, height: 750, bgColor: PLACE_GROUND, left: 0, right: 0, centerY: 0 },
  child: [
    {
      type: "Box",
      props: { var: "contentBox", height: 750, left: 0, right: 0, centerY: 0, anchorX: 0.5, anchorY: 0.5 },
      child: [
        {
          type: "Image",
          props: {
            skin: "commercializeIV/role_i_bg.jpg",
            width: 1800, height: 750, centerX: 0, centerY: 0, anchorX: 0.5, anchorY: 0.5, zOrder: -1,
          },
        },
        { type: "ShopList", props: { var: "hiderList", runtime: "script/item/ShopList", centerX: -31, centerY: 30 } },
        {
          type: "ShopList",
          props: { var: "monsterList", runtime: "script/item/ShopList", centerX: -31, centerY: 30, visible: false },
        },
        { type: "CurrencyItem", props: { runtime: "script/item/CurrencyItem", top: 0, centerX: 0 } },
        {
          type: "Box",
          props: { width: 385, height: 47, top: 52, centerX: -250 },
          child: [
            {
              type: "Box",
              props: { var: "hiderTab", y: -42, width: 136, height: 89, centerX: -57 },
              child: [
                { type: "Image", props: { skin: "commercializeIV/role_i_tab_hide_oneself_1.png", x: -3, bottom: 0 } },
                { type: "Image", props: { ...tabDot } },
              ],
            },
            {
              type: "Box",
              props: { var: "hunterTab", y: -25, width: 142, height: 72, centerX: 103 },
              child: [
                { type: "Image", props: { skin: "commercializeIV/role_i_tab_hunt_2.png", bottom: 0 } },
                { type: "Image", props: { ...tabDot } },
              ],
            },
          ],
        },
        { type: "Image", props: { var: "quitBtn", skin: "gameiii/dream_close.png", left: 0, top: 20 } },
      ],
    },
  ],
});
/**
 * Instance type that follows the class. The tab pictures have neither var nor name, so code can
 * reach them only by their place as first child, before the dot.
 */
export type roleShopViewUI = InstanceType<typeof roleShopViewUI>;
