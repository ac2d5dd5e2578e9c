import { UIBaseView } from "../../core/UIBaseView.ts";
import { defineLayout } from "../../engine/stage/defineLayout.ts";

/** Switches for testers. */
export const GameToolViewUI = defineLayout("ui.item.GameToolViewUI", UIBaseView, {
  type: "UIBaseView",
  compId: 2,
  props: { runtime: "script/item/GameToolView", width: 400, height: 200 },
  child: [
    {
      type: "TabStack",
      props: { var: "tabView", width: 400, height: 200, selectedIndex: 0 },
      child: [
        {
          type: "Box",
          props: { name: "item0" },
          child: [
            {
              type: "Image",
              props: {
                var: "btn_guide", skin: "gameiii/ty_button_ho.png", sizeGrid: "20,24,20,24",
                y: 52, width: 139, height: 60,
              },
              child: [
                {
                  type: "Label",
                  props: { text: "指引", centerX: 0, centerY: 0, fontSize: 40, color: "#fdf3f3" },
                },
              ],
            },
            {
              type: "Image",
              props: {
                var: "btn_god", skin: "gameiii/ty_button_ho.png", sizeGrid: "20,24,20,24",
                x: 146, y: 52, width: 139, height: 60,
                visible: false,
              },
              child: [
                {
                  type: "Label",
                  props: { text: "扣血", centerX: 0, centerY: 0, fontSize: 30, color: "#fdf3f3" },
                },
              ],
            },
            {
              type: "Image",
              props: {
                var: "btn_get", skin: "gameiii/ty_button_ho.png", sizeGrid: "20,24,20,24",
                x: 146, y: 52, width: 139, height: 60,
                visible: false,
              },
              child: [
                {
                  type: "Label",
                  props: { text: "拉人", centerX: 0, centerY: 0, fontSize: 40, color: "#ffffff" },
                },
              ],
            },
            {
              type: "Image",
              props: {
                var: "btn_change", skin: "gameiii/ty_button_ho.png", sizeGrid: "20,24,20,24",
                x: 146, y: 143, width: 139, height: 60,
                visible: false,
              },
              child: [
                {
                  type: "Label",
                  props: { text: "换人", centerX: 0, centerY: 0, fontSize: 40, color: "#ffffff" },
                },
              ],
            },
            {
              type: "Image",
              props: {
                var: "addSpeed", skin: "gameiii/ty_button_ho.png", sizeGrid: "20,24,20,24",
                y: 143, width: 139, height: 60,
                visible: false,
              },
              child: [
                {
                  type: "Label",
                  props: { text: "加速", centerX: 0, centerY: 0, fontSize: 40, color: "#ffffff" },
                },
              ],
            },
            {
              type: "Image",
              props: {
                var: "Sprint", skin: "gameiii/ty_button_ho.png", sizeGrid: "20,24,20,24",
                x: 285, y: 143, width: 113, height: 60,
                visible: false,
              },
              child: [
                {
                  type: "Label",
                  props: { text: "冲刺", centerX: 0, centerY: 0, fontSize: 40, color: "#ffffff" },
                },
              ],
            },
            {
              type: "Image",
              props: {
                var: "reviveHp", skin: "gameiii/ty_button_ho.png", sizeGrid: "20,24,20,24",
                x: 285, y: 52, width: 113, height: 60,
                visible: false,
              },
              child: [
                {
                  type: "Label",
                  props: { text: "复活", centerX: 0, centerY: 0, fontSize: 25, color: "#ffffff" },
                },
              ],
            },
          ],
        },
        {
          type: "Box",
          props: { name: "item1", visible: false },
          child: [
            {
              type: "List",
              props: { var: "selectAIList", x: 7, y: 54, width: 150, height: 134 },
              child: [
                {
                  type: "Box",
                  props: { renderType: "render", width: 153, height: 34 },
                  child: [
                    {
                      type: "Image",
                      props: {
                        name: "check", skin: "game/check_box.png",
                        x: 12, width: 20, height: 20, centerY: 0,
                      },
                      child: [
                        {
                          type: "Image",
                          props: {
                            name: "tick", skin: "commercializeiii/sign_in_gou.png",
                            x: -3, y: -8, width: 27, height: 27,
                            visible: false,
                          },
                        },
                      ],
                    },
                    {
                      type: "Label",
                      props: {
                        name: "lab", text: "电脑0",
                        x: 44, width: 56, height: 20, centerY: 0,
                        fontSize: 20, color: "#ffffff",
                      },
                    },
                  ],
                },
              ],
            },
            {
              type: "Image",
              props: {
                var: "bossPause", skin: "gameiii/ty_button_ho.png", sizeGrid: "20,24,20,24",
                x: 146, y: 52, width: 139, height: 60,
                visible: false,
              },
              child: [
                {
                  type: "Label",
                  props: { text: "停追捕者", centerX: 0, centerY: 0, fontSize: 30, color: "#ffffff" },
                },
              ],
            },
          ],
        },
        {
          type: "Box",
          props: { name: "item2", visible: false },
          child: [
            {
              type: "Image",
              props: {
                var: "btn_skillCd", skin: "gameiii/ty_button_ho.png", sizeGrid: "20,24,20,24",
                y: 52, width: 139, height: 60,
              },
              child: [
                {
                  type: "Label",
                  props: { text: "技能有cd", centerX: 0, centerY: 0, fontSize: 30, color: "#ffffff" },
                },
              ],
            },
            {
              type: "Image",
              props: {
                var: "btn_win", skin: "gameiii/ty_button_ho.png", sizeGrid: "20,24,20,24",
                x: 146, y: 52, width: 139, height: 60,
              },
              child: [
                {
                  type: "Label",
                  props: { text: "胜利", centerX: 0, centerY: 0, fontSize: 30, color: "#ffffff" },
                },
              ],
            },
            {
              type: "Image",
              props: {
                var: "btn_water", skin: "gameiii/ty_button_ho.png", sizeGrid: "20,24,20,24",
                x: 142.5, y: 144, width: 139, height: 60,
                visible: false,
              },
              child: [
                {
                  type: "Label",
                  props: { var: "水", text: "快速挣扎", centerX: 0, centerY: 0, fontSize: 30, color: "#ffffff" },
                },
              ],
            },
            {
              type: "Image",
              props: {
                var: "btn_quick", skin: "gameiii/ty_button_ho.png", sizeGrid: "20,24,20,24",
                y: 143, width: 139, height: 60,
                visible: false,
              },
              child: [
                {
                  type: "Label",
                  props: { text: "快速挣扎", centerX: 0, centerY: 0, fontSize: 30, color: "#ffffff" },
                },
              ],
            },
          ],
        },
      ],
    },
    {
      type: "Box",
      props: { width: 400, height: 50 },
      child: [
        {
          type: "Image",
          props: {
            var: "tab0", skin: "commercializeIV/warehouse_tab_floor.png", sizeGrid: "12,20,12,20",
            x: 4, y: 7.5, width: 132, height: 38,
          },
          child: [
            {
              type: "Label",
              props: {
                text: "玩家",
                x: 6.5, y: 4, width: 119, height: 30,
                fontSize: 20, color: "#ffffff", align: "center", valign: "middle",
              },
            },
          ],
        },
        {
          type: "Image",
          props: {
            var: "tab1", skin: "commercializeIV/warehouse_tab_floor.png", sizeGrid: "12,20,12,20",
            x: 139, y: 7.5, width: 132, height: 38,
          },
          child: [
            {
              type: "Label",
              props: {
                text: "电脑",
                x: 6.5, y: 4, width: 119, height: 30,
                fontSize: 20, color: "#ffffff", align: "center", valign: "middle",
              },
            },
          ],
        },
        {
          type: "Image",
          props: {
            var: "tab2", skin: "commercializeIV/warehouse_tab_floor.png", sizeGrid: "12,20,12,20",
            x: 273, y: 7.5, width: 132, height: 38,
          },
          child: [
            {
              type: "Label",
              props: {
                text: "其他",
                x: 6.5, y: 4, width: 119, height: 30,
                fontSize: 20, color: "#ffffff", align: "center", valign: "middle",
              },
            },
          ],
        },
      ],
    },
  ],
});
export type GameToolViewUI = InstanceType<typeof GameToolViewUI>;
