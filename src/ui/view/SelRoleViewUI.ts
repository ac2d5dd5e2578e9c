/*
 * Describes the screen for choosing a role, its skin and three props as one constant tree, which
 * defineLayout turns into a class based on UIBaseView. The tree is put together once, when the
 * module loads: slot runs three times for the prop row, and the imported parts add ready nodes.
 * There are no handlers here; runtime names a script, and var gives nodes their names. Much of it,
 * such as propPicker, skinBox, the numbers and the crosses, starts hidden until visible is set.
 * The plus animation is named by strings alone, so its import binds nothing and just keeps that
 * module loaded.
 */
import { UIBaseView } from "../../core/UIBaseView.ts";
import { defineLayout } from "../../engine/stage/defineLayout.ts";
import type { LayoutNode, NodeProps } from "../../engine/stage/LayoutRecord.ts";
import { freeTime } from "../parts/freeTime.ts";
import { loadingPie } from "../parts/loadingPie.ts";
import { nameStrip } from "../parts/nameStrip.ts";
import { skillPanel } from "../parts/skillPanel.ts";
import { tryVideoButton } from "../parts/tryVideoButton.ts";
import "../ani/pick_plus_aniUI.ts";

/**
 * Puts the anchor in the middle, so x and y name a node's centre instead of its upper left corner.
 * The box around the prop row shows it: x 202.5 with width 345 runs from 30 to 375, and y 431 with
 * height 132 from 365 to 497. Without the spread the same numbers would push the row right by
 * 172.5 and down by 66. nameColumn sets its own pair because its anchorY is 0.92: 652 - 0.92 * 728
 * puts its top near -17.8. Each spread copies the values, so nodes share no object.
 */
const centred = { anchorX: 0.5, anchorY: 0.5 } as const;

/**
 * Holds the offsets that differ between the prop slots; sizes, colours and skins are fixed in
 * slot. x counts inside the row, which is 345 wide: with slots of 96, the values 11, 125 and 238
 * give 11 to 107, 125 to 221 and 238 to 334, leaving 11 free at both ends and gaps of 18 and 17.
 * mask, hole and cross are spread before the fixed props, so a width, radius or visible put into
 * them would be overwritten. A y left out, as in two of the masks, counts as 0.
 */
interface Slot {
  x: number;
  /** Top of the prop's picture. */
  icon: number;
  /** Circle that masks the picture. */
  mask: NodeProps;
  /**
   * Centre of the round opening, counted inside mask, which is itself counted inside the picture,
   * so the offsets add up. In slot 1, x is 3 - 2 + 48 = 49 and y is 4 + 0 + 44 = 48; slot 2 gives
   * 48 and 48.5, slot 3 gives 48 and 50. All lie near 48, 48, the middle of the 96 by 96 slot, so
   * the radius of 38 leaves a rim of about 10. Moving icon or mask also moves the opening, so hole
   * then needs the opposite correction to stay in the middle.
   */
  hole: NodeProps;
  /** Distance of the number from the lower edge. */
  count: number;
  /**
   * Place of the 50 by 50 box that empties the slot. It hangs over the upper right corner: in slot
   * 1 it spans 61 to 111 across, past the width of 96, and -20 to 30 down. In the row it ends at
   * 11 + 61 + 50 = 122, just 3 before slot 2 at 125; the second ends at 235, 3 before slot 3 at
   * 238. A larger x would run into the neighbour, which comes later and is drawn on top. Its var
   * is passed in separately, because close_btn1 and propRemoveBtn3 follow no common pattern.
   */
  cross: NodeProps;
}

/** Prop slot: picture, number, a button to empty it, and a plus while it is empty. */
const slot = <Index extends 1 | 2 | 3, Cross extends string>(index: Index, cross: Cross, at: Slot) => ({
  type: "Image",
  props: {
    var: `propSlot${index}`, skin: "gameiii/select_role_prop.png",
    x: at.x, width: 96, height: 96, bottom: 12,
  },
  child: [
    {
      type: "Image",
      props: { var: `propIcon${index}`, x: 3, y: at.icon, width: 91, height: 94 },
      child: [
        {
          type: "Sprite",
          props: { ...at.mask, renderType: "mask", width: 93, height: 91 },
          child: [{ type: "Circle", props: { ...at.hole, radius: 38, lineWidth: 1, fillColor: "#ffffff" } }],
        },
      ],
    },
    {
      type: "Label",
      props: {
        var: `propNum${index}`, text: "1",
        width: 61, height: 18, right: 8, bottom: at.count,
        fontSize: 18, color: "#f4a7a7", stroke: 2, strokeColor: "#1c252a", align: "right", visible: false,
      },
    },
    {
      type: "Box",
      props: { ...at.cross, var: cross, width: 50, height: 50, visible: false },
      child: [{ type: "Image", props: { skin: "game/angle_selection_x.png", x: 13, y: 13 } }],
    },
    {
      type: "Box",
      props: { var: `plus_img${index}`, width: 1, height: 1, centerX: 0, centerY: -1, visible: false },
      child: [
        // The plus never disappears completely.
        { type: "Image", props: { skin: "gameiii/select_role_prop_plus.png", y: -1, alpha: 0.5, ...centred } },
        { type: "pick_plus_ani", props: { runtime: "ui.ani.pick_plus_aniUI", y: -1 } },
      ],
    },
  ],
}) as const satisfies LayoutNode;

