/*
 * Lays out three areas: a panel with five reward rows on the left, a list of task cells on the
 * right, and a badge with the points total at the top. `defineLayout` turns this tree of plain
 * nodes into a view class. Nodes with a `var` are reached as members of the view, while nodes in
 * the list's `render` cell carry a `name`, because that cell is a template for many rows. Five
 * cells of 103 with four gaps of 20 need 595, more than the list's height of 533. The bar
 * `task_progress` has width 0, so it stays unseen over its 324 wide track until its width is set.
 */
import { UIBaseView } from "../../core/UIBaseView.ts";
import { defineLayout } from "../../engine/stage/defineLayout.ts";
import type { LayoutNode } from "../../engine/stage/LayoutRecord.ts";

/**
 * Goods picture of rows 2, 3 and 5. A picture path must match a key of `pictures.json` exactly,
 * including the mixed case of the folder names: the layout test looks up each `skin` there and
 * fails on a path that differs in one letter.
 */
const GOLD_PICTURE = "commercializeiii/home_money_1_1.png";
/**
 * Goods picture of rows 1 and 4. It is only what the row shows; neither this picture nor the
 * sample text "奖励×1" fixes which goods are handed out.
 */
const CRYSTAL_PICTURE = "commercializeiii/home_money_2_1.png";
/**
 * Shared by four reward rows and by `btn_ok` in the task cell, so changing it alters both areas.
 * Row 3 passes its own `task_button_1.png` instead, and has to be changed separately.
 */
const CLAIM_BUTTON = "commercializeIV/task_button_2.png";

/** Reward for a number of the day's points. Row 1 is at the top. */
function reward<Row extends 1 | 2 | 3 | 4 | 5>(row: Row, goods: string, button: string) {
  // The row number sets both the position and the member names. Row 3 lies at y = (3 - 1) * 125 =
  // 250 and yields `bg3`, `icon3`, `btn3` and so on; as a row is 109 high, 16 stay free below it.
  // Row 5 spans 500 to 609, past the panel's height of 536, so it can't be seen in full without
  // scrolling. `Row` is generic and the result is `as const`, which keeps names as literal types
  // such as "bg3" rather than `string`. `satisfies` checks the shape without widening them. Each
  // number may be used once, otherwise member names collide.
  return {
    type: "Box",
    props: { y: (row - 1) * 125, width: 339, height: 109 },
    child: [
      {
        type: "Image",
        props: {
          var: `bg${row}`, skin: "commercializeIV/task_reward_floor.png", sizeGrid: "59,7,20,133",
          left: 0, right: 0, top: 0, bottom: 0,
        },
      },
      {
        type: "Image",
        props: {
          var: `icon${row}`, skin: goods,
          left: 20, centerY: 0, anchorX: 0.5, anchorY: 0.5, scaleX: 0.6, scaleY: 0.6,
        },
      },
      {
        type: "Label",
        props: {
          var: `lv_num${row}`, text: "1",
          x: 83, y: 100, width: 39, height: 18,
          fontSize: 18, color: "#ffffff", stroke: 2, strokeColor: "#1c252a",
        },
      },
      {
        type: "Label",
        props: {
          var: `goods_name${row}`, text: "奖励×1",
          width: 132, centerX: 12, centerY: -32,
          fontSize: 20, color: "#312c21",
        },
      },
      {
        type: "Image",
        props: { skin: "commercializeIV/task_points_icon.png", width: 30, height: 30, centerX: -37, centerY: -8 },
      },
      {
        type: "Label",
        props: { var: `need${row}`, text: "30", centerX: -4, centerY: -7, fontSize: 20, color: "#312c21" },
      },
      {
        type: "Label",
        props: {
          var: `grade${row}`, text: "22",
          x: 10, y: 76, width: 76,
          fontSize: 20, bold: true, color: "#ffffff", stroke: 3, strokeColor: "#1c252a", align: "center",
        },
      },
      { type: "Image", props: { var: `btn${row}`, skin: button, right: 7, bottom: 4, scaleX: 0.8, scaleY: 0.8 } },
    ],
  } as const satisfies LayoutNode;
}

