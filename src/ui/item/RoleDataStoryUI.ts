/*
 * Lays out a character's profession, skill and ways to get the character as three sections under
 * heading images. roleSheet turns the nodes into the children of the view. accessBox starts empty,
 * so its rows have to be added from code.
 */
import { UIBaseView } from "../../core/UIBaseView.ts";
import { defineLayout } from "../../engine/stage/defineLayout.ts";
import { roleSheet } from "../parts/roleSheet.ts";

/** A character's profession and skill, and how to get the character. */
export const RoleDataStoryUI = defineLayout("ui.item.RoleDataStoryUI", UIBaseView, {
  type: "UIBaseView",
  compId: 2,
  props: { runtime: "script/item/RoleDatastory", width: 550, height: 530 },
  child: roleSheet(
    { type: "Image", props: { skin: "commercializeIV/role_i_positioning_2.png", x: 35, y: 22 } },
    {
      type: "Image",
      props: { var: "job_icon", skin: "commercializeIV/role_i_job_1.png", x: 42, centerY: 4 },
    },
    {
      type: "Label",
      props: { var: "job_text", text: "", x: 62, y: 74, fontSize: 30, bold: true, color: "#f3e1a1" },
    },
    { type: "Image", props: { skin: "commercializeIV/role_i_talent_2.png", x: 35, y: 152 } },
    {
      type: "Box",
      props: { x: 50, y: 198, width: 330, height: 175 },
      child: [
        {
          type: "Image",
          props: { skin: "commercializeIV/role_i_skill_frame.png", x: -9, y: -5, width: 95, height: 95 },
        },
        {
          type: "Image",
          props: { var: "SkillIcon", skin: "gameiii/skill_1007.png", y: 4, width: 77, height: 77 },
        },
        {
          type: "Label",
          props: {
            var: "skilldesc", text: "无",
            x: 100, width: 216, height: 83, centerY: -35,
            fontSize: 19, color: "#ffffff", wordWrap: true,
          },
        },
      ],
    },
    { type: "Image", props: { skin: "commercializeIV/role_i_access_2.png", x: 35, y: 301 } },
    { type: "Box", props: { var: "accessBox", x: 42, width: 415, height: 83, centerY: 280 } },
  ),
});
/**
 * job_icon and accessBox are placed by centerY, so they move if the height of the parent from
 * roleSheet changes, while the headings with a fixed y stay. The skill frame runs from -9 to 86
 * across and -5 to 90 down, which leaves 9 around the 77 wide icon on every side.
 */
export type RoleDataStoryUI = InstanceType<typeof RoleDataStoryUI>;
