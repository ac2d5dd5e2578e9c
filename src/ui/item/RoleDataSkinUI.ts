/*
 * Lays out a narrow column whose scrolling panel starts empty, so the cards have to be added to
 * skinPanel from code.
 */
import { UIBaseView } from "../../core/UIBaseView.ts";
import { defineLayout } from "../../engine/stage/defineLayout.ts";

/** A character's skins in a column. */
export const RoleDataSkinUI = defineLayout("ui.item.RoleDataSkinUI", UIBaseView, {
  type: "UIBaseView",
  compId: 2,
  props: { runtime: "script/item/RoleDataSkin", width: 180, height: 533 },
  child: [
    {
      type: "Box",
      props: { width: 180, height: 553 },
      child: [
        {
          type: "Panel",
          props: {
            var: "skinPanel",
            width: 165, height: 506, centerX: 0, centerY: 0, anchorX: 0.5, anchorY: 0.5,
            vScrollBarSkin: " ",
          },
        },
      ],
    },
  ],
});
/**
 * The panel is centred in a box 553 high, which leaves (553 - 506) / 2 = 23.5 above and below it.
 */
export type RoleDataSkinUI = InstanceType<typeof RoleDataSkinUI>;
