import { View } from "../../engine/stage/View.ts";
import { defineLayout } from "../../engine/stage/defineLayout.ts";

/** A catcher's head in the column of the catcher selection. */
export const MonsterHeadIconItemUI = defineLayout("ui.item.MonsterHeadIconItemUI", View, {
  type: "View",
  compId: 2,
  props: {
    runtime: "script/item/IconListCell",
    x: 73, y: 72.5, width: 145, height: 146, anchorX: 0.5, anchorY: 0.5,
  },
  child: [
    {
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
                var: "icon_img", skin: "headIconiii/r_2001.png",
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
                var: "skinname", text: "乐瑶",
                width: 95, height: 24, centerX: -2, centerY: 0, pivotX: 48, pivotY: 12,
                fontSize: 24, color: "#ffc376", align: "center", valign: "middle",
              },
            },
          ],
        },
      ],
    },
  ],
});
export type MonsterHeadIconItemUI = InstanceType<typeof MonsterHeadIconItemUI>;
