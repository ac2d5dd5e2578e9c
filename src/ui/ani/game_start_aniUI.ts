/*
 * Counts down by swapping the skin of one picture from 5 to 1, with a second picture keyed for the
 * start. At 30 frames a second a digit lasts 30 frames, so the 5 comes at frame 0, the 4 at 30 and
 * the 1 at 120.
 */
import { View } from "../../engine/stage/View.ts";
import { defineLayout } from "../../engine/stage/defineLayout.ts";

/** Counts the last five seconds before a match. */
export const game_start_aniUI = defineLayout("ui.ani.game_start_aniUI", View, {
  type: "View",
  compId: 2,
  props: { width: 1334, height: 750 },
  child: [
    {
      type: "Box",
      child: [
        { type: "Image", compId: 3, props: { skin: "game/1.png", anchorX: 0.5, anchorY: 0.5, alpha: 0 } },
        {
          type: "Image",
          compId: 4,
          props: { name: "start", skin: "game/game_start.png", anchorX: 0.5, anchorY: 0.5, visible: false },
        },
      ],
    },
  ],
  animations: [
    {
      name: "ani1",
      frameRate: 30,
      action: 0,
      nodes: [
        {
          target: 3,
          keyframes: {
            skin: [
              [0, "game/5.png"], [30, "game/4.png"], [60, "game/3.png"], [90, "game/2.png"],
              [120, "game/1.png"],
            ],
            scaleX: [
              [0, 3], [4, 1], [29, 1], [30, 3], [34, 1], [59, 1], [60, 3], [64, 1], [89, 1], [90, 3], [94, 1],
              [119, 1], [120, 3], [124, 1], [149, 1],
            ],
            scaleY: [
              [0, 3], [4, 1], [29, 1], [30, 3], [34, 1], [59, 1], [60, 3], [64, 1], [89, 1], [90, 3], [94, 1],
              [119, 1], [120, 3], [124, 1], [149, 1],
            ],
            alpha: [[0, 1], [150, 1], [151, 0]],
          },
        },
        {
          target: 4,
          keyframes: {
            visible: [[0, true], [143, false]],
            scaleX: [[0, 3], [150, 3], [155, 1], [180, 1], [210, 3]],
            scaleY: [[0, 3], [150, 3], [155, 1], [180, 1], [210, 3]],
            alpha: [[0, 0], [150, 0], [155, 1], [159, 0], [180, 1], [210, 0]],
          },
        },
      ],
    },
  ],
});
/**
 * A digit drops from scale 3 to 1 in four frames and holds until the frame before the next one.
 * The hold keys at 29, 59, 89 and 119 matter: without the one at 29, the 5 would swell slowly from
 * frame 4 to 30 instead of the 4 popping in. The digit's alpha falls to 0 right after frame 150,
 * the end of the five seconds.
 */
export type game_start_aniUI = InstanceType<typeof game_start_aniUI>;

declare module "../../engine/stage/LayoutRecord.ts" {
  interface RuntimeClasses {
    "ui.ani.game_start_aniUI": game_start_aniUI;
  }
}
