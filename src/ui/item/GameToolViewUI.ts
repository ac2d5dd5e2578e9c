import { UIBaseView } from "../../core/UIBaseView.ts";
import { defineLayout } from "../../engine/stage/defineLayout.ts";
import type { LayoutNode } from "../../engine/stage/LayoutRecord.ts";

interface Look {
  fontSize?: number;
  width?: number;
  /** Visible from the start; otherwise the script shows it. */
  visible?: boolean;
}

function button<Name extends string>(name: Name, x: number, y: number, text: string, look: Look = {}) {
  const { fontSize = 30, width = 139, visible = false } = look;
  return {
    type: "Image",
    props: {
      var: name, skin: "gameiii/ty_button_ho.png", sizeGrid: "20,24,20,24",
      x, y, width, height: 60,
      visible,
    },
    child: [{ type: "Label", props: { text, centerX: 0, centerY: 0, fontSize, color: "#fdf3f3" } }],
  } as const satisfies LayoutNode;
}

function tab<Name extends string>(name: Name, x: number, text: string) {
  return {
    type: "Image",
    props: {
      var: name, skin: "commercializeIV/warehouse_tab_floor.png", sizeGrid: "12,20,12,20",
      x, y: 7.5, width: 132, height: 38,
    },
    child: [
      {
        type: "Label",
        props: {
          text, x: 6.5, y: 4, width: 119, height: 30,
          fontSize: 20, color: "#ffffff", align: "center", valign: "middle",
        },
      },
    ],
  } as const satisfies LayoutNode;
}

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
            button("btn_guide", 0, 52, "指引", { fontSize: 40, visible: true }),
            button("btn_god", 146, 52, "扣血"),
            button("btn_get", 146, 52, "拉人", { fontSize: 40 }),
            button("btn_change", 146, 143, "换人", { fontSize: 40 }),
            button("addSpeed", 0, 143, "加速", { fontSize: 40 }),
            button("Sprint", 285, 143, "冲刺", { fontSize: 40, width: 113 }),
            button("reviveHp", 285, 52, "复活", { fontSize: 25, width: 113 }),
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
                      props: { name: "check", skin: "game/check_box.png", x: 12, width: 20, height: 20, centerY: 0 },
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
            button("bossPause", 146, 52, "停怪物"),
          ],
        },
        {
          type: "Box",
          props: { name: "item2", visible: false },
          child: [
            button("btn_skillCd", 0, 52, "技能有cd", { visible: true }),
            button("btn_win", 146, 52, "胜利", { visible: true }),
            button("btn_quick", 0, 143, "能挣扎"),
          ],
        },
      ],
    },
    {
      type: "Box",
      props: { width: 400, height: 50 },
      child: [tab("tab0", 4, "玩家"), tab("tab1", 139, "电脑"), tab("tab2", 273, "其他")],
    },
  ],
});
export type GameToolViewUI = InstanceType<typeof GameToolViewUI>;