/** Choice of the hider and the props for the next match. */
export const SelRoleViewUI = defineLayout("ui.view.SelRoleViewUI", UIBaseView, {
  type: "UIBaseView",
  compId: 2,
  props: { runtime: "script/SelRoleView", width: 1334, height: 750 },
  child: [
    {
      type: "Box",
      props: { var: "contentRoot", height: 750, left: 0, right: 0, centerY: 2 },
      child: [
        {
          type: "Image",
          props: {
            var: "hall", skin: "gameiii/select_role_bg.jpg", ...centred,
            y: 373, width: 1800, height: 750, centerX: 0, zOrder: -1,
          },
        },
        { type: "Image", props: { var: "shadow", skin: "gameiii/angle_yingzi.png", bottom: 92, centerX: 0 } },
        { type: "Box", props: { var: "dragArea", x: -4, y: 2, width: 1800, height: 750 } },
        {
          type: "Box",
          props: {
            var: "nameColumn",
            y: 652, width: 477, height: 728, centerX: 0, anchorX: 0.5, anchorY: 0.92, zOrder: 1,
          },
          child: [
            {
              type: "Box",
              props: { var: "namePlate", y: 268, width: 96, height: 232, centerX: -115, ...centred },
              child: [
                { type: "Image", props: { ...nameStrip, x: 17, y: 16, width: 34, height: 152 } },
                {
                  type: "Label",
                  props: {
                    var: "roleNameText", text: "乐瑶",
                    y: 15, width: 34, height: 153, centerX: -14,
                    fontSize: 22, bold: true, color: "#ffc376", align: "center", valign: "middle", wordWrap: true,
                  },
                },
                {
                  type: "Label",
                  props: {
                    var: "roleProfessionText", text: "发明家",
                    x: 48, y: 33, width: 36, height: 94,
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
        tryVideoButton("tryTip", {
          button: { bottom: 63, centerX: -36 },
          tip: { x: 84, y: -44 },
          text: { centerX: 0, centerY: -7 },
        }),
        {
          type: "Box",
          props: { var: "loadingPie", y: 360, width: 150, height: 100, centerX: -60, ...centred, zOrder: 1 },
          child: [...loadingPie],
        },
        {
          type: "Box",
          props: { var: "rightColumn", y: 61, width: 405, height: 583, right: 11, zOrder: 99999 },
          child: [
            // At the height of the prop list beside it.
            {
              type: "Image",
              props: { skin: "gameiii/select_role_name_floor.png", sizeGrid: "40,40,40,40", x: 18, y: -25, width: 366, height: 588, alpha: 0.9 },
            },
            {
              type: "Box",
              props: { x: 202.5, y: 431, width: 345, height: 132, ...centred },
              child: [
                slot(1, "close_btn1", {
                  x: 11,
                  icon: 4,
                  mask: { x: -2 },
                  hole: { x: 48, y: 44 },
                  count: 5,
                  cross: { x: 61, y: -20 },
                }),
                slot(2, "close_btn2", {
                  x: 125,
                  icon: -1,
                  mask: { x: -2, y: 1.5 },
                  hole: { x: 47, y: 48 },
                  count: 8,
                  cross: { x: 60, y: -21 },
                }),
                slot(3, "propRemoveBtn3", {
                  x: 238,
                  icon: -1,
                  mask: { x: -4 },
                  hole: { x: 49, y: 51 },
                  count: 9,
                  cross: { x: 60, y: -21 },
                }),
              ],
            },
            {
              type: "Box",
              props: { var: "propPicker", x: -470, y: -1, width: 487, height: 544, zOrder: 99999, visible: false },
              child: [
                {
                  type: "Image",
                  props: {
                    name: "bg", skin: "gameiii/select_role_name_floor.png", sizeGrid: "40,40,40,40",
                    x: -14, y: -24, width: 498, height: 588,
                  },
                },
                {
                  type: "List",
                  props: {
                    var: "propPickList",
                    y: -8, width: 491, height: 500, centerX: -9,
                    repeatX: 1, repeatY: 5, spaceX: 2,
                  },
                  child: [
                    {
                      type: "Box",
                      props: { renderType: "render", y: -1, width: 453, height: 100 },
                      child: [
                        {
                          type: "Box",
                          props: { x: 226.5, y: 49, width: 460, height: 98, ...centred },
                          child: [
                            {
                              type: "Image",
                              props: {
                                name: "bg", skin: "gameiii/select_role_shop_floor_2.png", sizeGrid: "20,20,20,100",
                                x: 10, y: 2, width: 444, height: 96,
                              },
                            },
                            {
                              type: "Image",
                              props: {
                                name: "propItemIcon", skin: "gameiii/prop_101.png",
                                x: 24, y: 11, width: 73, height: 73,
                              },
                              child: [
                                {
                                  type: "Sprite",
                                  props: { renderType: "mask", x: 1, y: 5 },
                                  child: [
                                    {
                                      type: "Circle",
                                      props: { x: 35, y: 33, radius: 34, lineWidth: 1, fillColor: "#ffffff" },
                                    },
                                  ],
                                },
                              ],
                            },
                            {
                              type: "Image",
                              props: {
                                name: "useIcon", skin: "game/pick_in_use.png",
                                x: 18, y: 68, width: 84, height: 29,
                              },
                            },
                            {
                              type: "Label",
                              props: {
                                name: "propName", text: "道具",
                                x: 113, y: 5, width: 150, height: 28,
                                fontSize: 23, bold: true, color: "#f3e1a1", align: "left", valign: "middle",
                              },
                            },
                            {
                              type: "Label",
                              props: {
                                name: "desc_txt", text: "说明",
                                x: 113, y: 35, width: 292, height: 58,
                                fontSize: 22, color: "#cfc0ae", align: "left", valign: "top", wordWrap: true,
                                overflow: "hidden",
                              },
                            },
                            {
                              type: "Image",
                              props: {
                                name: "numbg", skin: "gameiii/select_role_number.png",
                                x: 408, y: 10, width: 44, height: 24,
                              },
                            },
                            {
                              type: "Label",
                              props: {
                                name: "propCountText", text: "1",
                                x: 408, y: 10, width: 44, height: 24,
                                fontSize: 22, color: "#efda4a", align: "center", valign: "middle",
                              },
                            },
                            {
                              type: "Image",
                              props: {
                                name: "propTryMark", skin: "gameiii/select_role_video.png",
                                x: 408, y: 44, alpha: 0.75,
                              },
                            },
                          ],
                        },
                      ],
                    },
                  ],
                },
              ],
            },
            {
              type: "Box",
              props: { width: 0, height: 0, top: 70, centerX: -187 },
              child: [
                {
                  type: "Label",
                  props: {
                    var: "propertytext", text: "牵制",
                    centerX: 186, centerY: -1,
                    fontSize: 55, color: "#f3e1a1", visible: false,
                  },
                },
                { type: "Image", props: { skin: "gameiii/select_jineng_line.png", left: 26, bottom: -63 } },
                {
                  type: "Image",
                  props: { var: "roleKindIcon", skin: "commercializeiii/qianzhi_1.png", centerX: 187, bottom: -35 },
                },
              ],
            },
            {
              type: "Box",
              props: { var: "skillBox", width: 330, height: 175, bottom: 249, centerX: -18 },
              child: [
                ...skillPanel({ icon: "SkillIcon", name: "skillNameText", description: "skilldesc" }, "gameiii/skill_1007.png", -2),
              ],
            },
            {
              type: "Label",
              props: {
                var: "propHint", text: "点空位，带上道具",
                x: 52, y: 506, width: 298, height: 28,
                fontSize: 22, color: "#f3e1a1", align: "center", visible: false,
              },
            },
          ],
        },
        {
          type: "Box",
          props: { var: "leftColumn", width: 333, height: 750, centerY: -2, zOrder: 1 },
          child: [
            {
              type: "Panel",
              props: { var: "roleIconPanel", width: 291, height: 616, left: 23, centerY: 41, elasticEnabled: false },
            },
            {
              type: "Box",
              props: { x: 23, y: 11, width: 218, height: 78 },
              child: [
                {
                  type: "Image",
                  props: { var: "quitBtn", skin: "gameiii/dream_close.png", y: 39, left: 0, ...centred },
                },
              ],
            },
            {
              type: "Box",
              props: { var: "skinBox", x: 233, y: 228, width: 135, height: 324, visible: false },
              child: [
                {
                  type: "Panel",
                  props: { var: "skinColumnPanel", y: 158, width: 135, height: 301, centerX: 0, ...centred },
                },
              ],
            },
          ],
        },
        {
          type: "Image",
          props: { var: "start_btn", skin: "gameiii/dream_button.png", right: 96, bottom: 45, ...centred, zOrder: 1 },
        },
        freeTime("lab_freeTimeLeft"),
      ],
    },
  ],
});
/**
 * Instance type under the same name as the class, so one import serves both and the type follows
 * the tree. Some numbers in that tree hang together. propPickList shows 5 rows of 100, which fill
 * its height of 500. The parts of a row carry name instead of var, since the row is a template and
 * each copy has its own set. numbg and propCountText share one rectangle, so they move as a pair.
 * The mask nameReveal lies over namePlate: 268 - 116 = 152 against its y of 151, both 96 by 232,
 * so moving one means moving the other.
 */
export type SelRoleViewUI = InstanceType<typeof SelRoleViewUI>;
