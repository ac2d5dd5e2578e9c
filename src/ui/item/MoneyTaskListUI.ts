import { UIBaseView } from "../../core/UIBaseView.ts";
import { defineLayout } from "../../engine/stage/defineLayout.ts";

/** Bounty tasks, and the purse that they fill. */
export const MoneyTaskListUI = defineLayout("ui.item.MoneyTaskListUI", UIBaseView, {
  type: "UIBaseView",
  compId: 2,
  props: { runtime: "script/item/MoneyTaskList", width: 1334, height: 602 },
  child: [
    {
      type: "Box",
      props: { width: 1334, height: 602 },
      child: [
        {
          type: "Sprite",
          props: { texture: "commercializeiii/daily_floor_2.png", x: 152, y: 9, width: 1033, height: 558 },
        },
        {
          type: "List",
          props: {
            var: "taskList",
            x: 546, y: 45, width: 605, height: 487,
            repeatX: 1, repeatY: 5, spaceY: 8, elasticEnabled: true, mouseEnabled: true,
          },
          child: [
            {
              type: "Box",
              props: { renderType: "render", width: 604, height: 98 },
              child: [
                {
                  type: "Image",
                  props: {
                    name: "bg", skin: "commercializeiii/daily_floor_1.png", sizeGrid: "20,20,20,110",
                    x: 14, y: 2, width: 585, height: 92,
                  },
                },
                {
                  type: "Label",
                  props: { name: "taskName", text: "悬赏任务", x: 113, y: 13, fontSize: 22, color: "#312c21" },
                },
                {
                  type: "Label",
                  props: {
                    name: "taskDesc", text: "今天观看1次视频",
                    x: 113, y: 42,
                    fontSize: 18, color: "#312c21",
                  },
                },
                {
                  type: "Image",
                  props: {
                    name: "btn_ok", skin: "commercializeIV/task_button_2.png",
                    x: 442, y: 25, width: 121, height: 44,
                  },
                },
                {
                  type: "Image",
                  props: {
                    name: "icon", skin: "commercializeiii/home_money_2_1.png",
                    x: 61, y: 47, width: 56, height: 54, anchorX: 0.5, anchorY: 0.5,
                  },
                },
                {
                  type: "Label",
                  props: {
                    name: "reward_num", text: "5",
                    x: 50, y: 53.5, width: 44, height: 41,
                    fontSize: 18, bold: true, color: "#ffffff", align: "right",
                  },
                },
                {
                  type: "Image",
                  props: {
                    skin: "commercializeiii/daily_jindu_1.png",
                    x: 114, y: 70, width: 253, height: 11,
                    alpha: 0.5,
                  },
                },
                {
                  type: "Image",
                  props: { name: "iconMask", skin: "commercializeiii/daily_flower.png", x: 24, y: 13 },
                  child: [
                    {
                      type: "Sprite",
                      props: {
                        texture: "commercializeiii/sign_in_gou.png",
                        x: 10, y: 11, width: 53, height: 52,
                      },
                    },
                  ],
                },
                {
                  type: "Image",
                  props: {
                    name: "task_progress", skin: "commercializeiii/daily_jindu_2.png",
                    x: 113, y: 70, width: 50, height: 11,
                  },
                },
                {
                  type: "Label",
                  props: {
                    name: "progress_txt", text: "0/1",
                    x: 211.9, y: 70,
                    fontSize: 16, color: "#ffffff", stroke: 1, strokeColor: "#000000", visible: false,
                  },
                },
              ],
            },
          ],
        },
        {
          type: "Image",
          props: {
            var: "progressbg", skin: "commercializeiii/scroll_track.png", sizeGrid: "3,5,4,2",
            width: 7, height: 492, right: 29, top: 21,
            visible: false,
          },
          child: [
            {
              type: "Image",
              props: {
                var: "progress", skin: "commercializeiii/task_jindu_3.png",
                width: 7, height: 73, centerX: 0,
              },
            },
          ],
        },
      ],
    },
    {
      type: "Box",
      props: { x: 163, y: 21, width: 385, height: 542 },
      child: [
        {
          type: "Image",
          props: {
            skin: "commercializeiii/money_floor.png",
            left: 0, right: 0, top: 0, bottom: 0, rotation: -1,
          },
        },
        {
          type: "Box",
          props: { x: 20, y: 81, width: 345, height: 147 },
          child: [
            { type: "Sprite", props: { texture: "commercializeiii/money_cumulative.png", x: 113.5, y: -55 } },
            {
              type: "Image",
              props: {
                skin: "commercializeiii/home_money_2_1.png",
                x: 108, y: 13.5, width: 120, height: 120,
              },
            },
            {
              type: "Label",
              props: {
                var: "collectMoney", text: "X36",
                x: 228, y: 90.5, width: 113, height: 43,
                fontSize: 30, bold: true, color: "#f3e1a1", align: "left",
              },
            },
          ],
        },
        {
          type: "Box",
          props: { x: 28, y: 246, width: 333, height: 186 },
          child: [
            {
              type: "List",
              props: { var: "collectList", y: 10, width: 327, height: 186, repeatY: 3, spaceY: 10 },
              child: [
                {
                  type: "Box",
                  props: { renderType: "render", x: 25, width: 278, height: 46 },
                  child: [
                    {
                      type: "Image",
                      props: { name: "bg", skin: "commercializeiii/money_quota.png", width: 278, height: 46 },
                    },
                    {
                      type: "Label",
                      props: {
                        name: "quota", text: "100",
                        width: 234, height: 45,
                        fontSize: 22, color: "#ffffff", align: "center", valign: "middle",
                      },
                    },
                    {
                      type: "Image",
                      props: {
                        name: "select", skin: "commercializeiii/money_quota_select.png", sizeGrid: "8,6,8,7",
                        width: 278, height: 46,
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
            var: "btn_OK", skin: "commercializeiii/money_button.png",
            x: 83.5, y: 448, width: 218, height: 55,
          },
        },
        {
          type: "Image",
          props: {
            var: "getallCollect", skin: "gameiii/ty_button_ho.png",
            x: 242, y: 81, width: 165, height: 61, scaleX: 0.7, scaleY: 0.7,
            visible: false,
          },
          child: [
            {
              type: "Label",
              props: {
                text: "一键所有额度",
                centerX: 0, centerY: 0,
                fontSize: 27, color: "#ffffff", stroke: 2, strokeColor: "#1c252a",
              },
            },
          ],
        },
      ],
    },
  ],
});
export type MoneyTaskListUI = InstanceType<typeof MoneyTaskListUI>;
