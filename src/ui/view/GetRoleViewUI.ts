/*
 * Frames a new character with a background, a wide drag area, a vertical name plate, a heading and
 * a button to confirm. The tree has no node for the model itself. The background has zOrder -1 and
 * nameColumn has 1, so something added to contentRoot at 0 lies between them. The dragArea and the
 * background are 1800 wide, 233 more than the stage on each side, to cover wider screens.
 */
import { UIBaseView } from "../../core/UIBaseView.ts";
import { defineLayout } from "../../engine/stage/defineLayout.ts";

/** New character or skin, as a model that can be rotated. */
export const GetRoleViewUI = defineLayout("ui.view.GetRoleViewUI", UIBaseView, {
  type: "UIBaseView",
  compId: 2,
  props: { runtime: "script/GetRoleView", width: 1334, height: 750, centerX: 0 },
  child: [
    {
      type: "Box",
      props: { var: "contentRoot", width: 1334, height: 750, centerX: 0, centerY: 0 },
      child: [
        {
          type: "Image",
          props: {
            skin: "gameiii/select_role_bg.jpg",
            width: 1800, height: 750, centerX: 0, centerY: 0, anchorX: 0.5, anchorY: 0.5, zOrder: -1,
          },
        },
        { type: "Box", props: { var: "dragArea", y: 2, width: 1800, height: 750, centerX: 0 } },
        {
          type: "Box",
          props: {
            var: "nameColumn",
            y: 652, width: 477, height: 728, centerX: -21, anchorX: 0.5, anchorY: 0.92, zOrder: 1,
          },
          child: [
            {
              type: "Image",
              props: {
                var: "namePlate", skin: "commercializeIV/obtain_floor_2.png", sizeGrid: "154,0,28,0",
                y: 302, width: 85, height: 232, centerX: -135, anchorX: 0.5, anchorY: 0.5,
              },
              child: [
                {
                  type: "Label",
                  props: {
                    var: "roleNameText", text: "乐瑶",
                    y: 39.5, width: 34, height: 153, centerX: 18,
                    fontSize: 25, bold: true, color: "#fbfb61", align: "center", valign: "top", wordWrap: true,
                  },
                },
                {
                  type: "Label",
                  props: {
                    var: "roleProfessionText", text: "发明家",
                    x: 8, y: 22, width: 36, height: 94,
                    fontSize: 25, bold: true, color: "#ffffff", align: "center", valign: "top", wordWrap: true,
                  },
                },
              ],
            },
          ],
        },
        {
          type: "Image",
          props: {
            var: "sure_btn", skin: "commercializeIV/obtain_button_3.png",
            bottom: 30, centerX: 0, anchorX: 0, anchorY: 0,
          },
        },
        { type: "Image", props: { skin: "commercializeIV/obtain_role_head.png", centerX: 0, centerY: -276 } },
      ],
    },
  ],
});
/**
 * Instance type of the class above. The name and the profession run downwards because of wordWrap:
 * at font size 25 two characters need about 50, more than the width of 34 or 36, so each line
 * holds one. Keep those widths below two characters. The plate's sizeGrid fixes 154 at the top and
 * 28 at the bottom, which leaves 50 of its 232 to stretch.
 */
export type GetRoleViewUI = InstanceType<typeof GetRoleViewUI>;
