/*
 * Draws a wide lobby background with lights laid over it in lighter blending. Two animations run
 * at different rates: one flickers the windows over 120 frames at 30 a second, four seconds, and
 * the other plays the door's 30 pictures at 24 a second, 1.25 seconds. pictureSequence writes the
 * door's key frames, so they need not be listed by hand.
 */
import { View } from "../../engine/stage/View.ts";
import { defineLayout } from "../../engine/stage/defineLayout.ts";
import type { KeyFrame } from "../../engine/stage/LayoutRecord.ts";

/** Key frames that show one picture each: `path` followed by 00, 01, 02 … */
function pictureSequence(path: string, count: number): KeyFrame[] {
  // The index serves as both frame number and file number: a count of 3 gives frames 0, 1, 2 with
  // 00, 01, 02. A count of 0 gives an empty list.
  return Array.from({ length: count }, (_, frame) => [frame, `${path}${String(frame).padStart(2, "0")}.png`]);
}

/** The lobby's background: light moves behind the castle's door and flickers in its windows. */
export const main_bg2_efUI = defineLayout("ui.ani.main_bg2_efUI", View, {
  type: "View",
  compId: 2,
  props: { width: 1800, height: 750 },
  child: [
    {
      type: "Box",
      props: { x: 900, y: 508 },
      child: [
        { type: "Image", props: { name: "bg", skin: "gameiii/home_bg.jpg", x: -900, y: -508 } },
        {
          type: "Image",
          compId: 3,
          props: { skin: "game/main_doorglow_01.png", x: -79, y: -11, alpha: 0.414, blendMode: "lighter" },
        },
        {
          type: "Image",
          compId: 4,
          props: {
            skin: "game/main_door_10.png",
            x: 40, y: -11, width: 259, height: 316, anchorX: 1, anchorY: 0, scaleX: 0.8, scaleY: 0.7,
            alpha: 0.4, blendMode: "lighter",
          },
        },
        {
          type: "Image",
          compId: 5,
          props: { skin: "game/main_doorglow_02.png", x: -212, y: -39, alpha: 0.3, blendMode: "lighter" },
        },
        {
          type: "Image",
          compId: 6,
          props: {
            name: "windowsGlow", skin: "game/main_windowglow.png",
            x: -423, y: -287,
            alpha: 0, blendMode: "lighter",
          },
        },
      ],
    },
  ],
  animations: [
    {
      name: "ani1",
      frameRate: 30,
      action: 2,
      nodes: [
        {
          target: 6,
          keyframes: {
            alpha: [
              [0, 0], [5, 0], [7, 1], [13, 0], [20, 0], [30, 0], [33, 1], [35, 0], [37, 0], [40, 1], [44, 0],
              [47, 1], [52, 1], [65, 0], [75, 0], [78, 1], [82, 0], [85, 1], [90, 1], [103, 0], [120, 0],
            ],
          },
        },
      ],
    },
    {
      name: "ani2",
      frameRate: 24,
      action: 2,
      nodes: [
        { target: 4, keyframes: { skin: pictureSequence("game/main_door_", 30) } },
        { target: 3, keyframes: { alpha: [[0, 0.2], [14, 0.4], [29, 0.2]] } },
        { target: 5, keyframes: { alpha: [[0, 0.4], [14, 0.15], [29, 0.4]] } },
      ],
    },
  ],
});
/**
 * The two door glows move against each other, one rising to 0.4 at frame 14 as the other sinks to
 * 0.15. Their last key, 29, is the last of the 30 door pictures, so change it along with the
 * count.
 */
export type main_bg2_efUI = InstanceType<typeof main_bg2_efUI>;

declare module "../../engine/stage/LayoutRecord.ts" {
  interface RuntimeClasses {
    "ui.ani.main_bg2_efUI": main_bg2_efUI;
  }
}
