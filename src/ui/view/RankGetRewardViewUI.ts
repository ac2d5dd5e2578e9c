/*
 * Sets out a reward screen in layers: a picture, a black veil at half opacity, then contentBox
 * with the band, the heading, the img_reward box and two buttons. Both buttons start with visible
 * false, so neither can be seen until code turns it on. img_reward has a size but no children, so
 * whatever it shows is added at run time.
 */
import { UIBaseView } from "../../core/UIBaseView.ts";
import { defineLayout } from "../../engine/stage/defineLayout.ts";
import { wholeStage } from "../parts/wholeStage.ts";

/**
 * Puts a node's reference point at its middle, so that x and y name the centre. img_reward at 667,
 * 376 with a size of 429 by 236 therefore starts at 452.5, 258; 667 is half of the 1334 width.
 */
const centred = { anchorX: 0.5, anchorY: 0.5 } as const;

/** Rewards of a match. */
export const RankGetRewardViewUI = defineLayout("ui.view.RankGetRewardViewUI", UIBaseView, {
  type: "UIBaseView",
  compId: 2,
  props: { runtime: "script/RankGetRewardView", width: 1334, height: 750 },
  child: [
    { type: "Image", props: { skin: "gameiii/select_role_bg.jpg", width: 1800, height: 750, centerX: 0, centerY: 0 } },
    // Darker, so that the names stay readable.
    { type: "Image", props: { skin: "gameiii/black.png", left: 0, right: 0, top: 0, bottom: 0, alpha: 0.5 } },
    {
      type: "Box",
      props: { var: "contentBox", width: 1334, height: 750, centerX: 0, centerY: 0, ...centred },
      child: [
        {
          type: "Box",
          props: { var: "rewardBox", width: 1334, height: 750, centerX: 0, centerY: 0, ...centred },
          child: [
            {
              type: "Image",
              props: { skin: "commercializeiii/obtain_band.png", width: 1800, height: 300, centerX: 0, centerY: 0 },
            },
            { type: "Image", props: { skin: "commercializeiii/obtain_head.png", y: 174, centerX: 0, ...centred } },
            { type: "Box", props: { var: "img_reward", x: 667, y: 376, width: 429, height: 236, ...centred } },
            {
              type: "Image",
              props: {
                var: "btn_exit", skin: "commercializeIV/obtain_button_3.png", ...centred,
                bottom: 120, centerX: -114,
                visible: false,
              },
            },
            {
              type: "Image",
              props: {
                var: "btn_double", skin: "commercializeIV/obtain_button_2.png", ...centred,
                bottom: 120, centerX: 177,
                visible: false,
              },
            },
          ],
        },
        { type: "Box", props: { var: "dragArea", ...wholeStage } },
      ],
    },
  ],
});
/**
 * Instance side of the class of the same name, for annotating variables that hold such a view.
 */
export type RankGetRewardViewUI = InstanceType<typeof RankGetRewardViewUI>;
