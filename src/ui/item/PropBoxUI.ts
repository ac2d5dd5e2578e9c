/*
 * Lays out three prop slots along an arc, from the lower left at (102, 213.5) to the upper right
 * at (221, 86). A slot is made of three siblings with nearly the same centre: a button plate, an
 * icon and a mask, tied together only by the digit at the end of their var. The list holds the
 * plates first, then the icons, then the masks, so that a mask comes after the icon it has to
 * cover. The icons name no skin, so their picture has to come from code.
 */
import { View } from "../../engine/stage/View.ts";
import { defineLayout } from "../../engine/stage/defineLayout.ts";

/**
 * Shared by the three masks, so a change here shows in every slot. The anchor is the centre: 71 -
 * 17 = 54, so the sign covers 54 to 88 of the 100 wide mask, its lower right part.
 */
const prohibited = {
  type: "Image",
  props: { skin: "game/game_prohibit.png", x: 71, y: 71, width: 34, height: 34, anchorX: 0.5, anchorY: 0.5 },
} as const;

/** The player's three prop slots. */
export const PropBoxUI = defineLayout("ui.item.PropBoxUI", View, {
  type: "View",
  compId: 2,
  props: { runtime: "script/component/PropBox", width: 400, height: 400, mouseThrough: true },
  child: [
    {
      type: "Image",
      props: {
        var: "propBtn1", skin: "gameiii/select_role_prop.png",
        x: 102, y: 213.5, width: 85, height: 85, anchorX: 0.5, anchorY: 0.5,
      },
    },
    {
      type: "Image",
      props: {
        var: "propBtn2", skin: "gameiii/select_role_prop.png",
        x: 144.5, y: 128.5, width: 85, height: 85, anchorX: 0.5, anchorY: 0.5,
      },
    },
    {
      type: "Image",
      props: {
        var: "propBtn3", skin: "gameiii/select_role_prop.png",
        x: 221, y: 86, width: 85, height: 85, anchorX: 0.5, anchorY: 0.5,
      },
    },
    {
      type: "Image",
      props: { var: "icon1", x: 101, y: 213, width: 80, height: 80, anchorX: 0.5, anchorY: 0.5 },
    },
    {
      type: "Image",
      props: { var: "icon2", x: 143, y: 126, width: 80, height: 80, anchorX: 0.5, anchorY: 0.5 },
    },
    {
      type: "Image",
      props: { var: "icon3", x: 220, y: 85, width: 80, height: 80, anchorX: 0.5, anchorY: 0.5 },
    },
    {
      type: "Box",
      props: { var: "mask1", x: 101, y: 207, width: 100, height: 100, anchorX: 0.5, anchorY: 0.5 },
      child: [prohibited],
    },
    {
      type: "Box",
      props: { var: "mask2", x: 144, y: 127, width: 100, height: 100, anchorX: 0.5, anchorY: 0.5 },
      child: [prohibited],
    },
    {
      type: "Box",
      props: { var: "mask3", x: 221, y: 88, width: 100, height: 100, pivotX: 50, pivotY: 50 },
      child: [prohibited],
    },
  ],
});
/**
 * Same name as the value above, so one import serves as class and as instance type. On mask3,
 * pivotX 50 equals the others' anchorX 0.5 only while the width stays 100.
 */
export type PropBoxUI = InstanceType<typeof PropBoxUI>;
