/*
 * Builds the overlay class of the guided match: a dimmed backdrop, a title animation and a set of
 * hint boxes laid over the game. The numbered hint boxes start invisible, so code has to switch on
 * the one it needs. Movement is kept apart from the tree, in a list of animations that find their
 * nodes by compId. title_font_ani appears in the tree as strings, so the bare import at the top is
 * what ties its module to this one, although no name from it is used.
 */
import { View } from "../../engine/stage/View.ts";
import { defineLayout } from "../../engine/stage/defineLayout.ts";
import "../ani/shop_ring_efUI.ts";
import "../ani/title_font_aniUI.ts";
import { wholeStage } from "../parts/wholeStage.ts";

/**
 * Places a node by its middle and turns it about that point. Two of the four arrows in guide_txt2
 * set both anchors back to 0 after spreading arrow, so their x and y name the corner they turn
 * about; the order matters, because a spread placed later would bring 0.5 back and shift them.
 */
const centred = { anchorX: 0.5, anchorY: 0.5 } as const;

// The arrow in the picture points left.
const arrow = { skin: "game/guide_arrow_2.png", sizeGrid: "0,10,0,45", ...centred } as const;
/**
 * Diagonal arrow of the hints for single buttons. The picture points left, so a turn of 180 makes
 * it point right and the further 45 tilts it down, towards the lower right of its box, where the
 * pointing hand sits in the boxes that have one. The animations shift x and y by equal or nearly
 * equal amounts to keep the movement along that diagonal; another rotation needs other keyframes.
 */
const pointing = { ...arrow, width: 132, rotation: 225 } as const;
// At the top, since the player's goal is in the middle.
const frame = { y: 102, width: 582, height: 94, centerX: 0, pivotX: 291, pivotY: 94, visible: false } as const;
/**
 * Text style of the captions inside the picture frame. With y 31 and font size 32 the middle of
 * the line falls at 47, half of the frame's 94. There is no width and no wrapping, so a caption
 * must fit on one line: the longest, 16 full-width characters, takes about 512 of the 582
 * available, and 18 would take 576.
 */
const caption = {
  centerX: 0, y: 31,
  fontSize: 32, color: "#fff3d0", stroke: 1, strokeColor: "#000000", align: "center",
} as const;
/**
 * Background of the eight framed captions, with the same 582 by 94 as the box in frame; change
 * both together, along with the pivots, which are half the width and the full height. Because of
 * that pivot, y 102 is the lower edge and the picture covers 8 to 102. The same object stands in
 * eight child lists, so code that writes to it in one place changes it for the others, and a var
 * added here would occur eight times.
 */
const FRAME = { type: "Image", props: { skin: "game/game_frame.png", width: 582, height: 94 } } as const;
/**
 * Pairs of frame and value, used for both x and y of an arrow, so it draws back 35 to the left and
 * 35 up, away from its target, and returns. At 30 frames a second that takes two thirds of a
 * second. First and last value are equal, so a repeat shows no jump. The 70 is the arrow's place
 * in its box; moving the box is harmless, moving the arrow needs new numbers here.
 */
const bounce = [[0, 70], [10, 35], [20, 70]] as const;
/**
 * Scale of the hint texts in ani9 and ani10, used for both axes to keep the letters in proportion;
 * size 35 grows to 38.5. The frames 0, 12 and 25 are those of the arrow in the same animation, so
 * the text is largest when the arrow is furthest out. Change the two together to keep them in
 * step.
 */
const pulse = [[0, 1], [12, 1.1], [25, 1]] as const;

