/*
 * Puts the controls, indicators and overlays of a match into one tree under contentRoot, and adds
 * a debug panel beside it. Larger groups come from the match folder: matchButtons and catcherHead
 * are single nodes, while crystals, guideLines and developersTexts are lists and have to be
 * spread. The root and many of its parts start with visible false, so code has to show the root as
 * well as the part. Siblings are ordered by zOrder first and by position in the list second, which
 * puts the mask bars at 3 over the message box at 2. The bare imports run the animation modules
 * named by the ui.ani runtimes.
 */
import { UIBaseView } from "../../core/UIBaseView.ts";
import { defineLayout } from "../../engine/stage/defineLayout.ts";
import "../ani/black_fade_aniUI.ts";
import "../ani/blood_maskUI.ts";
import "../ani/game_start_aniUI.ts";
import { catcherHead } from "../match/catcherHead.ts";
import { crystals } from "../match/crystals.ts";
import { developersTexts } from "../match/developersTexts.ts";
import { guideLines } from "../match/guideLines.ts";
import { matchButtons } from "../match/matchButtons.ts";
import { skillDebugPanel } from "../match/skillDebugPanel.ts";
import { wholeStage } from "../parts/wholeStage.ts";

/** Match screen. It is created once, and each match shows some of its parts. */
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
          props: { var: "PerceiveView", runtime: "script/item/PerceiveView", centerX: -60, y: 48, visible: false },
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
            y: 104, width: 540, height: 136, left: 0, zOrder: 2,
            mouseEnabled: false, visible: false,
          },
        },
        {
          type: "CircleHeadIconContainer",
          props: {
            var: "headIconContainer", runtime: "script/component/CircleHeadIconContainer",
            width: 296, height: 100, left: 20, top: 1, zOrder: 2,
            visible: false,
          },
        },
        {
          type: "CircleHeadIconContainerCatcher",
          props: {
            var: "headIconContainerCatcher", runtime: "script/component/CircleHeadIconContainerCatcher",
            right: 20, top: 2, zOrder: 2,
            visible: false,
          },
        },
        matchButtons,
        {
          type: "StruggleTapView",
          props: { var: "strugleView", runtime: "script/component/StruggleTapView", visible: false },
        },
        {
          type: "FailGame",
          props: { var: "box_fail", runtime: "script/component/FailGame", x: 0, y: 7, visible: false },
        },
        ...crystals,
        catcherHead,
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
        {
          type: "Image",
          props: {
            var: "imgTips", skin: "game/game_tips_floor.png", sizeGrid: "0,60,0,60",
            // Above the marks of characters.
            width: 578, height: 57, bottom: 24, centerX: 0, zOrder: 2,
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
            // Beside the crystals, where it doesn't cover the player's way.
            height: 50, bottom: 696, centerX: 190,
            mouseEnabled: false,
          },
        },
        ...guideLines,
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
        {
          type: "RoleindicationView",
          props: {
            var: "RoleindicationView", runtime: "script/item/RoleindicationView",
            centerX: -175, centerY: -346, scaleX: 0.7, scaleY: 0.7, zOrder: 2,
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
        ...developersTexts,
      ],
    },
    skillDebugPanel,
  ],
});
/**
 * Instance type of the class above. The contentRoot stretches from left to right, so parts with
 * left or right follow the edges of a wider stage, while those with centerX stay in the middle. In
 * propBox, right and bottom decide over x and y; at 1334 by 750 they agree: 1334 + 6 - 400 = 940
 * and 750 + 17 - 400 = 367. The buffBox has bottom 696 and height 50, so it spans 4 to 54 from the
 * top. It and msgBox have mouseEnabled false, so that touches on them reach what lies beneath,
 * such as touchArea.
 */
export type GameViewUI = InstanceType<typeof GameViewUI>;
