/*
 * Arranges a match result as three columns of equal size, for the user, the role and the reward,
 * above a row of buttons. The constants hold what the columns share, and nodes add their own keys
 * to them, so one edit can move or recolour several places. Figures such as 90/120 and +200 are
 * initial texts. Some of them have a var to be reached by, whereas the level 12 and the role
 * column's 90, +60 and /500 have neither var nor name. Of the four buttons only btn_back starts
 * visible.
 */
import { UIBaseView } from "../../core/UIBaseView.ts";
import { defineLayout } from "../../engine/stage/defineLayout.ts";

/**
 * Border around a column's picture. The three columns pass this very object as props, not a copy,
 * so a write to it at run time would reach each of them; as const only prevents that in type
 * checking. Its middle is 65.5 + 50 = 115.5, half of the 231 column width.
 */
const frame = {
  name: "frame", skin: "commercializeIV/skin_select.png", sizeGrid: "20,20,20,20",
  x: 65.5, y: 108, width: 100, height: 100,
} as const;
/**
 * Listed after the frame and so drawn over it, 109.5 - 108 = 1.5 inside its upper edge. The user
 * column spreads it to add a var, the role column passes it as is, and the reward column has an 83
 * by 83 picture of its own instead.
 */
const head = { x: 67.25, y: 109.5, width: 97, height: 97 } as const;
/**
 * Pins a column's background to its four edges, which gives 231 by 401. The sizeGrid fixes 255 at
 * the top and 55 at the bottom, so 401 - 310 = 91 of the height is stretched.
 */
const stretched = { left: 0, right: 0, top: 0, bottom: 0 } as const;
/**
 * The height comes from infoBox through top and bottom. The columns stand at centerX -258, 0 and
 * 258, so the gaps are 258 - 231 = 27, and a wider column needs larger offsets as well.
 */
const column = { width: 231, top: 0, bottom: 0 } as const;
/**
 * Caption at the top of a column. It has no name key of its own, so the "userName" given in the
 * reward column survives the spread.
 */
const name = {
  x: 22.25, y: 9, width: 189, height: 36,
  fontSize: 18, color: "#b8bcc7", align: "center", valign: "middle",
} as const;
/**
 * Outlined text for the level and for the role column's heading, which adds align to centre itself
 * in its width of 183. lab_addExp repeats these colours in full, so a change here does not reach
 * it.
 */
const large = { fontSize: 26, color: "#fff951", stroke: 2, strokeColor: "#000000" } as const;
/**
 * Text under the progress bar, at y 62 of its box. The role column places three such labels at x
 * 0, 70 and 140, so a number has a width of 70 before it meets the next one.
 */
const small = { fontSize: 16, color: "#ffffff" } as const;
/**
 * Weekly totals. Each number starts where its caption's width ends, at 74 for experience and coins
 * and at 85 for the role. The visible false sits on the surrounding Box, so one flag hides or
 * shows both labels.
 */
const week = { fontSize: 14, color: "#afb9d2" } as const;
/**
 * Both layers of a progress bar, the lower image first and the filled one over it. The filled one
 * sets width 172 after the spread; placed before it, the 196 from here would win and the bar would
 * look full.
 */
const track = { y: 39, width: 196, height: 4 } as const;
/**
 * Captions of the two buttons in btnBox. Taldra_dob_btn and btn_return style their own labels at
 * size 20 and do not follow this constant.
 */
const button = { fontSize: 26, color: "#ffffff", stroke: 1, strokeColor: "#2a1c3d" } as const;

