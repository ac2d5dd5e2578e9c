/*
 * Declares the backpack screen as one nested record and lets `defineLayout` make a class from it
 * on top of `UIBaseView`. A grid of goods fills the left side, a bar of three tabs lies below it,
 * and the right side belongs to either the empty hint or the detail pane. The hint starts visible
 * and the pane hidden, in nearly the same place (`centerX` 369 and 380), so code that shows one
 * has to hide the other. Parts with `var` are named for the view as a whole, while parts inside a
 * repeated list cell carry `name`, since each cell has its own copy.
 */
import { UIBaseView } from "../../core/UIBaseView.ts";
import { defineLayout } from "../../engine/stage/defineLayout.ts";

/**
 * Puts the anchor in the middle of a node, so that scaling or turning works from its centre and
 * not from its top left corner. It sets no position: each use adds its own edges or centre
 * offsets, and as none of them shares a key with this object, the place of the spread doesn't
 * matter. The background picture shows the sum for a wide stage: 1800 wide on a design width of
 * 1334, it reaches (1800 - 1334) / 2 = 233 beyond each side, which covers stages up to 1800 wide.
 */
const centred = { anchorX: 0.5, anchorY: 0.5 } as const;
/**
 * Ties all four edges to the parent at distance 0, so the node takes its size from the parent and
 * needs no width or height. That lets one tab picture fit three boxes of different width, 205, 204
 * and 199, each 41 high. Adding a fixed width to such a node would set two rules for the same
 * size.
 */
const stretched = { left: 0, right: 0, top: 0, bottom: 0 } as const;
/**
 * Background of a chosen tab, cut in nine by `sizeGrid` so that its borders keep their size while
 * the middle stretches. In the first tab, 205 by 41, the margins take 12 + 12 of the height and 20
 * + 20 of the width, which leaves 17 and 165 for the middle. All three tabs hold it as first
 * child, under the caption picture. Only the first shows it at the start; the other two write
 * `visible: false` after the spread. Those two also have no `var`, so code that switches tabs has
 * to reach them through their box.
 */
const floor = { skin: "commercializeIV/warehouse_tab_floor.png", sizeGrid: "12,20,12,20", ...stretched } as const;
/**
 * Thin line between two tabs; `x` comes from each use. The bar starts at x 32 in the row, so 202
 * and 406 become 234 and 438, right at the seams where the second box (235) and the third box
 * (439) begin. Move a tab box and its line has to move too. The tab boxes come after the bar in
 * the child list and are drawn over it, so the background of the first tab, which reaches to 31 +
 * 205 = 236, covers the line at its right edge.
 */
const divider = { skin: "commercializeIV/warehouse_tab_line.png", y: 6, width: 2, height: 25 } as const;

