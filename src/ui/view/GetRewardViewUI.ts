/*
 * Lays a dark backdrop over the stage and centres a band, a heading, a container for the rewards
 * and two buttons on it. The itemRow starts empty, so code has to fill it, and both buttons are
 * hidden until code shows them. The touchBox is a sibling of rewardBox, so scaling or hiding
 * rewardBox leaves the touch area as it is.
 */
import { UIBaseView } from "../../core/UIBaseView.ts";
import { defineLayout } from "../../engine/stage/defineLayout.ts";
import { wholeStage } from "../parts/wholeStage.ts";

/** List of new rewards. */
export const GetRewardViewUI = defineLayout("ui.view.GetRewardViewUI", UIBaseView, {
  type: "UIBaseView",
  compId: 2,
  props: { runtime: "script/GetRewardView", width: 1334, height: 750 },
  child: [
    { type: "Image", props: { skin: "gameiii/black.png", left: 0, right: 0, top: 0, bottom: 0, alpha: 0.85 } },
    {
      type: "Box",
      props: { var: "contentBox", width: 1334, height: 750, centerX: 0, centerY: -22, anchorX: 0.5, anchorY: 0.5 },
      child: [
        {
          type: "Box",
          props: { var: "rewardBox", width: 1334, height: 750, centerX: 0, centerY: 0, anchorX: 0.5, anchorY: 0.5 },
          child: [
            {
              type: "Image",
              props: { skin: "commercializeiii/obtain_band.png", width: 1800, height: 300, centerX: 0, centerY: 0 },
            },
            {
              type: "Image",
              props: { skin: "commercializeiii/obtain_head.png", y: 174, centerX: 0, anchorX: 0.5, anchorY: 0.5 },
            },
            {
              type: "Box",
              props: { var: "itemRow", x: 667, y: 376, width: 429, height: 236, anchorX: 0.5, anchorY: 0.5 },
            },
            {
              type: "Image",
              props: {
                var: "btn_exit", skin: "commercializeIV/obtain_button_3.png",
                bottom: 120, centerX: 0, anchorX: 0.5, anchorY: 0.5,
                visible: false,
              },
            },
            {
              type: "Image",
              props: {
                var: "btn_double", skin: "commercializeIV/obtain_button_2.png",
                width: 222, height: 66, bottom: 120, centerX: 177, anchorX: 0.5, anchorY: 0.5,
                visible: false,
              },
            },
          ],
        },
        { type: "Box", props: { var: "touchBox", ...wholeStage } },
      ],
    },
  ],
});
/**
 * Instance type of the class above. The itemRow is anchored at its middle, so 429 by 236 at 667,
 * 376 spans 452.5 to 881.5 across and 258 to 494 down. With centerX 177 and width 222, btn_double
 * takes 733 to 955.
 */
export type GetRewardViewUI = InstanceType<typeof GetRewardViewUI>;
