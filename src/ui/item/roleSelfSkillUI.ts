import { View } from "../../engine/stage/View.ts";
import { defineLayout } from "../../engine/stage/defineLayout.ts";

/** The skill of the player's own character. */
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
        {
          type: "Image",
          props: {
            var: "skillMask", skin: "game/game_zhehao.png",
            width: 178, height: 178, centerX: 0, centerY: 0, scaleX: 0.75, scaleY: 0.75,
            visible: false,
          },
          child: [
            {
              type: "Sprite",
              props: {
                var: "maskSp", renderType: "mask",
                x: 89, y: 89, width: 178, height: 178, pivotX: 89, pivotY: 89, rotation: -90,
              },
            },
          ],
        },
        {
          type: "Label",
          props: {
            var: "time_txt", text: "3.0s",
            width: 84, height: 33, centerX: 0, centerY: 0,
            fontSize: 32, color: "#ffffff", stroke: 2, strokeColor: "#1c252a", align: "center",
            valign: "middle", visible: false,
          },
        },
      ],
    },
  ],
});
export type roleSelfSkillUI = InstanceType<typeof roleSelfSkillUI>;