/** Coins and experience of a match, and the button to the lobby. */
export const RankViewUI = defineLayout("ui.view.RankViewUI", UIBaseView, {
  type: "UIBaseView",
  compId: 2,
  props: { runtime: "script/RankView", width: 1334, height: 750 },
  child: [
    {
      type: "Box",
      props: { var: "contentRoot", width: 1334, height: 750, centerX: 0, centerY: 0 },
      child: [
        {
          type: "Image",
          props: { var: "bg", skin: "gameiii/js2_bg.jpg", width: 1800, height: 750, centerX: 0, centerY: 0 },
        },
        { type: "Image", props: { skin: "gameiii/js2_head.png", y: -3, centerX: 15 } },
        {
          type: "Box",
          props: { var: "btnBox", width: 543, height: 75, centerX: 0, centerY: 181 },
          child: [
            {
              type: "Image",
              props: {
                var: "again_btn", skin: "gameiii/ty_button_ho.png", sizeGrid: "20,24,20,24",
                width: 224, height: 69, centerX: 120, centerY: 0,
                visible: false,
              },
              child: [{ type: "Label", props: { text: "双倍领取", centerX: 0, centerY: 0, ...button } }],
            },
            {
              type: "Image",
              props: {
                var: "btn_back", skin: "gameiii/ty_button_ho.png", sizeGrid: "20,24,20,24",
                width: 206, height: 69, centerX: 0, centerY: 0,
              },
              child: [
                { type: "Label", props: { text: "返回大厅", width: 104, height: 26, centerX: 0, centerY: 0, ...button } },
              ],
            },
          ],
        },
        {
          type: "Box",
          props: { var: "infoBox", y: 107, width: 1003, height: 401, centerX: 0 },
          child: [
            {
              type: "Box",
              props: { name: "user", ...column, centerX: -258 },
              child: [
                {
                  type: "Image",
                  props: { name: "bg", skin: "gameiii/js2_floor_2.png", sizeGrid: "255,0,55,0", ...stretched },
                },
                { type: "Image", props: frame },
                { type: "Image", props: { var: "img_user_icon", ...head } },
                {
                  type: "Box",
                  props: { x: 57, y: 370, visible: false },
                  child: [
                    { type: "Label", props: { text: "本周经验", width: 74, height: 16, ...week } },
                    { type: "Label", props: { text: "(40/500)", x: 74, width: 59, height: 16, ...week } },
                  ],
                },
                {
                  type: "Box",
                  props: { x: 19, y: 258, width: 196, height: 78 },
                  child: [
                    { type: "Label", props: { text: "LV.", ...large } },
                    { type: "Label", props: { text: "12", x: 44, ...large } },
                    { type: "Label", props: { text: "经验", y: 62, ...small } },
                    { type: "Label", props: { text: "+60", x: 84, y: 62, ...small, visible: false } },
                    { type: "Label", props: { var: "lab_user_exp2", text: "90/120", x: 140, y: 62, ...small } },
                    { type: "Image", props: { skin: "gameiii/js2_jindu_1.png", ...track } },
                    { type: "Image", props: { skin: "gameiii/js2_jindu_2.png", ...track, width: 172 } },
                  ],
                },
                { type: "Label", props: { var: "lab_userName", text: "房客", ...name } },
              ],
            },
            {
              type: "Box",
              props: { name: "role", ...column, centerX: 0 },
              child: [
                {
                  type: "Image",
                  props: { name: "bg", skin: "gameiii/js2_floor.png", sizeGrid: "255,0,55,0", ...stretched },
                },
                { type: "Image", props: frame },
                { type: "Image", props: head },
                {
                  type: "Box",
                  props: { x: 57, y: 370, visible: false },
                  child: [
                    { type: "Label", props: { text: "本周熟练度", width: 85, height: 16, ...week } },
                    {
                      type: "Label",
                      props: { name: "weekexp", text: "(40/500)", x: 85, width: 59, height: 16, ...week },
                    },
                  ],
                },
                {
                  type: "Box",
                  props: { x: 19, y: 258, width: 183, height: 78 },
                  child: [
                    { type: "Label", props: { text: "熟练度", width: 183, ...large, align: "center" } },
                    { type: "Label", props: { text: "90", y: 62, ...small } },
                    { type: "Label", props: { text: "+60", x: 70, y: 62, ...small } },
                    { type: "Label", props: { text: "/500", x: 140, y: 62, ...small } },
                    { type: "Image", props: { skin: "gameiii/js2_jindu_1.png", ...track } },
                    { type: "Image", props: { skin: "gameiii/js2_jindu_2.png", ...track, width: 172 } },
                  ],
                },
                { type: "Label", props: { text: "乐瑶", ...name } },
              ],
            },
            {
              type: "Box",
              props: { name: "reward", ...column, centerX: 258 },
              child: [
                {
                  type: "Image",
                  props: { name: "bg", skin: "gameiii/js2_floor_2.png", sizeGrid: "255,0,55,0", ...stretched },
                },
                { type: "Image", props: frame },
                {
                  type: "Image",
                  props: { skin: "commercializeiii/home_money_2.png", y: 115, width: 83, height: 83, centerX: 0 },
                },
                {
                  type: "Image",
                  props: {
                    var: "rewardMark", skin: "game/video.png",
                    x: 139, y: 181, width: 25, height: 25,
                    visible: false,
                  },
                },
                {
                  type: "Box",
                  props: { x: 57, y: 370, visible: false },
                  child: [
                    { type: "Label", props: { text: "本周金币", width: 74, height: 16, ...week } },
                    {
                      type: "Label",
                      props: { name: "weekexp", text: "(40/500)", x: 74, width: 59, height: 16, ...week },
                    },
                  ],
                },
                {
                  type: "Box",
                  props: { x: 21.5, y: 244, width: 188, height: 116 },
                  child: [
                    {
                      type: "Label",
                      props: {
                        var: "lab_addExp", text: "+200",
                        x: 53.5, width: 82, height: 30, top: 5,
                        fontSize: 30, color: "#fff951", stroke: 2, strokeColor: "#000000", align: "center",
                      },
                    },
                    {
                      type: "Label",
                      props: {
                        var: "lab_Video", text: "看视频，奖励翻倍",
                        y: 45, width: 154, height: 17, left: 16,
                        fontSize: 14, color: "#cfdfff", align: "center", visible: false,
                      },
                    },
                  ],
                },
                { type: "Label", props: { name: "userName", text: "本局收获", ...name } },
              ],
            },
          ],
        },
        {
          type: "Image",
          props: {
            var: "Taldra_dob_btn", skin: "gameiii/ty_button_ho.png",
            y: 508, width: 125, height: 43, centerX: -100, scaleX: 1.2, scaleY: 1.2,
            visible: false,
          },
          child: [
            { type: "Image", props: { skin: "game/video.png", left: 0, centerY: 0 } },
            {
              type: "Label",
              props: { text: "双倍领取", right: 13, centerY: 0, fontSize: 20, bold: true, color: "#ffffff" },
            },
          ],
        },
        {
          type: "Image",
          props: {
            var: "btn_return", skin: "gameiii/ty_button_ho.png",
            y: 508, width: 125, height: 43, centerX: 100, scaleX: 1.2, scaleY: 1.2,
            visible: false,
          },
          child: [
            {
              type: "Label",
              props: { text: "直接返回", centerX: 0, centerY: 0, fontSize: 20, bold: true, color: "#ffffff" },
            },
          ],
        },
      ],
    },
  ],
});
/**
 * Type of one built view, which shows the initial figures of the layout until code overwrites
 * them.
 */
export type RankViewUI = InstanceType<typeof RankViewUI>;
