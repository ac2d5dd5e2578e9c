/*
 * Builds a selection screen from its own nodes and from shared parts. freeTime and tryVideoButton
 * each stand for one child, while loadingPie and the result of skillPanel hold several and must be
 * spread. Drawing follows the order of the tree except where zOrder steps in: the background has
 * -2, proBox and nameColumn have 1, and rightBox has 99999, which keeps it above its siblings.
 * dragArea is listed early, so the columns and buttons after it lie over it. The price in
 * box_start consists of costBand, costIcon and costCount, each hidden by its own flag, so showing
 * it takes three changes.
 */
import { UIBaseView } from "../../core/UIBaseView.ts";
import { defineLayout } from "../../engine/stage/defineLayout.ts";
import { freeTime } from "../parts/freeTime.ts";
import { loadingPie } from "../parts/loadingPie.ts";
import { nameStrip } from "../parts/nameStrip.ts";
import { skillPanel } from "../parts/skillPanel.ts";
import { tryVideoButton } from "../parts/tryVideoButton.ts";

/**
 * Makes x and y mean the middle of a node. In box_start the icon at 199 with width 62 reaches to
 * 230, where costCount begins, and the band at 226 with width 256 spans 98 to 354. nameColumn does
 * not use it: its anchorY is 0.92, so its y of 651 marks a point 728 × 0.92 = 669.76 below its
 * top, and a change of its height shifts mostly the upper edge.
 */
const centred = { anchorX: 0.5, anchorY: 0.5 } as const;

/** Choice of the catcher for the next match. */
export const SelMonsterViewUI = defineLayout("ui.view.SelMonsterViewUI", UIBaseView, {
  type: "UIBaseView",
  compId: 2,
  props: { runtime: "script/SelMonsterView", width: 1334, height: 750 },
  child: [
    {
      type: "Box",
      props: { var: "contentRoot", height: 750, left: 0, right: 0, centerY: 0 },
      child: [
        {
          type: "Image",
          props: {
            skin: "gameiii/select_role_bg.jpg", ...centred,
            y: 375, width: 1800, height: 750, centerX: 0, zOrder: -2,
          },
        },
        { type: "Box", props: { var: "dragArea", width: 1800, height: 750 } },
        {
          type: "Box",
          props: { var: "proBox", y: 375, width: 150, height: 100, centerX: -82, ...centred, zOrder: 1 },
          child: [...loadingPie],
        },
        {
          type: "Box",
          props: { var: "leftColumn", width: 333, height: 750, left: 0, centerY: 0 },
          child: [
            {
              type: "Panel",
              props: { var: "roleIconPanel", width: 314, height: 616, left: 23, centerY: 43, elasticEnabled: false },
            },
            { type: "Image", props: { var: "quitBtn", skin: "gameiii/dream_close.png", y: 55, left: 0, ...centred } },
          ],
        },
        freeTime("freeTimeCaption"),
        {
          type: "Image",
          props: { skin: "gameiii/angle_yingzi.png", bottom: 28, centerX: -84 },
          child: [{ type: "Image", props: { skin: "gameiii/angle_yingzi.png", bottom: 30, centerX: 248 } }],
        },
        tryVideoButton("tryBubble", {
          button: { bottom: 62, centerX: 0 },
          tip: { x: 145, y: -45 },
          text: { x: 21, y: 8 },
        }),
        {
          type: "Box",
          props: { var: "box_start", y: 566, width: 397, height: 170, right: 37 },
          child: [
            {
              type: "Image",
              props: {
                var: "costBand", skin: "game/black.png", ...centred,
                x: 226, y: 42, width: 256, height: 55,
                alpha: 0.4, visible: false,
              },
            },
            {
              type: "Image",
              props: {
                var: "costIcon", skin: "commercializeiii/boss_pass_check.png", ...centred,
                x: 199, y: 41, width: 62, height: 62,
                visible: false,
              },
            },
            {
              type: "Label",
              props: {
                var: "costCount", text: "x1",
                x: 230, y: 29, width: 40, height: 31,
                fontSize: 30, color: "#ffffff", stroke: 4, strokeColor: "#000000", align: "center", valign: "middle",
                wordWrap: true, leading: 4, visible: false,
              },
            },
            {
              type: "Image",
              props: { var: "startButton", skin: "gameiii/dream_button.png", right: 21, bottom: 34, ...centred },
            },
          ],
        },
        {
          type: "Box",
          props: { var: "rightBox", y: 62, width: 405, height: 583, right: 11, zOrder: 99999 },
          child: [
            {
              type: "Image",
              props: { skin: "gameiii/select_role_name_floor.png", sizeGrid: "40,40,40,40", x: 18, y: 136, width: 366, height: 216, alpha: 0.9 },
            },
            {
              type: "Image",
              props: {
                var: "roleKindIcon", skin: "commercializeiii/jiuzhi_1.png",
                top: 48, centerX: 19,
                visible: false,
              },
              child: [
                {
                  type: "Label",
                  props: { text: "牵制", centerX: 186, centerY: 0, fontSize: 55, color: "#f3e1a1", visible: false },
                },
                { type: "Image", props: { skin: "gameiii/select_jineng_line.png", left: 0, bottom: -52 } },
              ],
            },
            {
              type: "Box",
              props: { var: "skillBox", width: 330, height: 175, bottom: 248, centerX: -18 },
              child: [
                ...skillPanel({ icon: "skillIconImage", name: "skillname", description: "skillDescText" }, "gameiii/skill_2001.png", 0),
              ],
            },
          ],
        },
        {
          type: "Box",
          props: {
            var: "nameColumn",
            y: 651, width: 477, height: 728, centerX: -79, anchorX: 0.5, anchorY: 0.92, zOrder: 1,
          },
          child: [
            {
              type: "Box",
              props: { var: "namePlate", y: 267, width: 96, height: 232, centerX: -115, ...centred },
              child: [
                { type: "Image", props: { var: "profesor_b", ...nameStrip, x: 17, y: 16, width: 34, height: 152 } },
                {
                  type: "Label",
                  props: {
                    var: "roleNameText", text: "乐瑶",
                    y: 18, width: 18, height: 150, centerX: -14,
                    fontSize: 17, bold: true, color: "#ffc376", align: "center", valign: "middle", wordWrap: true,
                  },
                },
                {
                  type: "Label",
                  props: {
                    var: "roleProfessionText", text: "追捕者",
                    x: 48, y: 52, width: 36, height: 94,
                    fontSize: 20, bold: true, color: "#ffc376", align: "center", valign: "top", wordWrap: true,
                    visible: false,
                  },
                },
              ],
            },
            {
              type: "Box",
              props: {
                var: "nameReveal", renderType: "mask",
                x: 76, y: 151, width: 96, height: 232,
                bgColor: "#ffffff",
              },
            },
          ],
        },
      ],
    },
  ],
});
/**
 * Computed from the class above. Two couplings in the tree matter to code that changes an
 * instance. nameReveal is a mask on nameColumn and lies over namePlate with the same 96 by 232,
 * both starting at y 267 - 116 = 151, so moving or enlarging the plate alone would cut part of it
 * off. The label inside roleKindIcon has a visible false of its own, so showing the icon brings up
 * the line below it but not that label.
 */
export type SelMonsterViewUI = InstanceType<typeof SelMonsterViewUI>;
