/*
 * Layers a skin's card: floor, picture, cover, selection frame, and on top the lock and the
 * captions. `cover` and `checkIcon` are visible at first, whereas the lock and the captions are
 * hidden. `using_box`, `owned_box` and `locked_box` take up the same strip at y 157, so no more
 * than one should be shown at a time, or their texts overlap. The lock is hidden twice, by
 * `unlock_txt` and by `lockImg` itself, and appears only when both are made visible.
 */
import { UIBaseView } from "../../core/UIBaseView.ts";
import { defineLayout } from "../../engine/stage/defineLayout.ts";

/** A skin in the role selection. */
export const skinItemUI = defineLayout("ui.item.skinItemUI", UIBaseView, {
  type: "UIBaseView",
  compId: 2,
  props: { runtime: "script/item/skinItem", width: 107, height: 137 },
  child: [
    {
      type: "Box",
      props: { width: 123, height: 167 },
      child: [
        {
          type: "Box",
          props: { x: 1, y: 1, width: 116, height: 162 },
          child: [
            {
              type: "Image",
              props: {
                name: "skinbg", skin: "gameiii/select_role_skin_floor.png", sizeGrid: "20,20,20,20",
                left: 1, right: 0, top: 1, bottom: 1,
              },
            },
            {
              type: "Image",
              props: { var: "skinIcon", name: "skinIcon", left: 3, right: 3, top: 5, bottom: 6 },
              child: [
                {
                  type: "Sprite",
                  props: { renderType: "mask" },
                  child: [
                    {
                      type: "Polygon",
                      props: {
                        points: "8,0,102,0,110,8,110,143,102,151,8,151,0,143,0,8",
                        lineWidth: 1, fillColor: "#00ffff",
                      },
                    },
                  ],
                },
              ],
            },
            {
              type: "Image",
              props: {
                var: "cover", skin: "commercializeIV/skin_mask.png", sizeGrid: "20,20,20,20",
                left: 3, right: 3, top: 3, bottom: 3,
              },
            },
            {
              type: "Image",
              props: {
                var: "checkIcon", name: "checkIcon", skin: "commercializeIV/skin_select.png",
                sizeGrid: "20,20,20,20",
                left: -2, right: 2, top: 0, bottom: 1,
              },
            },
            {
              type: "Box",
              props: {
                var: "unlock_txt", name: "unlock_txt",
                left: 0, right: 0, top: 0, bottom: 0,
                visible: false,
              },
              child: [
                {
                  type: "Image",
                  props: {
                    var: "lockImg", name: "lockImg", skin: "gameiii/angle_selection_lock.png",
                    width: 40, height: 60, centerX: 0, centerY: 0,
                    visible: false,
                  },
                },
                {
                  type: "Label",
                  props: { text: "可试用", y: 3, centerX: 0, fontSize: 10, color: "#ffffff", visible: false },
                },
              ],
            },
            {
              type: "Box",
              props: { var: "using_box", name: "using_box", y: 157, width: 110, height: 15, visible: false },
              child: [
                { type: "Box", props: { width: 110, height: 15, bgColor: "#000000", alpha: 0.5 } },
                { type: "Label", props: { text: "使用中", centerX: 0, centerY: 0, fontSize: 13, color: "#ffffff" } },
              ],
            },
            {
              type: "Box",
              props: {
                var: "owned_box", name: "owned_box",
                x: 2, y: 157, width: 110, height: 15,
                visible: false,
              },
              child: [
                { type: "Box", props: { width: 110, height: 15, bgColor: "#000000", alpha: 0.5 } },
                { type: "Label", props: { text: "已拥有", centerX: 0, centerY: 0, fontSize: 13, color: "#ffffff" } },
              ],
            },
            {
              type: "Box",
              props: {
                var: "locked_box", name: "locked_box",
                y: 157, width: 110, height: 15,
                visible: false,
              },
              child: [
                { type: "Box", props: { width: 110, height: 15, bgColor: "#000000", alpha: 0.5 } },
                { type: "Label", props: { text: "未拥有", centerX: 0, centerY: 0, fontSize: 13, color: "#ffffff" } },
              ],
            },
            {
              type: "Box",
              props: { y: 153, width: 110, height: 18, bgColor: "#000000", alpha: 0.8, visible: false },
            },
            {
              type: "Label",
              props: {
                var: "skinname", text: "初始皮肤",
                y: 112, centerX: 1,
                fontSize: 14, color: "#ffffff", valign: "middle", visible: false,
              },
            },
          ],
        },
      ],
    },
  ],
});
/**
 * The polygon in `skinIcon` is a mask that cuts 8 off each corner; its colour isn't seen, only its
 * area counts. Its points span 110 by 151, exactly the picture's space: 116 - 3 - 3 = 110 and 162
 * - 5 - 6 = 151. The points are fixed numbers and don't follow the margins, so after a change of
 * size or margin they must be recalculated, or the picture is cut wrongly. The label "可试用" and the
 * plain dark strip at y 153 have neither `var` nor `name`, so they can't be reached as members.
 */
export type skinItemUI = InstanceType<typeof skinItemUI>;
