/*
 * Lays out a round of layers for a skill button: plate, icon and then the nodes that coolDown
 * returns, spread in last so that they come over the icon. All of them sit in btn, which is
 * anchored at its centre and so scales in place.
 */
import { View } from "../../engine/stage/View.ts";
import { defineLayout } from "../../engine/stage/defineLayout.ts";
import { coolDown } from "../parts/coolDown.ts";

/** Button for the skin's skill. */
export const SkillBtnUI = defineLayout("ui.item.SkillBtnUI", View, {
  type: "View",
  compId: 2,
  props: { runtime: "script/component/SkillBtn", width: 90, height: 90 },
  child: [
    {
      type: "Box",
      props: { var: "btn", x: 45, y: 45, width: 77, height: 77, anchorX: 0.5, anchorY: 0.5 },
      child: [
        {
          type: "Image",
          props: {
            var: "skillbg", skin: "gameiii/game_prop_box.png",
            width: 80, height: 80, centerX: 0, centerY: 0, anchorX: 0.5, anchorY: 0.5,
          },
        },
        {
          type: "Image",
          props: {
            var: "skillIcon", skin: "gameiii/game_gallop.png",
            width: 77, height: 84, centerX: 0, centerY: 3, anchorX: 0.5, anchorY: 0.5,
          },
        },
        ...coolDown({
          cover: { x: 2, y: 2.5, width: 73, height: 73 },
          pie: { size: 86, middle: 36 },
          label: { width: 75, height: 22, centerX: 0, centerY: 0 },
        }),
      ],
    },
    {
      type: "Image",
      props: {
        var: "noSkillicon", skin: "game/game_prohibit.png",
        x: 52, y: 60, width: 38, height: 38,
        visible: false,
      },
    },
  ],
});
/**
 * noSkillicon is a sibling of btn, not a child, so scaling or hiding btn leaves it as it is. It
 * starts hidden.
 */
export type SkillBtnUI = InstanceType<typeof SkillBtnUI>;
