import { UIBaseView } from "../../core/UIBaseView.ts";
import { defineLayout } from "../../engine/stage/defineLayout.ts";

/** A character's six abilities as a radar chart. */
export const RoleDataAttributeUI = defineLayout("ui.item.RoleDataAttributeUI", UIBaseView, {
  type: "UIBaseView",
  compId: 2,
  props: { runtime: "script/item/RoleDataAttribute", width: 550, height: 530 },
  child: [
    {
      type: "Box",
      props: { width: 600, height: 530 },
      child: [
        {
          type: "Image",
          props: { skin: "commercializeiii/role_name_floor.png", y: 36, width: 532, height: 65 },
        },
      ],
    },
    {
      type: "Box",
      props: { name: "info", x: 24, y: 104, width: 506, height: 193, zOrder: 1 },
      child: [
        {
          type: "Label",
          props: {
            var: "roleName", text: "乐瑶",
            x: 206, y: -54, width: 131, height: 42,
            fontSize: 32, bold: true, color: "#ffffff", stroke: 1, strokeColor: "#1c252a",
          },
        },
        {
          type: "Label",
          props: {
            var: "roleSkinName", text: "初始皮肤",
            x: 42, y: -55, width: 169, height: 42,
            fontSize: 34, bold: true, color: "#f3e1a1", stroke: 2, strokeColor: "#1c252a",
          },
        },
        {
          type: "Box",
          props: { var: "box1", x: 36, y: 25, width: 116, height: 31 },
          child: [
            {
              type: "Label",
              props: {
                var: "property1", text: "血量",
                x: -1, y: 2, width: 65, height: 31,
                fontSize: 28, bold: true, color: "#f3e1a1", stroke: 2, strokeColor: "#1c252a",
              },
            },
            {
              type: "Label",
              props: {
                var: "propertyValue1", text: "A",
                x: 67, y: -2.5, width: 79, height: 40,
                fontSize: 22, bold: true, color: "#ffffff", valign: "middle",
              },
            },
          ],
        },
        {
          type: "Box",
          props: { var: "box2", x: 192, y: 25, width: 116, height: 31 },
          child: [
            {
              type: "Label",
              props: {
                var: "property2", text: "抗性",
                x: -1, y: 2, width: 65, height: 31,
                fontSize: 28, bold: true, color: "#f3e1a1", stroke: 2, strokeColor: "#1c252a",
              },
            },
            {
              type: "Label",
              props: {
                var: "propertyValue2", text: "A",
                x: 67, y: -2.5, width: 79, height: 40,
                fontSize: 22, bold: true, color: "#ffffff", valign: "middle",
              },
            },
          ],
        },
        {
          type: "Box",
          props: { var: "box3", x: 36, y: 77, width: 116, height: 31 },
          child: [
            {
              type: "Label",
              props: {
                var: "property3", text: "技巧",
                x: -1, y: 2, width: 65, height: 31,
                fontSize: 28, bold: true, color: "#f3e1a1", stroke: 2, strokeColor: "#1c252a",
              },
            },
            {
              type: "Label",
              props: {
                var: "propertyValue3", text: "A",
                x: 67, y: -2.5, width: 79, height: 40,
                fontSize: 22, bold: true, color: "#ffffff", valign: "middle",
              },
            },
          ],
        },
        {
          type: "Box",
          props: { var: "box4", x: 192, y: 76, width: 116, height: 31 },
          child: [
            {
              type: "Label",
              props: {
                var: "property4", text: "年龄：",
                x: -1, y: 2, width: 65, height: 31,
                fontSize: 28, bold: true, color: "#f3e1a1", stroke: 2, strokeColor: "#1c252a",
              },
            },
            {
              type: "Label",
              props: {
                var: "propertyValue4", text: "18岁",
                x: 67, y: -2.5, width: 79, height: 40,
                fontSize: 22, bold: true, color: "#ffffff", valign: "middle",
              },
            },
          ],
        },
        {
          type: "Box",
          props: { var: "box5", x: 36, y: 130, width: 116, height: 31 },
          child: [
            {
              type: "Label",
              props: {
                var: "property5", text: "救助",
                x: -1, y: 2, width: 65, height: 31,
                fontSize: 28, bold: true, color: "#f3e1a1", stroke: 2, strokeColor: "#1c252a",
              },
            },
            {
              type: "Label",
              props: {
                var: "propertyValue5", text: "A",
                x: 67, y: -2.5, width: 79, height: 40,
                fontSize: 22, bold: true, color: "#ffffff", valign: "middle",
              },
            },
          ],
        },
        {
          type: "Box",
          props: { var: "box6", x: 192, y: 130, width: 116, height: 31 },
          child: [
            {
              type: "Label",
              props: {
                var: "property6", text: "移速",
                x: -1, y: 2, width: 65, height: 31,
                fontSize: 28, bold: true, color: "#f3e1a1", stroke: 2, strokeColor: "#1c252a",
              },
            },
            {
              type: "Label",
              props: {
                var: "propertyValue6", text: "18岁",
                x: 67, y: -2.5, width: 79, height: 40,
                fontSize: 22, bold: true, color: "#ffffff", valign: "middle",
              },
            },
          ],
        },
        {
          type: "Image",
          props: {
            var: "box_Attributedesc", skin: "commercializeIV/role_i_bubble.png", sizeGrid: "28,2,7,25",
            x: 123, y: 25, width: 419, height: 125,
            visible: false,
          },
          child: [
            {
              type: "Text",
              props: {
                var: "Attributedesc", text: "",
                x: 36, y: 16, width: 372, height: 90,
                fontSize: 21, color: "#ffffff", stroke: 2, strokeColor: "#1c252a", wordWrap: true, leading: 4,
              },
            },
          ],
        },
      ],
    },
    {
      type: "Box",
      props: { var: "skill", x: 54, y: 281, width: 475, height: 115, visible: false },
      child: [
        {
          type: "Image",
          props: {
            name: "skillIbg", skin: "commercializeIV/role_i_skill_frame.png",
            x: -1, y: -1, width: 77, height: 77,
          },
          child: [
            { type: "Image", props: { var: "SkillIcon", width: 79, height: 79, centerX: 0, centerY: -1 } },
          ],
        },
        {
          type: "Text",
          props: {
            var: "skilldesc", text: "无",
            x: 98, y: 14, width: 382, height: 89,
            fontSize: 18, color: "#ffffff", wordWrap: true, leading: 3, overflow: "scroll",
          },
        },
        {
          type: "Label",
          props: {
            var: "skillName", text: "疾跑",
            x: -3, y: 80, width: 97, height: 24,
            fontSize: 18, color: "#f3e1a1", align: "center",
          },
        },
      ],
    },
    {
      type: "Box",
      props: { x: 375, y: 132, width: 154, height: 144, scaleX: 0.8, scaleY: 0.8 },
      child: [
        {
          type: "Image",
          props: { var: "Attributebg", skin: "commercializeIV/role_i_radar.png", x: 29, y: 15 },
        },
        {
          type: "Label",
          props: { var: "AttributeName1", text: "血量", x: 71, fontSize: 14, color: "#ffffff" },
        },
        {
          type: "Label",
          props: { var: "AttributeName2", text: "抗性", x: 141, y: 41, fontSize: 14, color: "#ffffff" },
        },
        {
          type: "Label",
          props: { var: "AttributeName3", text: "技巧", x: 139, y: 104, fontSize: 14, color: "#ffffff" },
        },
        {
          type: "Label",
          props: { var: "AttributeName4", text: "隐匿", x: 70, y: 144, fontSize: 14, color: "#feff94" },
        },
        {
          type: "Label",
          props: { var: "AttributeName5", text: "救助", x: 1, y: 106, fontSize: 14, color: "#ffffff" },
        },
        {
          type: "Label",
          props: { var: "AttributeName6", text: "移速", y: 40, fontSize: 14, color: "#ffffff" },
        },
      ],
    },
    {
      type: "Box",
      props: { x: 58, y: 397, width: 475, height: 139 },
      child: [
        { type: "Image", props: { skin: "commercializeIV/role_i_access_2.png", x: 0.5, y: 0.5 } },
        {
          type: "List",
          props: {
            var: "accessList",
            x: 2, y: 45, width: 427, height: 84,
            repeatX: 1, repeatY: 2, spaceY: 6, elasticEnabled: false,
          },
          child: [
            {
              type: "Box",
              props: {
                renderType: "render",
                x: 212, y: 23, width: 425, height: 40, anchorX: 0.5, anchorY: 0.5,
              },
              child: [
                {
                  type: "Image",
                  props: {
                    skin: "commercializeIV/path_floor.png", sizeGrid: "12,12,12,12",
                    width: 425, height: 35, top: 2,
                  },
                },
                {
                  type: "Label",
                  props: {
                    text: "获取途径",
                    width: 420, height: 35, left: 3, top: 2,
                    fontSize: 19, color: "#fff66c", valign: "middle",
                  },
                },
              ],
            },
          ],
        },
      ],
    },
  ],
});
export type RoleDataAttributeUI = InstanceType<typeof RoleDataAttributeUI>;