/** All goods of the player. */
export const BackPackViewUI = defineLayout("ui.view.BackPackViewUI", UIBaseView, {
  type: "UIBaseView",
  compId: 2,
  props: { runtime: "script/BackPackView", width: 1334, height: 750, left: 0, right: 0, centerY: 0 },
  child: [
    {
      type: "Box",
      props: { var: "contentView", height: 750, left: 0, right: 0, centerY: 0, ...centred },
      child: [
        {
          type: "Image",
          props: {
            skin: "commercializeIV/warehouse_bg.jpg", ...centred,
            width: 1800, height: 750, centerX: 0, centerY: 0,
          },
        },
        {
          type: "Box",
          props: { height: 750, left: 0, right: 0, centerY: 0, ...centred },
          child: [
            {
              type: "Box",
              props: { height: 750, left: 0, right: 0, centerY: 0 },
              child: [
                {
                  type: "List",
                  props: {
                    var: "propList", ...centred,
                    width: 691, height: 505, left: 84, top: 100,
                    repeatX: 5, repeatY: 4, spaceX: 7, spaceY: 6, elasticEnabled: true, mouseEnabled: true,
                  },
                  child: [
                    {
                      type: "Box",
                      props: { renderType: "render", x: 9, y: 3, width: 121, height: 121 },
                      child: [
                        {
                          type: "Image",
                          props: {
                            name: "bg", skin: "commercializeIV/warehouse_floor.png", sizeGrid: "41,25,54,24",
                            ...centred,
                            width: 116, height: 116, centerX: 0, centerY: 0,
                          },
                        },
                        {
                          type: "Image",
                          props: {
                            name: "emptyFrame", skin: "commercializeIV/warehouse_empty.png", sizeGrid: "41,25,54,24",
                            width: 116, height: 116, centerX: 0, centerY: 0,
                            visible: false,
                          },
                        },
                        {
                          type: "Image",
                          props: {
                            name: "selectFrame", skin: "commercializeIV/skin_select.png", sizeGrid: "20,20,20,20",
                            width: 128, height: 128, centerX: 0, centerY: 0, pivotX: 63, pivotY: 63,
                            visible: false,
                          },
                        },
                        {
                          type: "Image",
                          props: { name: "itemIcon", width: 80, height: 80, centerX: 0, centerY: 0, ...centred },
                        },
                        {
                          type: "Label",
                          props: {
                            name: "propNum", text: "99",
                            x: 37, y: 83, width: 73, height: 35,
                            fontSize: 26, bold: true, color: "#ffffff", stroke: 2, strokeColor: "#1c252a",
                            align: "right",
                          },
                        },
                      ],
                    },
                  ],
                },
                {
                  type: "Box",
                  props: { width: 665, height: 73, left: 97, bottom: 13 },
                  child: [
                    {
                      type: "Image",
                      props: {
                        skin: "commercializeIV/warehouse_tab_floor_1.png", sizeGrid: "12,20,12,20",
                        x: 32, y: 21, width: 608, height: 38,
                      },
                      child: [
                        { type: "Image", props: { x: 202, ...divider } },
                        { type: "Image", props: { x: 406, ...divider } },
                      ],
                    },
                    {
                      type: "Box",
                      props: { var: "allTabBox", x: 31, y: 20, width: 205, height: 41 },
                      child: [
                        { type: "Image", props: { var: "floor1", ...floor } },
                        {
                          type: "Image",
                          props: {
                            var: "attribute", skin: "commercializeIV/warehouse_all_1.png",
                            centerX: 0, centerY: 0,
                          },
                        },
                      ],
                    },
                    {
                      type: "Box",
                      props: { var: "cardTabBox", x: 235, y: 20, width: 204, height: 41 },
                      child: [
                        { type: "Image", props: { ...floor, visible: false } },
                        {
                          type: "Image",
                          props: {
                            var: "cardbtn", skin: "commercializeIV/warehouse_card_2.png",
                            centerX: 0, centerY: 0,
                          },
                        },
                      ],
                    },
                    {
                      type: "Box",
                      props: { var: "propbtnbox", x: 439, y: 20, width: 199, height: 41 },
                      child: [
                        { type: "Image", props: { ...floor, visible: false } },
                        {
                          type: "Image",
                          props: { skin: "commercializeIV/warehouse_prop_2.png", centerX: 0, centerY: 0 },
                        },
                      ],
                    },
                  ],
                },
                {
                  type: "Image",
                  props: { var: "emptyHint", skin: "commercializeIV/warehouse_nothing.png", y: 4.5, centerX: 369 },
                },
                {
                  type: "Box",
                  props: {
                    var: "detail_box", ...centred,
                    width: 489, height: 750, centerX: 380, centerY: 0,
                    visible: false,
                  },
                  child: [
                    {
                      type: "Image",
                      props: {
                        var: "itemIcon", skin: "commercializeiii/home_money_2_1.png",
                        width: 128, height: 128, centerX: -28, centerY: -140,
                      },
                    },
                    {
                      type: "Label",
                      props: {
                        var: "propName", text: "急速宝石",
                        width: 330, height: 38, centerX: -28, centerY: -19,
                        fontSize: 23, bold: true, color: "#312c21", align: "center", overflow: "hidden",
                      },
                    },
                    {
                      type: "Label",
                      props: {
                        text: "×",
                        x: 233.5, y: 266, width: 50, height: 33,
                        fontSize: 26, bold: true, color: "#312c21", align: "right", visible: false,
                      },
                      child: [
                        {
                          type: "Label",
                          props: {
                            var: "countLabel", text: "99",
                            x: 50, y: -1, width: 112, height: 35,
                            fontSize: 26, bold: true, color: "#312c21",
                          },
                        },
                      ],
                    },
                    {
                      type: "Label",
                      props: {
                        var: "descLabel", text: "　　它在背包里偶尔会动一下。",
                        width: 231, height: 120, centerX: -11, centerY: 69,
                        fontSize: 20, color: "#4b4436", overflow: "scroll", wordWrap: true, leading: 8,
                      },
                    },
                    {
                      type: "Image",
                      props: { var: "accessTitle", skin: "commercializeIV/warehouse_huoqutujing.png", centerX: -11, centerY: 172 },
                    },
                    {
                      type: "List",
                      props: {
                        var: "accessList",
                        width: 415, height: 83, centerX: -11, centerY: 213,
                        repeatX: 3, repeatY: 1, spaceX: 10, spaceY: 6, elasticEnabled: true, mouseEnabled: true,
                      },
                      child: [
                        {
                          type: "Box",
                          props: { renderType: "render", x: 74, y: 21, width: 128, height: 29, ...centred },
                          child: [
                            {
                              type: "Image",
                              props: {
                                name: "accessbg", skin: "commercializeIV/warehouse_richangrenwu.png",
                                x: 7, top: 0,
                              },
                            },
                          ],
                        },
                      ],
                    },
                    {
                      type: "Image",
                      props: {
                        var: "useBtn", skin: "commercializeIV/warehouse_use.png", ...centred,
                        centerX: 157, centerY: 320,
                      },
                      child: [
                        {
                          type: "Label",
                          props: {
                            var: "useLabel", text: "合成/打开/使用",
                            x: 12, y: 4, width: 103, height: 34,
                            fontSize: 26, color: "#312c21", align: "center", visible: false,
                          },
                        },
                      ],
                    },
                    {
                      type: "Image",
                      props: {
                        var: "sellButton", skin: "commercializeIV/warehouse_sell.png", ...centred,
                        centerX: -120, centerY: 320,
                      },
                    },
                  ],
                },
              ],
            },
            {
              type: "Box",
              props: { width: 1334, top: 0, centerX: 0 },
              child: [{ type: "CurrencyItem", props: { runtime: "script/item/CurrencyItem" } }],
            },
            {
              type: "Image",
              props: { var: "headBackBtn", skin: "commercializeIV/warehouse_head.png", left: 0, top: 20 },
            },
          ],
        },
      ],
    },
  ],
});
/**
 * Gives the instance type the same name as the class constant, so one import serves for the class
 * and for type annotations. Code that uses it should know that `itemIcon` occurs twice: as `name`
 * in the grid cell and as `var` in the detail pane. The grid is sized for its cells: five of 121
 * with gaps of 7 need 633 of the 691 in width, four with gaps of 6 need 502 of the 505 in height,
 * so a cell only one unit taller no longer fits four rows.
 */
export type BackPackViewUI = InstanceType<typeof BackPackViewUI>;
