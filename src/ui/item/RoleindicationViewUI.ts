/*
 * Lays out an eye sign and an ear sign side by side, both hidden at first and each in its own box,
 * so code can show either one alone or both.
 */
import { View } from "../../engine/stage/View.ts";
import { defineLayout } from "../../engine/stage/defineLayout.ts";

/** Signs that a hunter sees or hears the player. */
export const RoleindicationViewUI = defineLayout("ui.item.RoleindicationViewUI", View, {
  type: "View",
  compId: 2,
  props: { runtime: "script/item/RoleindicationView", width: 320, height: 100 },
  child: [
    {
      type: "Box",
      props: {
        var: "box_look",
        x: 122, y: 43, width: 76, height: 86, anchorX: 0.5, anchorY: 0.5,
        visible: false,
      },
      child: [
        {
          type: "Image",
          props: { skin: "gameiii/game_look.png", width: 70, height: 70, centerX: 0, centerY: 0 },
        },
      ],
    },
    {
      type: "Box",
      props: {
        var: "box_hear",
        x: 198, y: 43, width: 76, height: 86, anchorX: 0.5, anchorY: 0.5,
        visible: false,
      },
      child: [
        {
          type: "Image",
          props: { skin: "gameiii/game_hear.png", width: 70, height: 70, centerX: 0, centerY: 0 },
        },
      ],
    },
  ],
});
/**
 * The boxes are 76 wide with centres at 122 and 198, so they meet at 160, the middle of the view.
 * One sign alone therefore stands 38 off centre.
 */
export type RoleindicationViewUI = InstanceType<typeof RoleindicationViewUI>;
