/*
 * Puts a character's model area on the left and two alternative panels on the right.
 * roleStoryPanel starts visible and roleInfoPanel hidden, both at x 42.5 of the same box, so a
 * change of tab has to switch both flags, besides the backgrounds and captions that each tab has
 * for itself. modelAnchor is an empty node at y 702, level with the lower edge of dragArea, 82 +
 * 26 + 594. Its zOrder of 1 lifts it over siblings declared later, such as leaveBtn. The contents
 * of the loadingPie box come from a shared part.
 */
import { UIBaseView } from "../../core/UIBaseView.ts";
import { defineLayout } from "../../engine/stage/defineLayout.ts";
import { loadingPie } from "../parts/loadingPie.ts";
import { nameStrip } from "../parts/nameStrip.ts";
import { PLACE_GROUND } from "../parts/placeGround.ts";

/**
 * Stretches a tab's background over its whole button of 165 by 47, so a resized button needs no
 * second edit for it. With the sizeGrid of 12,20,12,20 the borders keep their size and a middle of
 * 125 by 23 is scaled. The two buttons touch, as 110 + 165 = 275 is the x of the second, so a new
 * width for the first also calls for a new x there. The captions do not use this and set no size.
 */
const stretched = { left: 0, right: 0, top: 0, bottom: 0 } as const;

/** A character's model, abilities and story. */
export const RoleDataViewUI = defineLayout("ui.view.RoleDataViewUI", UIBaseView, {
  type: "UIBaseView",
  compId: 2,
  props: { runtime: "script/RoleDataView", width: 1334, height: 750, bgColor: PLACE_GROUND },
  child: [
    {
      type: "Box",
      props: { var: "contentBox", height: 750, left: 0, right: 0, centerY: 0 },
      child: [
        {
          type: "Image",
          props: { skin: "commercializeIV/role_i_bg.jpg", width: 1800, height: 750, centerX: 0, centerY: 0 },
        },
        {
          type: "Box",
          props: { height: 750, right: 131, centerY: 0 },
          child: [
            {
              type: "Box",
              props: { width: 477, height: 728, centerX: -632, centerY: 0, anchorX: 0.5, anchorY: 0.92, zOrder: 1 },
              child: [
                {
                  type: "Box",
                  props: {
                    var: "namePlate",
                    y: 271, width: 96, height: 232, centerX: -81, anchorX: 0.5, anchorY: 0.5,
                  },
                  child: [
                    { type: "Image", props: { ...nameStrip, x: 11, y: 5, width: 46, height: 219 } },
                    {
                      type: "Label",
                      props: {
                        var: "skinName_txt", text: "夏雷尔.德莱科特",
                        y: 5, width: 45, height: 217, centerX: -16,
                        fontSize: 24, bold: true, color: "#ffc376", align: "center", valign: "middle", wordWrap: true,
                      },
                    },
                  ],
                },
              ],
            },
            {
              type: "Box",
              props: { x: 34, width: 550, height: 750, centerY: -18 },
              child: [
                {
                  type: "RoleDataStory",
                  props: { var: "roleStoryPanel", runtime: "script/item/RoleDatastory", x: 42.5, centerY: -11 },
                },
                {
                  type: "Box",
                  props: { var: "btn_attribute", x: 110, width: 165, height: 47, bottom: 51 },
                  child: [
                    {
                      type: "Image",
                      props: {
                        var: "attrTabBg", skin: "commercializeIV/warehouse_tab_floor.png", sizeGrid: "12,20,12,20",
                        ...stretched,
                      },
                    },
                    {
                      type: "Image",
                      props: {
                        var: "attrTabCaption", skin: "commercializeIV/role_i_attribute_1.png",
                        y: 14, centerX: 0,
                      },
                    },
                  ],
                },
                {
                  type: "Box",
                  props: { var: "btn_story", x: 275, width: 165, height: 47, bottom: 51 },
                  child: [
                    {
                      type: "Image",
                      props: {
                        var: "storyTabBg", skin: "commercializeIV/warehouse_tab_floor_1.png", sizeGrid: "12,20,12,20",
                        ...stretched,
                      },
                    },
                    {
                      type: "Image",
                      props: {
                        var: "storyTabCaption", skin: "commercializeIV/role_i_story_tab_2.png",
                        centerX: 0, centerY: 0,
                      },
                    },
                  ],
                },
                {
                  type: "RoleDataInfo",
                  props: {
                    var: "roleInfoPanel", runtime: "script/item/RoleDataInfo",
                    x: 42.5, y: 99,
                    visible: false,
                  },
                },
              ],
            },
          ],
        },
        {
          type: "Box",
          props: { y: 82, left: 66 },
          child: [
            {
              type: "Box",
              props: {
                var: "loadingPie",
                x: 278, y: 274, width: 150, height: 100, anchorX: 0.5, anchorY: 0.5, zOrder: 1,
              },
              child: [...loadingPie],
            },
            { type: "Box", props: { var: "dragArea", x: 2, y: 26, width: 528, height: 594 } },
          ],
        },
        { type: "Box", props: { var: "modelAnchor", x: 283, y: 702, anchorX: 0.5, anchorY: 0.92, zOrder: 1 } },
        { type: "CurrencyItem", props: { runtime: "script/item/CurrencyItem" } },
        { type: "Image", props: { var: "leaveBtn", skin: "gameiii/dream_close.png", y: 21, left: 0 } },
      ],
    },
  ],
});
/**
 * Type for code that holds the view. The tree also places RoleDataStory, RoleDataInfo and
 * CurrencyItem, each with a runtime of its own, so what lies inside those three is not described
 * by this layout and has to be changed where they are defined.
 */
export type RoleDataViewUI = InstanceType<typeof RoleDataViewUI>;
