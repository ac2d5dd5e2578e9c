import type { LayoutNode } from "../../engine/stage/LayoutRecord.ts";

interface Members<Icon, Name, Description> {
  icon: Icon;
  name: Name;
  description: Description;
}

const value = {
  text: "无",
  width: 97, height: 28, centerX: 76,
  fontSize: 23, color: "#fff9ba", stroke: 1, strokeColor: "#000000",
} as const;

/** A character's skill: picture, name, cool-down and description. Their positions differ between screens. */
export const skillPanel = <Icon extends string, Name extends string, Description extends string>(
  names: Members<Icon, Name, Description>,
  skin: string,
  top: 0 | -2,
) => [
  {
    type: "Image",
    props: {
      skin: "gameiii/select_role_head_floor_2.png", sizeGrid: "20,20,20,20",
      width: 95, height: 95, left: 20, top,
    },
  },
  { type: "Image", props: { var: names.icon, skin, width: 77, height: 77, left: 29, top: top + 9 } },
  {
    type: "Image",
    props: { name: "skillText", skin: "commercializeiii/select_role_skill.png", centerX: -10, centerY: top - 56 },
  },
  { type: "Image", props: { skin: "commercializeiii/select_role_cooling.png", centerX: -10, centerY: top - 25 } },
  { type: "Label", props: { var: names.name, centerY: top - 54, ...value } },
  { type: "Label", props: { var: "skillCdText", centerY: top - 21, ...value } },
  {
    type: "Label",
    props: {
      var: names.description, text: "无",
      width: 312, height: 79, centerX: 9, centerY: top + 53,
      fontSize: 22, color: "#e2d6c6", stroke: 2, strokeColor: "#0f0b18", wordWrap: true,
    },
  },
  { type: "Box", props: { name: "bg", left: 0, right: 0, top, bottom: 0 } },
] as const satisfies readonly LayoutNode[];
