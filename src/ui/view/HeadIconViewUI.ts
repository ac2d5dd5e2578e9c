/*
 * Builds the dialog class for changing the player's picture: a dimmed stage, a panel with a
 * scrollable-size grid of pictures on the left, and a large preview with level and apply button on
 * the right. The grid holds one cell marked as render, the pattern for its entries, in which
 * selectMark starts hidden until an entry is chosen. The preview lays two pictures of equal size
 * over each other under a round mask; the upper one has no skin yet. The mask levelRing is
 * declared without a shape, so the progress ring depends on code that draws into it.
 */
import { UIBaseView } from "../../core/UIBaseView.ts";
import { defineLayout } from "../../engine/stage/defineLayout.ts";
import { dialogFloor } from "../parts/dialogFloor.ts";
import { wholeStage } from "../parts/wholeStage.ts";

/** Dialog to choose the player's picture. */
export const HeadIconViewUI = defineLayout("ui.view.HeadIconViewUI", UIBaseView, {
  type: "UIBaseView",
  compId: 2,
  props: { runtime: "script/HeadIconView", width: 1334, height: 750 },
  child: [
    { type: "Box", props: { var: "bg", ...wholeStage, bgColor: "#0d0c0c", alpha: 0.7 } },
    {
      type: "Box",
      props: { var: "contentView", width: 1334, height: 750, centerX: 0, centerY: 0 },
      child: [
        {
          type: "Image",
          props: { ...dialogFloor, x: 221.5, y: 121, width: 890, height: 508 },
          child: [
            { type: "Image", props: { skin: "commercializeIV/change_head_head.png", top: -17, centerX: 0 } },
            {
              type: "Image",
              props: {
                var: "close_btn", skin: "commercializeIV/notice_close.png",
                y: -11, width: 58, height: 59, centerX: 431,
              },
            },
          ],
        },
        {
          type: "List",
          props: {
            var: "headList",
            x: 267, y: 213, width: 484, height: 371,
            repeatX: 3, repeatY: 3, spaceX: 10, spaceY: 10,
          },
          child: [
            {
              type: "Box",
              props: { renderType: "render", width: 152, height: 152 },
              child: [
                {
                  type: "Box",
                  props: { width: 152, height: 152 },
                  child: [
                    {
                      type: "Image",
                      props: {
                        skin: "gameiii/select_role_head_floor_1.png", sizeGrid: "20,20,20,20",
                        x: 7, y: 7.5, width: 138, height: 138,
                      },
                    },
                    {
                      type: "Image",
                      props: {
                        name: "headBox", skin: "headIconiii/r_1001.png",
                        x: 9.5, y: 7.5, width: 135, height: 135,
                      },
                    },
                    {
                      type: "Image",
                      props: {
                        name: "selectMark", skin: "commercializeIV/skin_select.png", sizeGrid: "20,20,20,20",
                        x: 1, y: 0, width: 152, height: 152,
                        visible: false,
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
          props: {
            var: "applyBtn", skin: "commercializeiii/change_head_button_1.png",
            x: 848, y: 535, width: 171, height: 45, anchorX: 0, anchorY: 0,
          },
        },
        {
          type: "Box",
          props: { var: "headBox", x: 833, y: 220, width: 203, height: 202 },
          child: [
            {
              type: "Box",
              props: { x: 28, y: 28, width: 147, height: 147 },
              child: [
                {
                  type: "Image",
                  props: { var: "headIcon0", skin: "headIconiii/r_1001.png", width: 147, height: 147 },
                },
                { type: "Image", props: { var: "headIcon1", width: 147, height: 147 } },
                {
                  type: "Sprite",
                  props: { renderType: "mask", x: 74.5, y: 73.5, rotation: -270 },
                  child: [{ type: "Circle", props: { radius: 69, lineWidth: 1, fillColor: "#ffffff" } }],
                },
              ],
            },
            {
              type: "Image",
              props: { skin: "commercializeiii/head_floor_jindu.png" },
              child: [
                { type: "Sprite", props: { var: "levelRing", renderType: "mask", x: 101.5, y: 101, rotation: -90 } },
              ],
            },
            {
              type: "Image",
              props: { skin: "commercializeIV/change_head_floor_gai_1.png" },
              child: [
                {
                  type: "Label",
                  props: {
                    var: "playerLevel", text: "0",
                    width: 48, height: 23, centerX: -1, centerY: 78,
                    fontSize: 22, bold: true, color: "#f3e1a1", align: "center", valign: "middle",
                  },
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
 * Instance type of the dialog. The name headBox occurs twice with different roles: as a name on
 * the picture inside the grid cell, and as a var on the preview box, so a lookup within a cell and
 * the view's own member reach different nodes. Grid sizes hang together: three cells of 152 with
 * gaps of 10 need 476, which fits the width of 484, but the height of 371 holds two rows and 47 of
 * the third, which starts at 324. The preview's mask, radius 69 around 74.5 and 73.5, stays inside
 * its box of 147.
 */
export type HeadIconViewUI = InstanceType<typeof HeadIconViewUI>;