/** The day's tasks, and the rewards for their points. */
export const TaskListUI = defineLayout("ui.item.TaskListUI", UIBaseView, {
  type: "UIBaseView",
  compId: 2,
  props: { runtime: "script/item/TaskList", width: 1300, height: 750, centerX: 0, centerY: 0 },
  child: [
    {
      type: "Box",
      props: { width: 1334, height: 601, centerX: 0, centerY: 0 },
      child: [
        {
          type: "Box",
          props: { x: 101, width: 418, height: 581 },
          child: [
            {
              type: "Panel",
              props: { var: "panel", x: 6, y: 41, width: 373, height: 536, elasticEnabled: false },
              child: [
                reward(1, CRYSTAL_PICTURE, CLAIM_BUTTON),
                reward(2, GOLD_PICTURE, CLAIM_BUTTON),
                reward(3, GOLD_PICTURE, "commercializeIV/task_button_1.png"),
                reward(4, CRYSTAL_PICTURE, CLAIM_BUTTON),
                reward(5, GOLD_PICTURE, CLAIM_BUTTON),
              ],
            },
          ],
        },
        {
          type: "List",
          props: {
            var: "taskList",
            x: 548, y: 43, width: 665, height: 533,
            repeatX: 1, repeatY: 5, spaceY: 20, elasticEnabled: true, mouseEnabled: true,
          },
          child: [
            {
              type: "Box",
              props: { renderType: "render", x: 13, width: 648, height: 103 },
              child: [
                {
                  type: "Image",
                  props: {
                    name: "bg", skin: "commercializeIV/task_floor.png", sizeGrid: "30,30,30,130",
                    width: 649, height: 109,
                  },
                },
                {
                  type: "Label",
                  props: {
                    name: "taskName", text: "每日任务",
                    x: 322, y: -9,
                    fontSize: 22, color: "#312c21", visible: false,
                  },
                },
                {
                  type: "Label",
                  props: {
                    name: "taskDesc", text: "完成1场躲藏者游戏",
                    x: 112, y: 23.5,
                    fontSize: 26, color: "#312c21",
                  },
                },
                {
                  type: "Image",
                  props: { name: "btn_ok", skin: CLAIM_BUTTON, right: 24, bottom: 5 },
                },
                {
                  type: "Image",
                  props: {
                    skin: "commercializeIV/task_integral_icon.png",
                    x: 56.5, y: 53, width: 97, height: 95, anchorX: 0.5, anchorY: 0.5, scaleX: 0.9,
                    scaleY: 0.9,
                  },
                },
                {
                  type: "Label",
                  props: {
                    name: "reward_num", text: "40",
                    x: 34.5, y: 37, width: 44, height: 32,
                    fontSize: 26, bold: true, color: "#f3e1a1", align: "center",
                  },
                },
                {
                  type: "Image",
                  props: {
                    skin: "commercializeiii/task_jindu_1.png", sizeGrid: "8,10,10,12",
                    x: 120, y: 65, width: 324, height: 23,
                    alpha: 0.5,
                  },
                },
                {
                  type: "Image",
                  props: { name: "getMark", x: 9.5, y: 3.5, width: 94, height: 96, visible: false },
                  child: [
                    { type: "Image", props: { skin: "commercializeiii/sign_in_gou.png", x: 20.5, y: 22 } },
                  ],
                },
                {
                  type: "Image",
                  props: {
                    name: "task_progress", skin: "commercializeiii/task_jindu_2.png", sizeGrid: "8,10,10,12",
                    x: 121.5, y: 76.5, width: 0, height: 23, anchorY: 0.5, scaleY: 0.85,
                  },
                },
                {
                  type: "Label",
                  props: {
                    name: "progress_txt", text: "0/1",
                    x: 120, y: 64, width: 324,
                    fontSize: 22, bold: true, color: "#ffffff", stroke: 4, strokeColor: "#1c1208", align: "center",
                  },
                },
              ],
            },
            {
              type: "Image",
              props: {
                skin: "commercializeiii/scroll_track.png",
                width: 7, height: 492, right: -52, top: 0,
                visible: false,
              },
              child: [
                {
                  type: "Image",
                  props: { skin: "commercializeiii/task_jindu_3.png", width: 7, height: 73, centerX: 0 },
                },
              ],
            },
          ],
        },
      ],
    },
    {
      type: "Box",
      props: { left: 0, right: 0, top: 0, bottom: 0 },
      child: [
        {
          type: "Image",
          props: { skin: "commercializeIV/task_points.png", width: 125, height: 163, top: -1, centerX: -167 },
          child: [
            {
              type: "Image",
              props: { skin: "commercializeIV/task_points_icon.png", bottom: 74, centerX: 0 },
            },
            {
              type: "Label",
              props: {
                var: "points_txt", text: "0",
                width: 65, height: 29, bottom: 34, centerX: 0,
                fontSize: 29, color: "#f3e1a1", align: "center",
              },
            },
          ],
        },
      ],
    },
  ],
});
/**
 * Type of a created view. It may share its name with the constant because types and values live in
 * separate namespaces, so one import serves both; `typeof` refers to the constant. A sixth reward
 * row needs a wider `Row` union as well as another `reward` call. Names inside the list cell, such
 * as `taskDesc`, have to be looked up on the cell, since template nodes don't become members of
 * the view.
 */
export type TaskListUI = InstanceType<typeof TaskListUI>;
