/*
 * Lays out a skin card as a stack of layers that follow the size of one inner box. That box is 146
 * by 209 and centred in a root of 108 by 154, so the card stands out 19 at the left and right and
 * 27.5 at the top and bottom. Anything that spaces cards by the root's size has to allow for this.
 */
import { View } from "../../engine/stage/View.ts";
import { defineLayout } from "../../engine/stage/defineLayout.ts";

/** A skin as a card. */
export const RoleSkinItemUI = defineLayout("ui.item.RoleSkinItemUI", View, {
  type: "View",
  compId: 2,
  props: { runtime: "script/item/RoleSkinItem", width: 108, height: 154 },
  child: [
    {
      type: "Box",
      props: { width: 146, height: 209, centerX: 0, centerY: 0 },
      child: [
        {
          type: "Image",
          props: {
            name: "skinbg", sizeGrid: "20,20,20,20",
            left: 0, right: 0, top: 0, bottom: 0, scaleX: 0.2, scaleY: 0.2,
          },
        },
        {
          type: "Image",
          props: { var: "skinIcon", skin: "skinIconiii/xz_1001.png", left: 3, right: 3, top: 3, bottom: 3 },
        },
        {
          type: "Image",
          props: {
            var: "Limit", skin: "commercializeIV/limited_corner.png",
            width: 45, height: 44, right: 0, top: 0,
          },
          child: [
            {
              type: "Label",
              props: {
                text: "限定",
                x: 22.5, y: 1, width: 36, height: 16, rotation: 43,
                fontSize: 15, color: "#fff3d0", align: "center",
              },
            },
          ],
        },
        {
          type: "Label",
          props: {
            var: "skinName", text: "初始皮肤",
            width: 108, height: 19, centerX: 0, centerY: 82,
            fontSize: 18, color: "#ffffff", stroke: 2, strokeColor: "#1c252a", align: "center",
          },
        },
        {
          type: "Image",
          props: { var: "skin_frame", sizeGrid: "20,20,20,20", left: 1, right: 1, top: 1, bottom: 1 },
        },
        {
          type: "Image",
          props: {
            var: "skin_mask", skin: "commercializeIV/skin_mask.png", sizeGrid: "20,20,20,20",
            left: -2, right: -2, top: -2, bottom: -2,
          },
        },
        {
          type: "Image",
          props: {
            var: "skin_select", skin: "commercializeIV/skin_select.png", sizeGrid: "20,20,20,20",
            left: -8, right: -8, top: -8, bottom: -8,
            visible: false,
          },
        },
      ],
    },
  ],
});
/**
 * The layers differ by their insets: the picture lies 3 inside the box, the frame 1 inside, the
 * mask 2 outside and the selection mark 8 outside, so the mark shows around the rest. Only
 * skin_select starts hidden; code has to hide the Limit corner and the mask where they don't
 * apply. skin_frame names no skin.
 */
export type RoleSkinItemUI = InstanceType<typeof RoleSkinItemUI>;
