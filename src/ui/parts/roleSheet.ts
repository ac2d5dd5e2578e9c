import type { LayoutNode } from "../../engine/stage/LayoutRecord.ts";

/** Sheet with a character's name and skin at the top, and `child` below. */
export const roleSheet = <const Child extends readonly LayoutNode[]>(...child: Child) => [
  {
    type: "Image",
    props: {
      skin: "commercializeIV/role_i_floor.png", sizeGrid: "40,40,40,40",
      x: 45, y: 39, width: 400, height: 470,
    },
  },
  {
    type: "Box",
    props: { x: 24, y: 104, width: 506, height: 193 },
    child: [
      {
        type: "Label",
        props: {
          var: "roleName", text: "乐瑶",
          x: 173, y: -53, width: 227, height: 56,
          fontSize: 24, bold: true, color: "#ffffff", stroke: 1, strokeColor: "#1c252a", align: "left",
          valign: "middle",
        },
      },
      {
        type: "Label",
        props: {
          var: "roleSkinName", text: "初始皮肤",
          x: 35, y: -55, width: 169, height: 52,
          fontSize: 31, bold: true, color: "#f3e1a1", stroke: 2, strokeColor: "#1c252a", align: "left",
          valign: "middle",
        },
      },
      ...child,
    ],
  },
] as const satisfies readonly LayoutNode[];
