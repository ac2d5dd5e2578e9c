/*
 * Puts the skill picture and the nodes from `coolDown` into a box that starts hidden. `skillIcon`
 * has no picture or size here; it is merely centred, so pictures of different sizes stay in the
 * middle.
 */
import { View } from "../../engine/stage/View.ts";
import { defineLayout } from "../../engine/stage/defineLayout.ts";
import { coolDown } from "../parts/coolDown.ts";

/** Button for the character's own skill. */
export const roleSelfSkillUI = defineLayout("ui.item.roleSelfSkillUI", View, {
  type: "View",
  compId: 2,
  props: { runtime: "script/component/roleSelfSkill", width: 128, height: 128 },
  child: [
    {
      type: "Box",
      props: {
        var: "btn",
        x: 64, y: 64, width: 128, height: 128, anchorX: 0.5, anchorY: 0.5, scaleX: 0.7, scaleY: 0.7,
        visible: false,
      },
      child: [
        { type: "Image", props: { var: "skillIcon", centerX: 0, centerY: 0 } },
        ...coolDown({
          cover: { width: 178, height: 178, centerX: 0, centerY: 0, scaleX: 0.75, scaleY: 0.75 },
          pie: { size: 178, middle: 89 },
          label: { width: 128, height: 40, centerX: 0, centerY: 0, fontSize: 38 },
        }),
      ],
    },
  ],
});
/**
 * The cover appears 178 * 0.75 * 0.7 = 93.45 wide, slightly more than the box's 128 * 0.7 = 89.6.
 */
export type roleSelfSkillUI = InstanceType<typeof roleSelfSkillUI>;
