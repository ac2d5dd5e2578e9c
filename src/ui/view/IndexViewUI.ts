/*
 * Builds the lobby class: a wide background, two mode cards at the lower middle, and groups of
 * buttons and player details along the edges. The groups that take part in the entrance carry a
 * compId, and enterAni addresses them by that number, so the two must be kept in step. Several
 * buttons and red dots start invisible and appear when code turns them on. The edge groups are
 * tied to left, right, top or bottom and not to fixed coordinates, and enterAni animates those
 * same properties. The effect modules are imported without a name, since the tree refers to them
 * by string.
 */
import { UIBaseView } from "../../core/UIBaseView.ts";
import { defineLayout } from "../../engine/stage/defineLayout.ts";
import "../ani/ef_home_chasing_modeUI.ts";
import "../ani/ef_home_turtle_modeUI.ts";
import "../ani/main_bg2_efUI.ts";

/** The lobby. */
export const IndexViewUI = defineLayout("ui.view.IndexViewUI", UIBaseView, {
  type: "UIBaseView",
  compId: 2,
  props: { runtime: "script/IndexView", width: 1334, height: 750 },
  child: [
    {
      type: "Box",
      props: { var: "contentRoot", height: 750, left: 0, right: 0, centerY: 0 },
      child: [
        {
          type: "Image",
          props: {
            var: "bg", skin: "gameiii/home_bg.jpg",
            y: 377.5, width: 1800, height: 750, centerX: 0, anchorX: 0.5, anchorY: 0.5,
          },
        },
        { type: "main_bg2_ef", props: { var: "doorLight", runtime: "ui.ani.main_bg2_efUI", centerX: 0, centerY: 0 } },
        { type: "CurrencyItem", props: { runtime: "script/item/CurrencyItem" } },
        {
          type: "Box",
          compId: 3,
          props: { var: "chasingModeCard", y: 587, width: 310, height: 71, centerX: -104 },
          child: [
            { type: "Image", props: { skin: "game/home_chasing_mode.png", y: 1.5, centerX: -37 } },
            {
              type: "ef_home_chasing_mode",
              props: {
                var: "ani_btn1", runtime: "ui.ani.ef_home_chasing_modeUI",
                y: 37, width: 336, height: 128, centerX: 259,
              },
            },
          ],
        },
        {
          type: "Box",
          compId: 4,
          props: { var: "turtleModeCard", y: 587, width: 301, height: 71, centerX: 121 },
          child: [
            { type: "Image", props: { skin: "game/home_turtle_mode.png", x: 24, y: 1 } },
            {
              type: "ef_home_turtle_mode",
              props: { var: "turtleModeEffect", runtime: "ui.ani.ef_home_turtle_modeUI", x: 41, y: 36.5 },
            },
          ],
        },
        {
          type: "Image",
          props: { name: "patternIcon", skin: "commercializeiii/home_pattern.png", y: 571, centerX: 1 },
        },
        {
          type: "Box",
          compId: 5,
          props: { var: "topBox", width: 362, height: 110, left: 0, top: 0 },
          child: [
            {
              type: "Box",
              props: { width: 294, height: 130 },
              child: [
                {
                  type: "Image",
                  props: {
                    skin: "gameiii/angle_selection_head_floor_3.png", sizeGrid: "20,20,20,100",
                    x: 41, y: 7, width: 224, height: 92,
                  },
                  child: [
                    {
                      type: "Image",
                      props: {
                        var: "playerheadIcon", skin: "headIconiii/r_1001.png",
                        width: 82, height: 82, centerX: -65, centerY: 0, anchorX: 0.5, anchorY: 0.5,
                      },
                      child: [
                        {
                          type: "Sprite",
                          props: { renderType: "mask", x: 39, y: 41 },
                          child: [{ type: "Circle", props: { radius: 38, lineWidth: 1, fillColor: "#ffffff" } }],
                        },
                      ],
                    },
                  ],
                },
                {
                  type: "Image",
                  props: { var: "levelBadge", skin: "commercializeiii/home_level.png", x: 114, y: 65 },
                  child: [
                    {
                      type: "Label",
                      props: {
                        var: "levelLabel", text: "0",
                        y: 4, width: 20, height: 16, centerX: -1, centerY: 0,
                        fontSize: 12, bold: true, color: "#ffffff", stroke: 2, strokeColor: "#120a1c",
                        align: "center", valign: "middle",
                      },
                    },
                    {
                      type: "Image",
                      props: { name: "redDot", skin: "commercializeiii/sign_in_red.png", x: 18, y: -8, width: 20, height: 20, visible: false },
                    },
                  ],
                },
                {
                  type: "Label",
                  props: {
                    var: "nameLabel", text: "房客",
                    x: 139, y: 25, width: 160, height: 29,
                    fontSize: 20, bold: true, color: "#ffffff", stroke: 3, strokeColor: "#120a1c",
                    align: "left", valign: "middle", overflow: "hidden",
                  },
                },
                {
                  type: "Box",
                  props: { var: "exp", width: 0, height: 0, right: 151, bottom: 49 },
                  child: [
                    {
                      type: "Image",
                      props: {
                        skin: "commercializeiii/obtain_jindu_2.png", sizeGrid: "4,6,4,8",
                        width: 100, left: 0, bottom: 13,
                      },
                    },
                    {
                      type: "Image",
                      props: {
                        var: "pro", skin: "commercializeiii/obtain_jindu_1.png", sizeGrid: "4,6,4,8",
                        width: 0, height: 9, left: 0, bottom: 13,
                      },
                    },
                  ],
                },
              ],
            },
            {
              type: "Image",
              props: {
                var: "ageBadge", skin: "loading/16+.png",
                x: 351, width: 250, height: 319, top: 19, anchorX: 0.5, anchorY: 0.5, scaleX: 0.25, scaleY: 0.25,
              },
            },
            {
              type: "Image",
              props: { var: "privacyBtn", skin: "loading/home_rivacy_agreement_1.png", left: 469, top: 29 },
            },
            {
              type: "Image",
              props: {
                var: "user_btn", skin: "loading/home_rivacy_agreement_2.png",
                left: 396, top: 29, scaleX: 0.6, scaleY: 0.6,
              },
            },
            { type: "Image", props: { var: "soundBtn", skin: "loading/home_sound_on.png", left: 542, top: 29 } },
          ],
        },
        {
          type: "Box",
          compId: 6,
          props: { width: 50, height: 750, right: 40, top: 1, bottom: 0 },
          child: [
            {
              type: "Image",
              props: {
                skin: "commercializeiii/home_redeem_gift_package.png",
                width: 87, height: 97, centerX: -134, centerY: 91,
                visible: false,
              },
            },
            {
              type: "Box",
              props: { var: "toAmusementPark", x: -194, y: 110, width: 244, height: 127 },
              child: [
                { type: "Image", props: { skin: "commercializeiii/home_amusement_park.png", x: 10, y: 3.5 } },
                {
                  type: "Image",
                  props: { name: "redDot", skin: "commercializeiii/sign_in_red.png", x: 218, visible: false },
                },
              ],
            },
            {
              type: "Image",
              props: {
                var: "btn_draw", skin: "commercializeiii/home_draw.png",
                width: 82, height: 87, right: 27, top: 344,
              },
            },
            {
              type: "Image",
              props: {
                var: "imgMoreGame", skin: "commercializeiii/home_more_game.png",
                width: 66, height: 61, centerX: -25, centerY: 191,
                visible: false,
              },
            },
            {
              type: "Image",
              props: {
                var: "serviceBtn", skin: "commercializeiii/home_contact_customer_service.png",
                x: -152, width: 80, height: 80, centerY: 189,
                visible: false,
              },
            },
            {
              type: "Image",
              props: {
                var: "btn_addDeskTop", skin: "commercializeIV/home_add_desktop.png",
                right: 122, top: 262,
                visible: false,
              },
            },
            {
              type: "Image",
              props: {
                var: "btn_offcialAccounts", skin: "commercializeiii/home_official_accounts.png",
                right: 20, top: 440,
                visible: false,
              },
            },
            {
              type: "Image",
              props: {
                var: "signInBtn", skin: "commercializeiii/home_sign_in.png",
                right: 25, top: 245, scaleX: 1.3, scaleY: 1.3,
              },
              child: [
                {
                  type: "Image",
                  props: {
                    name: "redDot", skin: "commercializeiii/sign_in_red.png",
                    right: -5, top: 0,
                    visible: false,
                  },
                },
              ],
            },
            {
              type: "Image",
              props: {
                var: "collectAwardBtn", skin: "commercializeiii/home_collect_award.png",
                right: 226, top: 256,
                visible: false,
              },
            },
          ],
        },
        {
          type: "Image",
          compId: 7,
          props: {
            name: "shade", skin: "commercializeiii/home_shade.png",
            y: 1, width: 86, height: 685, left: 0,
            alpha: 0.1666,
          },
        },
        {
          type: "Box",
          compId: 8,
          props: { width: 1, height: 750, left: 70, top: 0 },
          child: [
            {
              type: "Image",
              props: { var: "treasureBtn", skin: "commercializeiii/home_treasure.png", top: 135, centerX: 20 },
            },
            {
              type: "Image",
              props: { var: "catalogueBtn", skin: "commercializeiii/home_trtujian.png", top: 270, centerX: 17 },
              child: [
                {
                  type: "Image",
                  props: { name: "redDot", skin: "commercializeiii/sign_in_red.png", right: -5, top: 0 },
                },
              ],
            },
            {
              type: "Image",
              props: { var: "task_btn", skin: "commercializeiii/home_career_tasks.png", top: 405, centerX: 20 },
              child: [
                {
                  type: "Image",
                  props: { name: "redDot", skin: "commercializeiii/sign_in_red.png", right: -5, top: 0 },
                },
              ],
            },
            {
              type: "Image",
              props: { var: "backpack_btn", skin: "commercializeiii/home_backpack.png", top: 540, centerX: 18 },
              child: [
                {
                  type: "Image",
                  props: { name: "red", skin: "commercializeiii/sign_in_red.png", right: -5, top: 0, visible: false },
                },
              ],
            },
          ],
        },
        {
          type: "Image",
          compId: 9,
          props: {
            skin: "commercializeiii/home_icon_floor.png", sizeGrid: "2,0,0,0",
            y: 671, height: 78, left: 0, right: 0,
            visible: false,
          },
          child: [
            {
              type: "Image",
              props: {
                skin: "commercializeiii/home_icon_floor_line.png",
                width: 1, height: 41, centerX: -379, centerY: -2,
              },
            },
            {
              type: "Image",
              props: {
                skin: "commercializeiii/home_icon_floor_line.png",
                width: 1, height: 41, centerX: -188, centerY: -2,
              },
            },
            {
              type: "Image",
              props: {
                skin: "commercializeiii/home_icon_floor_line.png",
                width: 1, height: 41, centerX: 0, centerY: -2,
              },
            },
            {
              type: "Image",
              props: {
                skin: "commercializeiii/home_icon_floor_line.png",
                width: 1, height: 41, centerX: 189, centerY: -2,
              },
            },
            {
              type: "Image",
              props: {
                skin: "commercializeiii/home_icon_floor_line.png",
                width: 1, height: 41, centerX: 378, centerY: -2,
              },
            },
          ],
        },
        { type: "Box", compId: 10, props: { height: 78, left: 0, right: 0, bottom: 0, visible: false } },
        {
          type: "Box",
          props: { var: "topMaskBar", width: 1334, height: 324, top: -324, bgColor: "#000000", visible: false },
        },
        {
          type: "Box",
          props: { var: "maskBox2", width: 1334, height: 324, bottom: -324, bgColor: "#000000", visible: false },
        },
        {
          type: "Image",
          props: {
            var: "ceshi", skin: "commercializeiii/home_redeem_gift_package.png",
            centerX: 0, centerY: -13,
            visible: false,
          },
        },
        {
          type: "Box",
          props: { y: 113, width: 584, height: 50, centerX: 0, zOrder: 999999, visible: false },
          child: [
            { type: "Label", props: { text: "今夜，城堡又多了一位房客。", x: 600, y: 13.5, fontSize: 30, color: "#adf909" } },
          ],
        },
      ],
    },
    {
      type: "Image",
      props: {
        var: "debugResetBtn", skin: "gameiii/game_prop_box_boss.png",
        x: 1081, y: 375, width: 68, height: 68,
        visible: false,
      },
    },
  ],
  animations: [
    {
      name: "enterAni",
      frameRate: 30,
      action: 0,
      nodes: [
        {
          target: 3,
          keyframes: { alpha: [[0, 0], [17, 0], [28, 1]] },
        },
        {
          target: 4,
          keyframes: { alpha: [[0, 0], [17, 0], [28, 1]] },
        },
        {
          target: 9,
          keyframes: { alpha: [[0, 0], [28, 0], [40, 1]] },
        },
        {
          target: 7,
          keyframes: { alpha: [[0, 0], [28, 0], [40, 1]] },
        },
        {
          target: 10,
          keyframes: { bottom: [[0, -70], [40, -70], [50, 0]] },
        },
        {
          target: 8,
          keyframes: { left: [[0, -10], [40, -10], [50, 72]], alpha: [[0, 0], [39, 0, "linearNone"], [40, 1]] },
        },
        {
          target: 5,
          keyframes: { top: [[0, -120], [40, -120, "linearNone"], [50, 0]] },
        },
        {
          target: 6,
          keyframes: { right: [[0, -300], [40, -300, "linearNone"], [50, 40]] },
        },
      ],
    },
  ],
});
/**
 * Instance type of the lobby. enterAni runs 50 frames at 30 a second, about 1.7 seconds, in waves:
 * the mode cards fade in from 17 to 28, shade and the lower strip from 28 to 40, and the edge
 * groups slide in from 40 to 50. The last keyframe, not the prop, sets where a node ends: shade
 * goes to alpha 1 from a declared 0.1666, and the left column stops at 72 where its prop says 70.
 * That column stays at alpha 0 until frame 39 and is opaque at 40, just as its slide starts.
 */
export type IndexViewUI = InstanceType<typeof IndexViewUI>;
