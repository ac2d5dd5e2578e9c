/*
 * Lays out a character's facts above a story that scrolls. The facts stand in two columns of three
 * rows, each a caption image whose var ends in _lab and a value label whose var ends in _txt, with
 * the same stem to pair them. All nodes go through roleSheet, which turns them into the children
 * of the view, so their positions count from whatever parent it gives them.
 */
import { UIBaseView } from "../../core/UIBaseView.ts";
import { defineLayout } from "../../engine/stage/defineLayout.ts";
import { roleSheet } from "../parts/roleSheet.ts";

/** A character's profile and story. */
export const RoleDataInfoUI = defineLayout("ui.item.RoleDataInfoUI", UIBaseView, {
  type: "UIBaseView",
  compId: 2,
  props: { runtime: "script/item/RoleDataInfo", width: 550, height: 530 },
  child: roleSheet(
    { type: "Image", props: { skin: "commercializeIV/role_i_profile_2.png", x: 35, y: 22 } },
    { type: "Image", props: { skin: "commercializeIV/role_i_story_2.png", x: 35, y: 152 } },
    { type: "Image", props: { var: "age_lab", skin: "commercializeIV/role_i_age.png", x: 58, y: 54 } },
    {
      type: "Image",
      props: { var: "height_lab", skin: "commercializeIV/role_i_height.png", x: 58, y: 86.5 },
    },
    {
      type: "Image",
      props: { var: "birthday_lab", skin: "commercializeIV/role_i_birthday.png", x: 58, y: 118 },
    },
    {
      type: "Image",
      props: { var: "bloodtype_lab", skin: "commercializeIV/role_i_blood.png", x: 226, y: 54 },
    },
    {
      type: "Image",
      props: { var: "weight_lab", skin: "commercializeIV/role_i_weight.png", x: 226, y: 86 },
    },
    {
      type: "Image",
      props: {
        var: "constellation_lab", skin: "commercializeIV/role_i_constellation.png",
        x: 226, y: 118,
      },
    },
    {
      type: "Label",
      props: { var: "age_txt", text: "18岁", x: 119.5, y: 55, fontSize: 20, color: "#f3e1a1" },
    },
    {
      type: "Label",
      props: {
        var: "height_txt", text: "165",
        x: 119.756, y: 88.5, width: 42, height: 20,
        fontSize: 20, color: "#f3e1a1",
      },
    },
    {
      type: "Label",
      props: { var: "birthday_txt", text: "3月5日", x: 119.5, y: 118, fontSize: 20, color: "#f3e1a1" },
    },
    {
      type: "Label",
      props: { var: "bloodtype_txt", text: "A型", x: 286.5, y: 55, fontSize: 20, color: "#f3e1a1" },
    },
    {
      type: "Label",
      props: { var: "weight_txt", text: "48", x: 286, y: 87, fontSize: 20, color: "#f3e1a1" },
    },
    {
      type: "Label",
      props: { var: "constellation_txt", text: "双鱼座", x: 286, y: 117, fontSize: 20, color: "#f3e1a1" },
    },
    {
      type: "Panel",
      props: { var: "storyPanel", x: 35, y: 183, width: 363, height: 198, vScrollBarSkin: " " },
      child: [
        {
          type: "Label",
          props: {
            var: "info", text: "没有人知道她是怎样走进这座城堡的。",
            width: 341, top: 0, centerX: 0,
            fontSize: 20, color: "#ffffff", wordWrap: true,
          },
        },
      ],
    },
  ),
});
/**
 * Instance type for code that fills the profile. The info label has a fixed width of 341 and
 * wraps, but sets no height, so a long story can grow downwards and storyPanel, 198 high, scrolls
 * it. Giving the label a height would cut that link. The scroll bar skin is a single space, which
 * names no image. The captions have a var as well, so code can reach a caption along with its
 * value.
 */
export type RoleDataInfoUI = InstanceType<typeof RoleDataInfoUI>;
