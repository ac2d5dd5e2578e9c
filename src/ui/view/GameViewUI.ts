import { UIBaseView } from "../../core/UIBaseView.ts";
import { defineLayout } from "../../engine/stage/defineLayout.ts";
import "../ani/black_fade_aniUI.ts";
import "../ani/blood_maskUI.ts";
import "../ani/game_start_aniUI.ts";
import { wholeStage } from "../parts/wholeStage.ts";

const red = { fontSize: 20, color: "#ff0400", wordWrap: true, visible: false } as const;
const SPOT = {
  skin: "game/guide_light_spot.png",
  x: 863, y: 186, width: 52, height: 52, anchorX: 0.5, anchorY: 0.5,
  visible: false,
} as const;
const segment = { skin: "gameiii/game_floor_6.png", centerY: 0 } as const;
const debug = { text: " ", fontSize: 22, color: "#7fe3ff" } as const;
const machine = { x: 783.5, y: 289, width: 157, height: 168, fontSize: 20, color: "#7fe3ff", visible: false } as const;

/** Everything that stands over a match. It is built once, and each match shows what it needs. */
export const GameViewUI = defineLayout("ui.view.GameViewUI", UIBaseView, {
  type: "UIBaseView",
  compId: 2,
  props: { runtime: "script/GameView", width: 1334, height: 750, visible: false },
  child: [
    {
      type: "Box",
      props: { var: "contentRoot", height: 750, left: 0, right: 0, centerY: 0 },
      child: [
        {
          type: "PerceiveView",
          props: { var: "PerceiveView", runtime: "script/item/PerceiveView", centerX: 0, y: 64, visible: false },
        },
        {
          type: "indicationView",
          props: { var: "indicationView", runtime: "script/item/indicationView", x: 0, y: 1, zOrder: 2 },
        },
        {
          type: "FallBossindicationView",
          props: { var: "FallBossindicationView", runtime: "script/item/FallBossindicationView", zOrder: 2 },
        },
        { type: "TeamIndication", props: { var: "iconIndicationView", runtime: "script/item/IconIndicationView" } },
        {
          type: "Box",
          props: { var: "topMaskBar", width: 1334, height: 324, top: -323, bgColor: "#000000", zOrder: 3, visible: false },
        },
        {
          type: "Box",
          props: { var: "bottomMaskBar", width: 1334, height: 324, bottom: -325, bgColor: "#000000", zOrder: 3, visible: false },
        },
        { type: "Box", props: { var: "touchArea", ...wholeStage, zOrder: 0 } },
        {
          type: "game_start_ani",
          props: { var: "gameStartNumAni", runtime: "ui.ani.game_start_aniUI", x: 658, y: 142, visible: false },
        },
        {
          type: "Rocker",
          props: { var: "rocker", runtime: "script/component/Rocker", left: 65, bottom: 65, visible: false },
        },
        {
          type: "GameMsgBox",
          props: {
            var: "msgBox", runtime: "script/component/GameMsgBox",
            y: 158, width: 540, height: 132, left: 0, zOrder: 2,
            mouseEnabled: false, visible: false,
          },
        },
        {
          type: "CircleHeadIconContainer",
          props: {
            var: "headIconContainer", runtime: "script/component/CircleHeadIconContainer",
            width: 401, height: 100, left: 40, top: 1, scaleX: 1.2, scaleY: 1.2, zOrder: 2,
            visible: false,
          },
        },
        {
          type: "CircleHeadIconContainerCatcher",
          props: {
            var: "headIconContainerCatcher", runtime: "script/component/CircleHeadIconContainerCatcher",
            right: 40, top: 0, scaleX: 1.2, scaleY: 1.2, zOrder: 2,
            visible: false,
          },
        },
        {
          type: "Box",
          props: { var: "btnBox", width: 400, height: 400, right: 0, bottom: -2, visible: false },
          child: [
            {
              type: "AttkBtn",
              props: {
                var: "attk_btn", runtime: "script/component/AttkBtn",
                right: 49, bottom: 35, scaleX: 1.4, scaleY: 1.4,
                visible: false,
              },
            },
            {
              type: "TransferBtn",
              props: { var: "transfer_btn", runtime: "script/component/TransferBtn", y: 90, right: 200 },
            },
            {
              type: "CdBtn",
              props: { var: "call_btn", runtime: "script/component/CdBtn", right: 246, bottom: 33, visible: false },
            },
            {
              type: "HideBtn",
              props: {
                var: "hide_btn", runtime: "script/component/HideBtn",
                right: 77, bottom: 70, scaleX: 0.9, scaleY: 0.9,
                visible: false,
              },
            },
            {
              type: "TreatBtn",
              props: {
                var: "treat_btn", runtime: "script/component/TreatBtn",
                right: 48, bottom: 57, scaleX: 1.3, scaleY: 1.3, zOrder: 1,
                visible: false,
              },
            },
            {
              type: "InstallBtn",
              props: {
                var: "install_btn", runtime: "script/component/InstallBtn",
                right: 48, bottom: 57, scaleX: 1.3, scaleY: 1.3,
                visible: false,
              },
            },
            {
              type: "ExHideBtn",
              props: {
                var: "exhide_btn", runtime: "script/component/ExHideBtn",
                right: 77, bottom: 70, scaleX: 0.9, scaleY: 0.9,
                visible: false,
              },
            },
            {
              type: "PickBtn",
              props: {
                var: "pick_btn", runtime: "script/component/PickBtn",
                right: 48, bottom: 57, scaleX: 1.3, scaleY: 1.31,
                visible: false,
              },
            },
            {
              type: "SkillBtn",
              props: { var: "skill_btn", runtime: "script/component/SkillBtn", x: 266, y: 48, visible: false },
            },
            {
              type: "TractionBtn",
              props: { var: "traction_btn", runtime: "script/component/TractionBtn", x: -115, y: 89 },
            },
            {
              type: "Box",
              props: {
                var: "sneak_box",
                y: 333.5, width: 135, height: 147, right: 211, anchorX: 0.5, anchorY: 0.5,
                visible: false,
              },
              child: [
                {
                  type: "Box",
                  props: {
                    var: "sneak_btn",
                    width: 124, height: 135, centerX: 0, centerY: 0, anchorX: 0.5, anchorY: 0.5,
                  },
                  child: [
                    {
                      type: "Image",
                      props: {
                        var: "sneakIcon", skin: "gameiii/game_sneak_off.png",
                        width: 77, height: 84, centerX: 0, centerY: -12,
                      },
                    },
                  ],
                },
              ],
            },
            {
              type: "roleSelfSkill",
              props: { var: "selfSkill_btn", runtime: "script/component/roleSelfSkill", x: -24, y: 0 },
            },
          ],
        },
        {
          type: "StruggleTapView",
          props: { var: "strugleView", runtime: "script/component/StruggleTapView", visible: false },
        },
        {
          type: "FailGame",
          props: { var: "box_fail", runtime: "script/component/FailGame", x: 0, y: 7, visible: false },
        },
        {
          type: "Box",
          props: { var: "jewelBox", width: 461, height: 66, top: -10, centerX: 0, zOrder: 2, visible: false },
          child: [
            {
              type: "Image",
              props: {
                name: "bg", skin: "gameiii/game_floor_3.png", sizeGrid: "0,60,0,60",
                width: 286, height: 73, top: 0, centerX: 0,
              },
            },
            {
              type: "Image",
              props: {
                skin: "gameiii/impact_floor_2.png", sizeGrid: "4,5,4,5",
                width: 189, height: 10, centerX: 0, centerY: 7,
              },
            },
            {
              type: "Image",
              props: {
                var: "crystalpro", skin: "gameiii/game_crystal_fill.png",
                x: 138, y: 40, width: 0.1, height: 21, pivotY: 11,
              },
            },
            {
              type: "Image",
              props: {
                skin: "commercializeiii/home_money_2_1.png",
                x: 112, y: 21, width: 128, scaleX: 0.3, scaleY: 0.3,
              },
            },
            { type: "Image", props: { name: "grail", skin: "gameiii/game_grail.png", x: 309, y: 21 } },
          ],
        },
        {
          type: "Box",
          props: { var: "crystalSlotBox", y: 80, width: 237, height: 66, right: 558, visible: false },
          child: [
            {
              type: "Image",
              props: {
                name: "bg", skin: "gameiii/game_floor_3.png", sizeGrid: "0,60,0,60",
                x: 27.5, y: -83, width: 181, height: 43,
              },
            },
            {
              type: "Image",
              props: { skin: "gameiii/select_role_prop.png", width: 44, height: 44, centerX: -69, centerY: 1 },
            },
            {
              type: "Image",
              props: { skin: "gameiii/select_role_prop.png", width: 44, height: 44, centerX: -23, centerY: 1 },
            },
            {
              type: "Image",
              props: { skin: "gameiii/select_role_prop.png", width: 44, height: 44, centerX: 23, centerY: 1 },
            },
            {
              type: "Image",
              props: { skin: "gameiii/select_role_prop.png", width: 44, height: 44, centerX: 69, centerY: 1 },
            },
            { type: "Image", props: { name: "5", skin: "game/5.png", centerX: 1, centerY: 89 } },
          ],
        },
        {
          type: "Box",
          props: {
            var: "bossHeadIcon",
            height: 107, right: 91, top: -11, scaleX: 1.5, scaleY: 1.5, zOrder: 2,
            visible: false,
          },
          child: [
            {
              type: "Image",
              props: { skin: "gameiii/game_head_floor_1.png", width: 53, height: 55, bottom: 37, centerX: -92 },
            },
            {
              type: "Image",
              props: {
                var: "bossIcon", skin: "headIconiii/r_2004.png",
                width: 46, height: 46, bottom: 43, centerX: -93,
              },
            },
            {
              type: "Box",
              props: { var: "hatredBar", width: 82, height: 82, bottom: -25, centerX: -137 },
              child: [
                { type: "Image", props: { var: "hatredSeg1", ...segment, centerX: -35 } },
                { type: "Image", props: { var: "hatred2", ...segment, centerX: -10 } },
                { type: "Image", props: { var: "hatred3", ...segment, centerX: 15 } },
                { type: "Image", props: { var: "hatredSeg4", ...segment, centerX: 40 } },
                { type: "Image", props: { var: "hatredSeg5", ...segment, centerX: 65 } },
              ],
            },
            {
              type: "Label",
              props: {
                var: "bossname", text: "追捕者",
                width: 109, height: 20, bottom: 24, centerX: -92,
                fontSize: 15, color: "#ffffff", stroke: 3, strokeColor: "#1c252a", align: "center", valign: "middle",
              },
            },
            {
              type: "Image",
              props: {
                var: "monstIconSlot",
                width: 38, height: 40, bottom: 63, centerX: -162, pivotX: 38, pivotY: 40,
              },
            },
          ],
        },
        {
          type: "PropBox",
          props: {
            var: "propBox", runtime: "script/component/PropBox",
            x: 940, y: 367, width: 400, height: 400, right: -6, bottom: -17,
            visible: false,
          },
        },
        {
          type: "GuideView",
          props: { var: "guideView", runtime: "script/GuideView", width: 1334, height: 750, visible: false },
        },
        { type: "Image", props: { var: "guide_p", ...SPOT } },
        {
          type: "Image",
          props: {
            var: "imgTips", skin: "game/game_tips_floor.png", sizeGrid: "0,60,0,60",
            width: 578, height: 57, bottom: 24, centerX: 0,
            visible: false,
          },
          child: [
            {
              type: "Label",
              props: {
                var: "tipsLabel",
                centerX: 0, centerY: 0,
                fontSize: 24, color: "#fff3d0", stroke: 1, strokeColor: "#000000",
              },
            },
          ],
        },
        {
          type: "BuffBox",
          props: {
            var: "buffBox", runtime: "script/component/BuffBox",
            height: 50, bottom: 558, centerX: 0,
            mouseEnabled: false,
          },
        },
        { type: "Sprite", props: { var: "guideLine", x: 0, y: -1, visible: false } },
        {
          type: "Box",
          props: { width: 1, height: 1, centerX: 0, centerY: -1 },
          child: [
            {
              type: "black_fade_ani",
              props: { var: "mask_black", runtime: "ui.ani.black_fade_aniUI", visible: false },
            },
          ],
        },
        { type: "Label", props: { var: "hatredDebugText", x: 16, y: 111, width: 334, height: 149, ...red } },
        {
          type: "Label",
          props: { var: "debugInfoText", x: 920, y: 161, width: 196, height: 149, fontSize: 18, color: "#7fe3ff", visible: false },
        },
        {
          type: "Label",
          props: { var: "disWithBoss", x: 1124.8, y: 161, width: 196, height: 149, fontSize: 18, color: "#7fe3ff", visible: false },
        },
        {
          type: "Label",
          props: { var: "transTargets", x: 1110, y: 186, width: 157, height: 72, fontSize: 20, color: "#ffffff", visible: false },
        },
        { type: "Label", props: { var: "hatredDebugText2", x: 392, y: 139, width: 334, height: 149, ...red } },
        { type: "Label", props: { var: "monster_survivalTime", x: 1052, y: 169, width: 273, height: 139, ...red } },
        { type: "Box", props: { var: "lindPos", y: -1, width: 0, height: 0, centerX: 0 } },
        {
          type: "Box",
          props: { x: 0, y: -1 },
          child: [
            { type: "Image", props: { var: "guide_p1", ...SPOT } },
            { type: "Sprite", props: { var: "guideLine1", visible: false } },
            { type: "Image", props: { var: "guide_p2", ...SPOT } },
            { type: "Sprite", props: { var: "guideLine2", visible: false } },
            { type: "Image", props: { var: "guide_p3", ...SPOT } },
            { type: "Sprite", props: { var: "guideLine3", visible: false } },
            { type: "Image", props: { var: "guide_p4", ...SPOT } },
            { type: "Sprite", props: { var: "guideLine4", visible: false } },
            { type: "Sprite", props: { var: "line0", visible: false } },
          ],
        },
        {
          type: "RoleindicationView",
          props: {
            var: "RoleindicationView", runtime: "script/item/RoleindicationView",
            centerX: 0, centerY: -260, zOrder: 2,
          },
        },
        {
          type: "GamePuzzleView",
          props: {
            var: "gamePuzzleView", runtime: "script/component/GamePuzzleView",
            centerX: 0, centerY: -2,
            visible: false,
          },
        },
        {
          type: "blood_mask",
          props: {
            var: "bloodView", runtime: "ui.ani.blood_maskUI",
            x: 667, y: 376, width: 1334, height: 750,
            visible: false,
          },
        },
        {
          type: "Label",
          props: { var: "curAction", x: 290.5, y: 290, width: 157, height: 168, fontSize: 20, color: "#ffffff", visible: false },
        },
        {
          type: "Image",
          props: { var: "checkplayer", skin: "cg/0-2.png", x: 816, y: 214, visible: false },
          child: [
            {
              type: "Label",
              props: {
                name: "lab",
                x: 195, y: -58, width: 320, height: 137,
                fontSize: 30, bold: true, color: "#ffffff", wordWrap: true,
              },
            },
          ],
        },
        { type: "Label", props: { var: "cunMachineState0", ...machine } },
        { type: "Label", props: { var: "cunMachineState1", ...machine } },
        { type: "Label", props: { var: "cunMachineState2", ...machine } },
        { type: "Label", props: { var: "cunMachineState3", ...machine } },
        { type: "Label", props: { var: "cunMachineState4", ...machine } },
        { type: "Label", props: { var: "cunMachineState5", ...machine } },
        { type: "Label", props: { var: "cunMachineState6", ...machine, bold: true, wordWrap: true } },
        { type: "Label", props: { var: "cunMachineState7", ...machine } },
        { type: "Label", props: { var: "cunMachineState8", ...machine } },
        { type: "Label", props: { var: "cunMachineState9", ...machine } },
        { type: "Label", props: { var: "cunMachineState10", ...machine } },
        { type: "Label", props: { var: "cunMachineState11", ...machine } },
        {
          type: "GameToolView",
          props: { var: "gameToolView", runtime: "script/item/GameToolView", x: 447.5, y: 549, visible: false },
        },
        {
          type: "Image",
          props: { var: "gameToolBtn", skin: "gameiii/game_prop_box_boss.png", x: 856, y: 673, visible: false },
          child: [
            {
              type: "Label",
              props: { text: "挂", x: 11.5, y: 12.5, width: 55, height: 52, fontSize: 50, color: "#e75e5c" },
            },
          ],
        },
      ],
    },
    {
      type: "Box",
      props: { var: "showBox", height: 750, left: 0, right: 0, centerY: 0, visible: false },
      child: [
        { type: "Label", props: { var: "showText0", ...debug, x: 450, y: 88, color: "#fdf6f6" } },
        { type: "Label", props: { var: "showText1", ...debug, centerX: -196, centerY: -234 } },
        { type: "Label", props: { var: "showText2", ...debug, centerX: -196, centerY: -180 } },
        { type: "Label", props: { var: "showText3", ...debug, centerX: -205, centerY: -157 } },
        { type: "Label", props: { var: "showText4", ...debug, centerX: -198, centerY: -115 } },
        { type: "Label", props: { var: "showText5", ...debug, centerX: 118, centerY: -135 } },
        { type: "Label", props: { var: "showText6", ...debug, centerX: -6, centerY: -265, color: "#fdf6f6" } },
        { type: "Label", props: { var: "showText7", ...debug, x: 874, y: 133 } },
        { type: "Label", props: { var: "showText11", ...debug, centerX: 224, centerY: -189 } },
        { type: "Label", props: { var: "showText22", ...debug, centerX: 224, centerY: -135 } },
        { type: "Label", props: { var: "showText33", ...debug, centerX: 494, centerY: -232 } },
      ],
    },
  ],
});
export type GameViewUI = InstanceType<typeof GameViewUI>;
