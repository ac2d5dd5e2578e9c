/*
 * Lays out a character's abilities twice, as a grid of names with values and as names around a
 * radar picture, together with the character's name, a skill and a list of ways to get the
 * character. Two helpers build the repeated nodes and number their var names from 1 to 6, so code
 * can reach a part by its index. The skill box and the bubble that explains an ability start
 * hidden. The radar box holds only the background and the corner names, so the shape for the
 * values has to come from elsewhere.
 */
import { UIBaseView } from "../../core/UIBaseView.ts";
import { defineLayout } from "../../engine/stage/defineLayout.ts";
import type { LayoutNode } from "../../engine/stage/LayoutRecord.ts";

/**
 * Limits the helpers to the six numbers the layout has, so a call with 7 fails to compile instead
 * of making a var that nothing else knows.
 */
type Index = 1 | 2 | 3 | 4 | 5 | 6;

/**
 * Builds one cell of the ability grid: a box with a name and a value. Each is generic so that the
 * literal survives: with index 1 the var has the type "box1", where a plain Index would give a
 * union of all six. as const keeps these literals, and satisfies checks the shape without widening
 * it. The value label reaches to 67 + 79 = 146, past the box's own 116, but the columns stand 192
 * - 36 = 156 apart, so it stays clear of its neighbour.
 */
function ability<Each extends Index>(index: Each, x: number, y: number, text: string, value = "A") {
  return {
    type: "Box",
    props: { var: `box${index}`, x, y, width: 116, height: 31 },
    child: [
      {
        type: "Label",
        props: {
          var: `property${index}`, text,
          x: -1, y: 2, width: 65, height: 31,
          fontSize: 28, bold: true, color: "#f3e1a1", stroke: 2, strokeColor: "#1c252a",
        },
      },
      {
        type: "Label",
        props: {
          var: `propertyValue${index}`, text: value,
          x: 67, y: -2.5, width: 79, height: 40,
          fontSize: 22, bold: true, color: "#ffffff", valign: "middle",
        },
      },
    ],
  } as const satisfies LayoutNode;
}

/** The name of an ability at its corner of the chart. */
const corner = <Each extends Index>(index: Each, x: number, y: number, text: string) =>
  ({
    type: "Label",
    props: { var: `AttributeName${index}`, text, x, y, fontSize: 14, color: "#feff94" },
  }) as const satisfies LayoutNode;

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
        ability(1, 36, 25, "血量"),
        ability(2, 192, 25, "抗性"),
        ability(3, 36, 77, "技巧"),
        ability(4, 192, 76, "年龄：", "18岁"),
        ability(5, 36, 130, "救助"),
        ability(6, 192, 130, "移速", "18岁"),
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
        corner(1, 71, 0, "血量"),
        corner(2, 141, 41, "抗性"),
        corner(3, 139, 104, "技巧"),
        corner(4, 70, 144, "隐匿"),
        corner(5, 1, 106, "救助"),
        corner(6, 0, 40, "移速"),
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
/**
 * Instance type for code that fills the sheet. The info box has zOrder 1 because its bubble, about
 * 147 to 566 across the sheet, overlaps the radar that begins at 375; without it the radar, a
 * later sibling, would come out on top. Index 4 does not mean the same in both places: property4
 * reads "年龄：" while AttributeName4 reads "隐匿". The corners run clockwise from the top. The cell
 * marked "render" in accessList is the template for its rows, one column with two rows in view.
 */
export type RoleDataAttributeUI = InstanceType<typeof RoleDataAttributeUI>;
