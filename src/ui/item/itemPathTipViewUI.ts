/*
 * Shows a dialog with a description above a field, and in the field a list with one line for each
 * way. Three cells of 36 and two gaps of 25 take 158 of the list's 198, so three ways fit without
 * scrolling. The cell is a template, therefore `pathbg` and `path_txt` have names instead of
 * `var`.
 */
import { UIBaseView } from "../../core/UIBaseView.ts";
import { defineLayout } from "../../engine/stage/defineLayout.ts";
import { dialogField } from "../parts/dialogField.ts";
import { dialogFloor } from "../parts/dialogFloor.ts";
import { dimBackground } from "../parts/dimBackground.ts";

/** List of ways to get an item. */
export const itemPathTipViewUI = defineLayout("ui.item.itemPathTipViewUI", UIBaseView, {
  type: "UIBaseView",
  compId: 2,
  props: { runtime: "script/item/itemPathTipView", width: 1334, height: 750, centerX: 0, centerY: 0 },
  child: [
    dimBackground,
    {
      type: "Image",
      props: {
        var: "noneTips", name: "noneTips", ...dialogFloor,
        width: 868, height: 419, centerX: 0, centerY: 0,
      },
      child: [
        {
          type: "Image",
          props: { var: "pathBox", ...dialogField, width: 718, height: 235, centerX: 0, centerY: 0 },
          child: [
            {
              type: "Label",
              props: {
                var: "itemdesc", text: "获取途径",
                width: 644, height: 145, centerX: -37, centerY: -145,
                fontSize: 24, bold: true, color: "#312c21", valign: "middle", wordWrap: true, leading: 10,
              },
            },
            {
              type: "List",
              props: {
                var: "pathList",
                width: 718, height: 198, centerX: 0, centerY: 10,
                repeatX: 1, repeatY: 3, spaceY: 25, elasticEnabled: true, mouseEnabled: true,
              },
              child: [
                {
                  type: "Box",
                  props: { renderType: "render", width: 587, height: 36, centerX: 0 },
                  child: [
                    {
                      type: "Image",
                      props: {
                        name: "pathbg", skin: "commercializeIV/path_floor.png", sizeGrid: "12,12,12,12",
                        x: 7, width: 598, height: 38, top: 0,
                      },
                    },
                    {
                      type: "Label",
                      props: {
                        name: "path_txt", text: "路径",
                        x: 18, y: 5.5, width: 569, height: 29,
                        fontSize: 25, color: "#efe5cb", align: "center",
                      },
                    },
                  ],
                },
              ],
            },
          ],
        },
        {
          type: "Image",
          props: { var: "no", name: "no", skin: "commercializeIV/notice_close.png", right: -31, top: -29 },
        },
      ],
    },
  ],
});
/**
 * `itemdesc` is a child of `pathBox` but is centred 145 above the middle of it. With the field 235
 * high, the text's middle lies at 117.5 - 145 = -27.5, just over the upper edge. Its shift of -37
 * makes the left edges meet: 718 / 2 - 37 - 644 / 2 = 0. Changing either size breaks this
 * alignment.
 */
export type itemPathTipViewUI = InstanceType<typeof itemPathTipViewUI>;
