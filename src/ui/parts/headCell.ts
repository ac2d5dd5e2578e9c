import type { LayoutNode, NodeProps } from "../../engine/stage/LayoutRecord.ts";

/** List cell of a character: its head in a frame, a lock, and the name. */
export const headCell = (head: string, name: NodeProps) =>
  ({
    type: "Box",
    props: { width: 145, height: 146, centerX: 0, centerY: 0 },
    child: [
      {
        type: "Image",
        props: {
          var: "img_unSel", skin: "gameiii/select_role_head_floor_1.png", sizeGrid: "20,20,20,20",
          width: 110, height: 110, centerX: 0, centerY: 0,
        },
      },
      {
        type: "Image",
        props: {
          var: "img_sel", skin: "gameiii/select_role_head_floor_2.png", sizeGrid: "20,20,20,20",
          width: 110, height: 110, centerX: 1, centerY: 0,
          visible: false,
        },
      },
      {
        type: "Box",
        props: { x: 11, width: 121, height: 144 },
        child: [
          {
            type: "Image",
            props: {
              var: "icon_img", skin: head,
              width: 89, height: 89, centerX: 2, centerY: 1, anchorX: 0.5, anchorY: 0.5,
            },
          },
        ],
      },
      {
        type: "Image",
        props: {
          var: "lock_img", skin: "gameiii/angle_selection_lock.png",
          width: 35, height: 45, bottom: 0, centerX: 0,
          visible: false,
        },
      },
      {
        type: "Image",
        props: { var: "name_bg", skin: "gameiii/select_role_name_tag.png", right: -90, centerY: 0 },
        child: [
          {
            type: "Label",
            props: {
              ...name, var: "skinname", text: "乐瑶",
              fontSize: 24, color: "#ffc376", align: "center", valign: "middle",
            },
          },
        ],
      },
    ],
  }) as const satisfies LayoutNode;