/** Captions, arrows and hands of the guided match. The script shows them by number. */
export const GuideViewUI = defineLayout("ui.view.GuideViewUI", View, {
  type: "View",
  compId: 2,
  props: { runtime: "script/GuideView", width: 1334, height: 750, mouseThrough: true },
  child: [
    { type: "Box", props: { var: "bg", ...wholeStage, bgColor: "#000000", alpha: 0.7 } },
    {
      type: "title_font_ani",
      props: { var: "titleAni", runtime: "ui.ani.title_font_aniUI", width: 0, height: 0, centerX: 0, centerY: 0 },
    },
    {
      type: "Box",
      props: { var: "guide_txt1", y: 321.5, width: 475, height: 105, centerX: 0, visible: false },
      child: [
        {
          type: "Image",
          props: { skin: "game/guide_slide_floor.png", sizeGrid: "0,36,0,36", y: 17, width: 475, height: 71 },
        },
        {
          type: "Image",
          compId: 3,
          props: { skin: "game/guide_hand.png", x: 222, y: 45, width: 84, height: 92, ...centred },
        },
        { type: "Image", props: { skin: "game/guide_caption_1.png", x: 70, y: -56, width: 334, height: 38 } },
      ],
    },
    {
      type: "Box",
      props: { var: "guide_txt2", width: 260, height: 260, left: 65, bottom: 65, visible: false },
      child: [
        { type: "Image", compId: 4, props: { ...arrow, x: 5, y: 130, width: 73, height: 54 } },
        { type: "Image", compId: 5, props: { ...arrow, x: 252, y: 130, width: 73, height: 54, rotation: 180 } },
        {
          type: "Image",
          compId: 6,
          props: { ...arrow, x: 156, y: -32, width: 73, height: 54, anchorX: 0, anchorY: 0, rotation: 90 },
        },
        {
          type: "Image",
          compId: 7,
          props: { ...arrow, x: 103.5, y: 287, width: 73, height: 54, anchorX: 0, anchorY: 0, rotation: -90 },
        },
        { type: "Image", props: { skin: "game/guide_caption_2.png", x: -3.5, y: -86, width: 267, height: 38 } },
      ],
    },
    {
      type: "Box",
      props: { var: "guide_txt3", y: 372, width: 291, height: 277, right: 56, visible: false },
      child: [
        { type: "Image", compId: 8, props: { ...pointing, x: 70, y: 70 } },
        { type: "Image", props: { skin: "game/guide_caption_3.png", x: -225, y: 168, width: 332, height: 38 } },
        { type: "ShouZhi_ani", props: { var: "cAni2", runtime: "ui.ani.ShouZhi_aniUI", x: 191, y: 216 } },
      ],
    },
    {
      type: "Box",
      props: { var: "guide_txt6", y: 470, width: 291, height: 277, right: -15, visible: false },
      child: [
        { type: "Image", compId: 9, props: { ...pointing, x: 70, y: 71 } },
        { type: "Image", props: { name: "words", skin: "game/guide_caption_6.png", x: -224, y: -44, width: 332, height: 38 } },
        { type: "ShouZhi_ani", props: { var: "cAni4", runtime: "ui.ani.ShouZhi_aniUI", x: 184, y: 184 } },
      ],
    },
    {
      type: "Box",
      props: { var: "guide_txt8", ...frame },
      child: [FRAME, { type: "Label", props: { text: "顺着光，去传送门下看看圣杯", ...caption } }],
    },
    {
      type: "Box",
      props: { var: "guide_txt9", y: 400, width: 291, height: 277, right: 17, visible: false },
      child: [{ type: "Image", compId: 10, props: { ...pointing, x: 46, y: 71, scaleX: 0.7, scaleY: 0.7 } }],
    },
    {
      type: "Box",
      props: { var: "guide_txt10", ...frame },
      child: [FRAME, { type: "Label", props: { text: "杯子空了。跟着地上的光去水晶机关", ...caption } }],
    },
    {
      type: "Box",
      props: { var: "guide_txt11", ...frame },
      child: [FRAME, { type: "Label", props: { text: "它来了！快躲进柜子里", ...caption } }],
    },
    {
      type: "Box",
      props: { var: "guide_txt12", ...frame },
      child: [FRAME, { type: "Label", props: { text: "怪物离得很远，我要加速了", ...caption } }],
    },
    {
      type: "Box",
      props: { var: "guide_txt13", ...frame },
      child: [FRAME, { type: "Label", props: { text: "别出声，等它走远", ...caption } }],
    },
    {
      type: "Box",
      props: { var: "guide_txt14", ...frame },
      child: [FRAME, { type: "Label", props: { text: "它走了，趁现在出来", ...caption } }],
    },
    {
      type: "Box",
      props: { var: "guide_txt15", ...frame },
      child: [FRAME, { type: "Label", props: { text: "圣杯满了！跑到发金光的大杯子下", ...caption } }],
    },
    {
      type: "Box",
      props: { var: "guide_txt16", ...frame },
      child: [FRAME, { type: "Label", props: { text: "大门开了，跑！", ...caption } }],
    },
    {
      type: "Box",
      props: { var: "skipBox", y: 562, width: 260, height: 100, right: 150, mouseThrough: true, visible: false },
      child: [
        {
          type: "Image",
          props: { var: "skipBtn", skin: "game/skip_1.png", x: 130, y: 50, width: 240, height: 76, ...centred },
        },
      ],
    },
    {
      type: "Box",
      props: { var: "topMaskBar", width: 1334, height: 324, top: -323, bgColor: "#000000", visible: false },
    },
    {
      type: "Box",
      props: { var: "maskBox2", width: 1334, height: 324, bottom: -325, bgColor: "#000000", visible: false },
    },
    {
      type: "Box",
      props: { var: "guide_txt17", y: 449, width: 291, height: 277, right: 76, visible: false },
      child: [
        { type: "Image", compId: 11, props: { ...pointing, x: 70, y: 71 } },
        { type: "ShouZhi_ani", props: { var: "cAni17", runtime: "ui.ani.ShouZhi_aniUI", x: 165, y: 187 } },
        {
          type: "Text",
          compId: 12,
          props: {
            name: "words", text: "点一下，戴上就隐形",
            x: -195, y: -35,
            fontSize: 35, color: "#fff3d0", stroke: 2, strokeColor: "#000000",
          },
        },
      ],
    },
    {
      type: "Box",
      props: { var: "guideHeadBox", left: 200, top: 1, scaleX: 1.2, scaleY: 1.2, visible: false },
      child: [
        {
          type: "Image",
          props: {
            var: "proImg1", skin: "gameiii/game_avatar_blood_bar_lv.png", ...centred,
            x: 36, y: 52, width: 77, height: 72,
          },
          child: [
            {
              type: "Sprite",
              props: {
                var: "maskSp1", renderType: "mask",
                x: 39, y: 36, width: 77, height: 72, pivotX: 38.5, pivotY: 36, rotation: -180,
              },
            },
          ],
        },
        {
          type: "Image",
          props: { var: "guideHeadIcon", x: 36, y: 52, width: 62, height: 62, pivotX: 31, pivotY: 31 },
        },
        {
          type: "Label",
          props: {
            var: "lab_playerName1", text: "房客", ...centred,
            x: 35, y: 96, width: 77, height: 12,
            fontSize: 12, bold: true, color: "#e1d5ff", stroke: 2, strokeColor: "#1c252a", align: "center",
          },
        },
      ],
    },
    {
      type: "Box",
      props: { var: "guide_txt18", y: 350, width: 291, height: 277, right: -65, visible: false },
      child: [
        { type: "Image", compId: 13, props: { ...pointing, x: 70, y: 71 } },
        { type: "ShouZhi_ani", props: { var: "cAni18", runtime: "ui.ani.ShouZhi_aniUI", x: 165, y: 187 } },
        {
          type: "Text",
          compId: 14,
          props: {
            name: "words", text: "点一下，施展技能",
            x: -195, y: -35,
            fontSize: 35, color: "#fff3d0", stroke: 2, strokeColor: "#000000",
          },
        },
      ],
    },
  ],
  animations: [
    {
      name: "ani1",
      frameRate: 30,
      action: 0,
      nodes: [{ target: 3, keyframes: { x: [[0, 222], [15, 45], [40, 416], [55, 222]] } }],
    },
    {
      name: "ani3",
      frameRate: 30,
      action: 0,
      nodes: [{ target: 8, keyframes: { x: bounce, y: bounce } }],
    },
    {
      name: "ani5",
      frameRate: 30,
      action: 0,
      nodes: [{ target: 9, keyframes: { x: bounce, y: bounce } }],
    },
    {
      name: "ani7",
      frameRate: 30,
      action: 0,
      nodes: [
        {
          target: 6,
          keyframes: { y: [[0, -32], [10, -45], [20, -32]] },
        },
        {
          target: 7,
          keyframes: { y: [[0, 287], [10, 303], [20, 287]] },
        },
        {
          target: 5,
          keyframes: { x: [[0, 252], [10, 268], [20, 252]] },
        },
        {
          target: 4,
          keyframes: { x: [[0, 5], [10, -11], [20, 5]] },
        },
      ],
    },
    {
      name: "ani8",
      frameRate: 30,
      action: 0,
      nodes: [{ target: 10, keyframes: { x: [[0, 46], [15, 79.5], [30, 46]], y: [[0, 71], [15, 102], [30, 71]] } }],
    },
    {
      name: "ani9",
      frameRate: 30,
      action: 0,
      nodes: [
        {
          target: 11,
          keyframes: { x: [[0, 46], [12, 79.5], [25, 46]], y: [[0, 71], [12, 102], [25, 71]] },
        },
        {
          target: 12,
          keyframes: { scaleX: pulse, scaleY: pulse },
        },
      ],
    },
    {
      name: "ani10",
      frameRate: 30,
      action: 0,
      nodes: [
        {
          target: 13,
          keyframes: { x: [[0, 46], [12, 79.5], [25, 46]], y: [[0, 71], [12, 102], [25, 71]] },
        },
        {
          target: 14,
          keyframes: { scaleX: pulse, scaleY: pulse },
        },
      ],
    },
  ],
});
/**
 * Instance type of the view. Animation names do not follow the hint numbers: ani1 moves the hand
 * of guide_txt1, ani7 the four arrows of guide_txt2, ani3 belongs to guide_txt3, ani5 to
 * guide_txt6, ani8 to guide_txt9, ani9 to guide_txt17 and ani10 to guide_txt18. The link is the
 * target number, which must equal a node's compId, so renumbering a node means changing its
 * target. Keyframes also outrank the props: the arrows of ani9 and ani10 are placed at x 70 but
 * begin at 46.
 */
export type GuideViewUI = InstanceType<typeof GuideViewUI>;
